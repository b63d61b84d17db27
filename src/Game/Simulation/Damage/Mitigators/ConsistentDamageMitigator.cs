/*
 * Counts a hit only as far as it exceeds the hardest one of the running window, and restarts the
 * window with each harder hit.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Makes a burst hurt as much as its hardest hit.</summary>
public sealed class ConsistentDamageMitigator : Component, IDamageMitigator
{
    [Serialized]
    internal float _mitigationSeconds = 0.4f;

    private int _previousDamageAmount;
    private float _timeOfDamage;

    public int GetMitigatedDamageAmount(int amount, float simulationTime)
    {
        var counted = simulationTime < _timeOfDamage + _mitigationSeconds ? _previousDamageAmount : 0;
        if (amount <= counted)
        {
            return 0;
        }

        (_previousDamageAmount, _timeOfDamage) = (amount, simulationTime);
        // Hits of 30, 50 and 40 in one window yield 30, 20 and 0.
        return amount - counted;
    }
}
