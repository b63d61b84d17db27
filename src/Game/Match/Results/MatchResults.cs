using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Who played, who won and what each is owed, as one peer works it out. Bots are not in it.</summary>
public sealed class MatchResults
{
    public Dictionary<NetworkTeamId, List<CommonEntityKey>> TeamToEntityKeyLookup { get; } = [];
    public Dictionary<CommonEntityKey, NetworkTeamId> EntityKeyToTeamLookup { get; } = [];

    /// <summary>The players' backend ids by their title accounts. A client knows only its own player's.</summary>
    public Dictionary<CommonEntityKey, MasterPlayerAccountId> EntityKeyToPlayFabIdLookup { get; } = [];
    public Dictionary<NetworkTeamId, int> TeamScoreLookup { get; } = [];
    public List<NetworkTeamId> WinningTeams { get; } = [];
    public Dictionary<CommonEntityKey, List<RewardConfig>> RewardsLookup { get; } = [];
    public PlayFabStatisticsContainer PlayFabStatisticsContainer { get; } = new();

    /// <summary>How many seconds the match was played.</summary>
    public float Duration { get; set; }

    /// <summary>Whether the heist stayed silent to its end.</summary>
    public bool StealthCompletion { get; set; }
    public bool CivilianCasualties { get; set; }

    public void Clear()
    {
        TeamToEntityKeyLookup.Clear();
        EntityKeyToTeamLookup.Clear();
        EntityKeyToPlayFabIdLookup.Clear();
        TeamScoreLookup.Clear();
        WinningTeams.Clear();
        RewardsLookup.Clear();
        PlayFabStatisticsContainer.Clear();
        Duration = 0;
    }

    /// <summary>Several winning teams are a tie for everybody. Fails for somebody who did not play.</summary>
    public MatchOutcome GetMatchOutcome(CommonEntityKey entityKey) =>
        WinningTeams.Count > 1 ? MatchOutcome.Tie
        : WinningTeams.Contains(TeamOf(entityKey)) ? MatchOutcome.Victory
        : MatchOutcome.Defeat;

    internal NetworkTeamId TeamOf(CommonEntityKey entityKey) =>
        EntityKeyToTeamLookup.TryGetValue(entityKey, out var team)
            ? team
            : throw new InvalidOperationException($"Unknown entityKey: {entityKey}");
}
