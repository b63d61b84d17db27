/*
 * On the state authority, goes through the hit points in each tick and requests a respawn once the
 * time set by the character's own Respawner has passed.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Asks for a spawn point for whoever has been dead for long enough.</summary>
public sealed class RespawnDeadPlayers : SimulationBehaviour, IRespawnRule
{
    [Serialized]
    internal float _respawnDuration = 5;

    private readonly List<HitPoints> _hitPoints = [];

    /// <summary>
    /// The base plus what the rules on the same object add: 5 with a SpectateKiller that waits 2
    /// gives 7.
    /// </summary>
    public float RespawnDuration =>
        _respawnDuration + SceneObject.GetAll<IAddRespawnTime>().Sum(rule => rule.ExtraRespawnTime);

    protected override void Tick()
    {
        if (!HasStateAuthority)
        {
            return;
        }

        foreach (var hitPoints in Runner.GetAllBehaviours(_hitPoints))
        {
            // A negative time of death never counts. A death at 10 with a duration of 7 is due
            // from 17 on.
            if (
                hitPoints.TimeOfDeath >= 0
                && hitPoints.SceneObject.Get<Respawner>() is { IsHacked: false } respawner
                && hitPoints.TimeOfDeath <= Runner.SimulationTime - respawner.RespawnDuration
            )
            {
                respawner.RequestRespawn();
            }
        }

        _hitPoints.Clear();
    }
}
