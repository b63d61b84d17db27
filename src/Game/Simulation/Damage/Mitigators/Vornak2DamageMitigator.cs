/*
 * Passes a hit whole and remembers it, then drops those no harder until the window has run out.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Drops the hits of a burst that are no harder than the first.</summary>
public sealed class Vornak2DamageMitigator : Component, IDamageMitigator
{
    [Serialized]
    internal float _mitigationSeconds = 0.4f;

    private int _previousDamageAmount;
    private float _timeOfDamage;

    public int GetMitigatedDamageAmount(int amount, float simulationTime)
    {
        if (_previousDamageAmount >= amount && simulationTime < _timeOfDamage + _mitigationSeconds)
        {
            // The time stays as it was, so steady weak fire gets through again once the window
            // ends.
            return 0;
        }

        (_previousDamageAmount, _timeOfDamage) = (amount, simulationTime);
        return amount;
    }
}
