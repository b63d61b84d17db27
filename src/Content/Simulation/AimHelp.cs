using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Content.Simulation;

[Package("Characters")]
internal static class AimHelp
{
    /// <summary>
    /// Enough to keep a thumb on somebody who walks across the view, but the player still has to find him and follow him.
    /// </summary>
    public static Entry<AimAssistConfigAsset> Config { get; } =
        new(() =>
            new()
            {
                _aimAssistConfig = new()
                {
                    VelocityMatchExtrapolationFactor = 1,
                    RotationAssistParams = Within(new(0.3f, 0.6f), Vector2.Zero),
                    AutoAimParams = Within(new(0.3f, 0.4f), Vector2.Zero),
                    HipFireSensitivityParams = Within(new(0.5f, 0.5f), Vector2.One),
                    AimDownSightsSensitivityParams = Within(new(0.5f, 0.5f), Vector2.One),
                    EnterAutoAimDownSightsParams = new(new(2, 10, 30, 50), new(0.12f, 0.05f, 0.02f, 0), default),
                    ExitAutoAimDownSightsParams = new(new(2, 10, 30, 50), new(0.2f, 0.08f, 0.035f, 0), default),
                    AutoAimDownSightsHiddenTargetLockDuration = 0.25f,
                },
            }
        );

    private static AimAssistConfig.ModuleParams Within(Vector2 near, Vector2 far) =>
        new()
        {
            AngleToCapsuleScreenPercentageToAimDeltaMultiplierCurve = new(0.01f, 0.05f, near, far),

            // Nobody needs help at arm's length, and far away it is the player's own skill.
            RangeToBlendCurve = new(new(1, 4, 30, 50), new(0, 1, 1, 0), default),
        };
}
