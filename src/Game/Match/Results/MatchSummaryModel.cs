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

    /// <summary>What the match has added to the local player's.</summary>
    public int Reputation { get; set; }

    /// <summary>Cash for whoever has lost a heist, over and above what the payout says.</summary>
    public int Consolation { get; set; }

    /// <summary>Whether the match did not pay the player what it has brought the others.</summary>
    public bool IsUnpaid { get; set; }

    public bool HasRunOutOfTime { get; set; }

    /// <summary>Whether a heist has ended for want of players, though others of the crew were still on their feet.</summary>
    public bool HasLeftCrewBehind { get; set; }

    /// <summary>Whether the player has enough trophy safes to open them.</summary>
    public bool PvPSafeSlotsFull { get; set; }

    /// <summary>Whether the heist brought no safe because the player had no room for another.</summary>
    public bool PvESafeSlotsFull { get; set; }
}
