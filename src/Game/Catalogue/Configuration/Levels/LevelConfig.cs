using Engine.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>One difficulty of a level. The services pay no more than the queue's contract allows: take the sums from there.</summary>
[Serializable]
public sealed partial record LevelConfig
{
    public Difficulty Difficulty { get; init; }
    public int TimeLimitInSeconds { get; init; }
    public int OvertimeSeconds { get; init; }
    public int ContractCost { get; init; }
    public int ContractPayout { get; init; }
    public int CleaningCostPerCivilian { get; init; }

    /// <summary>What a silent heist earns besides, as a fraction of the payout.</summary>
    public float StealthBonus { get; init; }
    public string DescriptionKey { get; init; } = "";
    public List<AssetReference> EntityQueue { get; init; } = [];
    public bool IsPvp { get; init; }

    /// <summary>What the police may spend at once on officers, at the greatest heat.</summary>
    public int MaxEnemyTicketsAvailable { get; init; }

    /// <summary>Not set where no assaults come.</summary>
    public AssetReference<FormationRosterAsset> FormationRoster { get; init; } = new();
    public AvailableSquadTasksAsset? AvailableSquadTasks { get; init; }
    public bool IsDebug { get; init; }

    /// <summary>What is left of the payout after the cost.</summary>
    public long VornakAmount => ContractPayout - ContractCost;
}
