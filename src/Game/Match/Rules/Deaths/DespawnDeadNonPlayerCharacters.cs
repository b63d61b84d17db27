using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Clears dead police and civilians away, oldest first, once the heist is loud. Until then a body can be found.</summary>
public sealed class DespawnDeadNonPlayerCharacters : SimulationBehaviour, IMatchPlayerDiedHandler
{
    [Serialized]
    internal float _secondsBetweenDeathAndDespawn = 5;

    [Serialized]
    internal int _maxDeadBodiesAtOneTime = 5;

    [AutoGet]
    internal PhaseManager? _phaseManager;

    // By id: a body that something else has removed may be back from the pool as somebody who lives.
    private readonly Queue<(NetworkId Body, float TimeToDespawn)> _despawnSchedulesQueue = [];

    public void HandleDeath(MatchMode.CharacterDiedEvent death)
    {
        var dead = death.DeadDamageReceiver;
        if (HasStateAuthority && dead.HasValidObject() && dead.TeamOwner is { Team.IsNPC: true })
        {
            _despawnSchedulesQueue.Enqueue((dead.Object.Id, Runner.SimulationTime + _secondsBetweenDeathAndDespawn));
        }
    }

    protected override void Tick()
    {
        if (
            _despawnSchedulesQueue.TryPeek(out var oldest)
            && _phaseManager is { LoudModeStarted: true }
            && (_despawnSchedulesQueue.Count > _maxDeadBodiesAtOneTime || Runner.SimulationTime > oldest.TimeToDespawn)
        )
        {
            Runner.Despawn(Runner.FindObject(_despawnSchedulesQueue.Dequeue().Body));
        }
    }
}
