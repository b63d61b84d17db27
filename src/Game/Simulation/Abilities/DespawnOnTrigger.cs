using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Ends its object in the tick after the trigger, when all the others have been told.</summary>
public sealed class DespawnOnTrigger : SimulationBehaviour, ITriggerable
{
    private bool _isTriggered;

    public void Trigger() => _isTriggered = true;

    protected override void Spawned() => _isTriggered = false;

    protected override void Tick()
    {
        if (HasStateAuthority && _isTriggered)
        {
            Runner.Despawn(Object);
        }
    }
}
