using RadazUvodarIderezi.Shared.Match;

namespace BackendData;

/// <summary>A place on the map where matches are found, and what they pay. Its name is also the key of its title.</summary>
public sealed record MatchQueue(string Name, MatchModeCategory Mode, District District, Vector2 Location)
{
    public required int MaxPlayers { get; init; }

    /// <summary>One for each difficulty that can be played here.</summary>
    public required IReadOnlyList<Contract> Contracts { get; init; }

    /// <summary>What is paid whatever the difficulty. The winners of a heist also get a safe.</summary>
    public required IReadOnlyList<FixedReward> Rewards { get; init; }

    public string MatchConfigId => Name.EndsWith("Match", StringComparison.Ordinal) ? Name : $"{Name}Match";

    /// <summary>Under which names its wins, kills and profit are summed up.</summary>
    public IReadOnlyList<string> StatisticGroupIds =>
        Name == Queues.Tutorial ? [] : ["All", IsHeist ? "Heist" : "Versus"];

    public bool IsHeist => Mode == MatchModeCategory.Heist;
}

/// <summary>So many of an item or a currency for winners, and for losers.</summary>
public readonly record struct FixedReward(string ItemId, int Win, int Lose);
