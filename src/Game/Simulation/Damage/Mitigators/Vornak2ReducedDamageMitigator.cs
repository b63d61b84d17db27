using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Leaves only a share of the hits of a burst that are no harder than the first.</summary>
public sealed class Vornak2ReducedDamageMitigator : Component, IDamageMitigator
{
    [Serialized]
    internal float _reductionFactor = 0.2f;

    [Serialized]
    internal float _mitigationSeconds = 0.4f;

    private int _previousDamageAmount;
    private float _timeOfDamage;

    public int GetMitigatedDamageAmount(int amount, float simulationTime)
    {
        if (_previousDamageAmount >= amount && simulationTime < _timeOfDamage + _mitigationSeconds)
        {
            return (int)(amount * _reductionFactor);
        }

        (_previousDamageAmount, _timeOfDamage) = (amount, simulationTime);
        return amount;
    }
}
