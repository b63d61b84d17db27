/*
 * Gives an officer his knowledge of a single opponent, refreshed whenever Look is called. Look
 * gathers the agents, searches for the nearest visible opponent and for a new attacker, and stores
 * whom it noticed, where and when. What the other members report rests on that last call, so it
 * has to be repeated to stay current. IsTaken too reads the list that Look filled, and finds
 * nobody before the first call.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>An officer's plain senses: he knows of one opponent, whom he has seen or been shot by, and where that was.</summary>
public sealed class Lookout : SimulationBehaviour
{
    /// <summary>Degrees to each side.</summary>
    private const float FieldOfView = 75;

    /// <summary>Metres within which he notices somebody behind him too.</summary>
    private const float Earshot = 3;

    private const float Elbowroom = 2;

    private readonly List<AiAgent> _agents = [];

    [AutoGet]
    internal AiAgent _agent = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    private float _contactTime;
    /// <summary>
    /// The damage time already dealt with, so that one hit is reported by a single Look.
    /// </summary>
    private float _feltDamageTime;

    public AiAgent? Opponent { get; private set; }

    public bool IsInSight { get; private set; }

    public bool WasShot { get; private set; }

    /// <summary>The opponent's feet and eye at the last contact.</summary>
    public (Vector3 Feet, Vector3 Eye) LastKnown { get; private set; }

    public float SecondsWithoutContact => Runner.SimulationTime - _contactTime;

    public void Look()
    {
        _agents.Clear();
        Runner.GetAllBehaviours(_agents);
        // Both run every time, so a hit is used up even when somebody is in sight. WasShot can
        // therefore be true while the opponent is another than the shooter.
        var (seen, attacker) = (NearestInSight(), NewAttacker());
        (IsInSight, WasShot) = (seen is not null, attacker is not null);
        // Sight goes before a hit. With neither, the old opponent is kept until he is no longer a
        // standing enemy, while LastKnown and the contact time stay as they were.
        if ((seen ?? attacker) is { Status: { } status } noticed)
        {
            (Opponent, _contactTime) = (noticed, Runner.SimulationTime);
            LastKnown = (status.CurrWorldPosition, status.BarrelOrigin);
        }
        else if (Opponent is not null && !IsOpponent(Opponent))
        {
            Opponent = null;
        }
    }

    public bool IsClear(Vector3 from, Vector3 to) =>
        !Application.Physics.Linecast(from, to, LayerMaskCache.LineOfSightRaycastLayerMask);

    /// <summary>Whether somebody else stands near the spot, or is on his way there.</summary>
    public bool IsTaken(Vector3 spot)
    {
        foreach (var other in _agents)
        {
            // Somebody on the move counts where he is going, not where he is. Opponents count as
            // well.
            if (
                other != _agent
                && other.Status is { IsAlive: true } status
                && Vector3.Distance(spot, status.DestWorldPosition ?? status.CurrWorldPosition) < Elbowroom
            )
            {
                return true;
            }
        }

        return false;
    }

    protected override void Spawned() => (Opponent, _feltDamageTime) = (null, 0);

    private bool IsOpponent(AiAgent other) =>
        other.Status is { IsAliveAndNotBleedingOut: true } && _agent.TeamId.IsOpponentTeamOf(other.TeamId);

    private AiAgent? NearestInSight()
    {
        var own = _agent.Status!;
        // Starting at the engagement range means that nobody at or beyond it is seen.
        var (nearest, least) = (default(AiAgent), _agent.AiConfigAsset.AiConfig.MaxEngagementRange);
        foreach (var other in _agents)
        {
            if (!IsOpponent(other))
            {
                continue;
            }

            var (head, chest) = (other.Status!.BarrelOrigin, other.Status.CurrentSpineHitboxWorldPosition);
            var (way, distance) = (head - own.BarrelOrigin, Vector3.Distance(head, own.BarrelOrigin));
            // The cheap tests come first, so lines are cast only for somebody nearer than the best
            // so far. At 2 metres the angle does not matter, at 4 it must be below 75 degrees, and
            // either way the head or chest needs a clear line.
            if (
                distance < least
                && (distance < Earshot || way.Flat.AngleTo(own.ForwardDir) < FieldOfView)
                && (IsClear(own.BarrelOrigin, head) || IsClear(own.BarrelOrigin, chest))
            )
            {
                (nearest, least) = (other, distance);
            }
        }

        return nearest;
    }

    private AiAgent? NewAttacker()
    {
        if (_hitPoints.LastTookDamageTime <= _feltDamageTime || _agent.Status!.DamageHistory is not [.., var hit])
        {
            return null;
        }

        // Noted before the shooter is looked up, so a hit by somebody who is no opponent is used
        // up too.
        _feltDamageTime = _hitPoints.LastTookDamageTime;
        return Runner.FindBehaviour<AiAgent>(hit.OriginatorId) is { } attacker && IsOpponent(attacker)
            ? attacker
            : null;
    }
}
