using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>What characters ask of the match that they play in, and what they report to it.</summary>
public interface IMatchRules
{
    bool IsInProgress { get; }

    /// <summary>It has been decided, or was called off.</summary>
    bool IsOver { get; }

    /// <summary>Its results have been shown, and everybody stands still.</summary>
    bool IsEnding { get; }

    bool MatchStatePermitsMovement { get; }

    MatchModeCategory MatchModeCategory { get; }

    bool PlayerVersusPlayer { get; }

    /// <summary>Whether somebody has raised the alarm; null in a match without a house that could notice anything.</summary>
    bool? IsHouseAlerted { get; }

    /// <summary>The alarm has been raised and heard, and the police are on their way.</summary>
    bool IsLoud { get; }

    /// <summary>The police have not been called yet. False in a match without police.</summary>
    bool IsStealthy { get; }

    /// <summary>Where the crew starts again, once it has come so far.</summary>
    Transform? Checkpoint { get; }

    /// <summary>Seconds from a death to the request for a spawn point; null where the dead stay dead.</summary>
    float? RespawnDuration { get; }

    IProvideSquads? Squads { get; }

    List<IScoreTeams> TeamScorers { get; }

    void OnDeath(DamageReceiver dead, DamageDealer? killer);

    void OnRespawn(Respawner respawner);

    void OnKill(DamageDealer killer, DamageReceiver? dead, ShortId damageId);
}
