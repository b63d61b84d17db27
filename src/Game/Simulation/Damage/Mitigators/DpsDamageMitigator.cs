using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Lets through about so much a second, however many fire: what was let through has to be sat out first.</summary>
public sealed class DpsDamageMitigator : Component, IDamageMitigator
{
    [Serialized]
    internal float _maxDPS = 50;

    private int _previousDamageAmount;
    private float _timeOfDamage;
    private float _invulnerabilityTime;

    public int GetMitigatedDamageAmount(int amount, float simulationTime)
    {
        if (simulationTime >= _timeOfDamage + _invulnerabilityTime)
        {
            (_timeOfDamage, _previousDamageAmount, _invulnerabilityTime) = (simulationTime, amount, amount / _maxDPS);
            return amount;
        }

        if (_previousDamageAmount >= amount)
        {
            return 0;
        }

        var increase = amount - _previousDamageAmount;
        (_previousDamageAmount, _invulnerabilityTime) = (amount, _invulnerabilityTime + increase / _maxDPS);
        return increase;
    }
}
