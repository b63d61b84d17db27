using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What the results screen and the menus get to know of the match just played.</summary>
public sealed class MatchSummaryModel
{
    public MatchConfig MatchConfig { get; set; } = new();
    public LevelConfig LevelConfig { get; set; } = new();
    public MatchOutcome LocalPlayerMatchOutcome { get; set; } = MatchOutcome.Defeat;
    public NetworkTeamId LocalPlayerTeam { get; set; }
    public IReadOnlyReactiveCollection<ScoreboardModel> Scoreboards { get; set; } =
        new ReactiveCollection<ScoreboardModel>();
    public HeistPayoutCalculator.Payout Payout { get; set; }
    public MatchResults MatchResults { get; set; } = new();

    /// <summary>The pile of trophy safes is high enough to be opened.</summary>
    public bool PvPSafeSlotsFull { get; set; }

    /// <summary>There was no room for another safe from a heist.</summary>
    public bool PvESafeSlotsFull { get; set; }
}
