/*
 * Scales down a hit that is no harder than the remembered one and follows it within the window;
 * any other is remembered and kept whole. If the result would use up health and armour together,
 * health is restored first, and the hit is still returned.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Softens bursts, and gives a beginner health back before a hit that would have struck him down.</summary>
public sealed class TutorialDamageMitigator : Component, IDamageMitigator
{
    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [Serialized]
    internal float _reductionFactor = 0.2f;

    [Serialized]
    internal float _mitigationSeconds = 0.4f;

    [Serialized]
    internal float _healthRestorePercentage = 0.5f;

    private int _previousDamageAmount;
    private float _timeOfDamage;

    public int GetMitigatedDamageAmount(int amount, float simulationTime)
    {
        if (_previousDamageAmount >= amount && simulationTime < _timeOfDamage + _mitigationSeconds)
        {
            // With a factor of 0.2, 30 after 50 becomes 6, and 4 becomes 0, since the cast drops
            // fractions.
            amount = (int)(amount * _reductionFactor);
        }
        else
        {
            (_previousDamageAmount, _timeOfDamage) = (amount, simulationTime);
        }

        if (amount >= _hitPoints.HealthOffset + _hitPoints.ArmourOffset)
        {
            _hitPoints.RestorePercentageOfHealth(_healthRestorePercentage);
        }

        return amount;
    }
}
