/*
 * Builds the tables that tell the character renderer which clips to layer in each state and how
 * strongly. Config makes one table for a view from its damping, easing and aiming factors, and
 * runs each value of CharacterState through Of, so the layers are the same in all three views. Of
 * puts most states together from the shared Walking and Aiming layers plus one of their own. A
 * clip is named after its state unless an arm says otherwise, so renaming a state also changes the
 * clip that is asked for.
 */
using Content.Baking;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace Content.Animations;

/// <summary>Which animation plays on which layer in each state. The views differ only in how they follow movement.</summary>
[Package("Animations")]
internal static class StateLayers
{
    /// <summary>For a layer whose clip the renderer chooses.</summary>
    private const string WeightOnly = "";

    /// <summary>
    /// Weight left to the aim layer at full sprint; Sprint blends between this and 1.
    /// </summary>
    private const float SprintAim = 0.35f;

    /// <summary>
    /// The only view that scales movement and kick down while aiming; the other two keep the
    /// default factor of 1.
    /// </summary>
    public static Entry<CharacterAnimationConfig> FirstPersonStates { get; } =
        new(() => Config(damping: 9, ease: 0.2f, aimedMovement: 0.35f, aimedKick: 0.55f));

    /// <summary>
    /// Damps sideways movement at a higher rate than the first-person view and eases slightly
    /// longer.
    /// </summary>
    public static Entry<CharacterAnimationConfig> ThirdPersonStates { get; } =
        new(() => Config(damping: 14, ease: 0.22f));

    /// <summary>Hitboxes are posed in few frames, so what is damped by the frame has to arrive at once.</summary>
    public static Entry<CharacterAnimationConfig> HitboxStates { get; } = new(() => Config(damping: 1000, ease: 0));

    /// <summary>
    /// A single key at 1, which makes the weight constant.
    /// </summary>
    private static Curve Whole => Curve.Linear((0, 1));
    private static LayerAnimationConfig Walking => new("Ready", Layer.FullBody, Whole, UseLocomotionTime: true);
    private static LayerAnimationConfig Aiming => new(WeightOnly, Layer.AimAdditive, Whole);

    /// <summary>
    /// The dead zone's upper end comes from Blends, so it stays in step with the full speed that
    /// the blends are built for.
    /// </summary>
    private static CharacterAnimationConfig Config(
        float damping,
        float ease,
        float aimedMovement = 1,
        float aimedKick = 1
    ) =>
        new()
        {
            LateralLocomotionDamping = damping,
            LateralLocomotionDeadZoneMin = 0,
            LateralLocomotionDeadZoneMax = Blends.FullSpeedSquared,
            AimDownSightsLocomotionMultiplier = aimedMovement,
            AimDownSightsFireWeightMultiplier = aimedKick,
            FireWeightCurve = Whole,
            EaseDuration = ease,
            AnimationConfigs = [.. Enum.GetValues<CharacterState>().Select(Of)],
        };

    /// <summary>
    /// States not named here take the last arm: one full-body clip that replaces walking and aiming
    /// altogether. A new state lands there too, and so needs a clip of its own name. Dead alone
    /// ignores its duration.
    /// </summary>
    private static AnimationConfig Of(CharacterState state) =>
        state switch
        {
            None or Casing => new(state, [Walking, Aiming]),
            Ready => new(state, [Walking, Aiming, new(WeightOnly, Layer.IdleOverride, Eased(0, 1, 0.4f))]),
            Sprinting => new(state, Sprint(0, 1, 0.25f)),
            SprintingRecovery => new(state, Sprint(1, 0, 1)),
            Reloading or ReloadEnter or ReloadExit or EquippingFirearm or UnequippingFirearm => new(
                state,
                Arms($"{state}")
            ),
            ChargingAbility or ChargedAbility or CastingAbility or EquippingMask => new(state, Arms($"{state}")),

            // The tick between two shells, in which the hand is where the next one starts from.
            ReloadWait => new(state, Arms("Reloading")),
            ResettingAbility => new(state, Arms(WeightOnly)),

            // With the shoulders, which a rifle turns aside.
            Interacting => new(state, [Walking, Aiming, new($"{state}", Layer.AimDownSightsOverride, Whole)]),
            TraversingLink => new(state, [Walking, new($"{state}", Layer.LinkTraversalOverride, Whole)]),
            _ => new(state, [new($"{state}", Layer.FullBody, Whole)], IgnoreDuration: state == Dead),
        };

    /// <summary>
    /// The legs go on walking while the named clip plays on the arms. With WeightOnly the layer has
    /// its weight but no clip named here.
    /// </summary>
    private static LayerAnimationConfig[] Arms(string name) => [Walking, Aiming, new(name, Layer.ArmsOnly, Whole)];

    /// <summary>
    /// Takes the sprint's weight at the start and end, and moves the aim layer the opposite way.
    /// Sprinting goes from 0 to 1, so aiming falls from 1 to 0.35 by 0.25; recovery goes from 1 to
    /// 0, so aiming climbs from 0.35 back to 1.
    /// </summary>
    private static LayerAnimationConfig[] Sprint(float from, float to, float time) =>
        [
            Walking,
            new("Sprinting", Layer.SprintOverride, Eased(from, to, time), UseLocomotionTime: true),
            Aiming with
            {
                WeightCurve = Eased(float.Lerp(1, SprintAim, from), float.Lerp(1, SprintAim, to), time),
            },
        ];

    /// <summary>
    /// Two keys, the first at time 0; a time of 0 would put both at the same moment.
    /// </summary>
    private static Curve Eased(float from, float to, float time) => new(new CurveKey(0, from), new CurveKey(time, to));
}
