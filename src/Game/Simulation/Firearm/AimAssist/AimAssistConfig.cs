using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>How strongly players are helped to aim. Angles are shares of the view's height.</summary>
public struct AimAssistConfig
{
    /// <summary>How many frames ahead a target's movement is looked at.</summary>
    public float VelocityMatchExtrapolationFactor;

    /// <summary>The share of the target's movement that the aim follows.</summary>
    public ModuleParams RotationAssistParams;

    /// <summary>The share of the way to the target that the aim goes by itself while the sights come up.</summary>
    public ModuleParams AutoAimParams;

    public ModuleParams HipFireSensitivityParams;
    public ModuleParams AimDownSightsSensitivityParams;

    /// <summary>By distance, the angle to a target within which the sights are wished up.</summary>
    public FastCurve EnterAutoAimDownSightsParams;

    /// <summary>The same while they are up already.</summary>
    public FastCurve ExitAutoAimDownSightsParams;

    /// <summary>Seconds for which a target that has gone behind something is still followed.</summary>
    public float AutoAimDownSightsHiddenTargetLockDuration;

    /// <summary>One way of helping: how much by the angle to the target, and how much of that by its distance.</summary>
    public struct ModuleParams
    {
        public RemapParams1To2 AngleToCapsuleScreenPercentageToAimDeltaMultiplierCurve;
        public FastCurve RangeToBlendCurve;

        /// <param name="unassisted">What it is without any help.</param>
        public readonly Vector2 Evaluate(Vector2 unassisted, float angle, float range) =>
            Vector2.Lerp(
                unassisted,
                AngleToCapsuleScreenPercentageToAimDeltaMultiplierCurve.Remap(angle),
                RangeToBlendCurve.Evaluate(range)
            );
    }
}
