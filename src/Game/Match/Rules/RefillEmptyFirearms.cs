using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>For a match that has nothing to pick up and cannot be won without a fight: nobody stays without a round.</summary>
public sealed class RefillEmptyFirearms : SimulationBehaviour
{
    private readonly List<Loadout> _loadouts = [];

    [Serialized]
    internal int _rounds = 60;

    private Throttler _throttler = new(1);

    protected override void Tick()
    {
        if (!HasStateAuthority || !_throttler.TryTick(Runner.DeltaTime))
        {
            return;
        }

        _loadouts.Clear();
        foreach (var loadout in Runner.GetAllBehaviours(_loadouts))
        {
            if (loadout.IsCompletelyOutOfAmmo())
            {
                loadout.RestoreOrRemoveAmmo(_rounds);
            }
        }
    }
}
