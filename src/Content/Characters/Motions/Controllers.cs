using Content.Baking;
using Content.Firearms;
using Engine.Animation;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>The states of figures with empty hands and with each firearm.</summary>
[Package("Characters")]
internal static class Controllers
{
    private const float SteepestAim = 55;

    private static readonly BlendShape AimShape = BlendShape.Line("Aim", -SteepestAim, 0, SteepestAim);

    public static Entry<AnimatorController> Unarmed { get; } =
        new(() =>
            new AnimatorController(
                "",
                Body(
                    ("Move", Locomotion.Of("", Postures.AtEase, (posture, _) => posture)),
                    ("Jump", Jump(posture => posture))
                ),
                Additive(("Hit", Acts.Hit)),
                Additive(("Nod", Acts.Nod))
            )
        );

    public static IReadOnlyDictionary<FirearmDesign, Entry<AnimatorController>> Armed { get; } =
        Arsenal.All.ToDictionary(
            design => design,
            design => new Entry<AnimatorController>(() => With(design), $"With{design.Name}")
        );

    private static AnimatorController With(FirearmDesign design)
    {
        var carry = new Carrying(design);
        var stance = carry.Raised(Postures.Braced);
        var aim = new Blend(
            AimShape,
            new[] { -SteepestAim, 0, SteepestAim }.Select(pitch =>
                Clips.Difference($"Aim{pitch}", stance, Aimed(stance, pitch))
            ),
            "Aim"
        );
        var reload = Clips.Once(
            "Reload",
            design.ReloadSeconds,
            time => carry.Reloading(Postures.Braced, time),
            design.Reload.Sounds
        );
        return new AnimatorController(
            "",
            Body(
                ("Move", Locomotion.Of("Lowered", carry.AtEase, (posture, _) => carry.Lowered(posture), design.Key)),
                (
                    "Fight",
                    Locomotion.Of(
                        "Raised",
                        Postures.Braced,
                        (posture, sprints) => sprints ? carry.Lowered(posture) : carry.Raised(posture),
                        design.Key
                    )
                ),
                ("Jump", Jump(carry.Raised)),
                ("MenuPose", carry.MenuPose)
            ),
            new AnimatorLayer
            {
                _states = { ["Reload"] = reload },
                _mask = Skeletons.Arms.Value,
                _returnsToEntry = true,
            },
            new AnimatorLayer
            {
                _states = { ["Aim"] = aim },
                _entry = "Aim",
                _isAdditive = true,
            },
            Additive(("Fire", Clips.Once("Fire", design.RecoilSeconds, time => carry.Firing(Postures.Braced, time)))),
            Additive(("Hit", Acts.Hit))
        );
    }

    /// <summary>Bent at the waist about the line of the shoulders' aim, so that both hands stay where they are on the firearm.</summary>
    private static Posture Aimed(Posture stance, float pitch)
    {
        Vector3 Pitched(Vector3 turn) =>
            (Quaternion.Euler(pitch, 0) * Quaternion.Euler(turn.X, turn.Y, turn.Z)).EulerAngles;
        return stance with { Torso = Pitched(stance.Torso), Gaze = Pitched(stance.Gaze) };
    }

    private static AnimationClip Jump(Func<Posture, Posture> carry)
    {
        var leap = Keys.Of(
            (0, Postures.Standing),
            (0.4f, Postures.Airborne),
            (1, Posture.Lerp(Postures.Airborne, Postures.Standing, 0.6f))
        );
        return Clips.Once("Jump", 0.7f, time => carry(leap(time)));
    }

    private static AnimatorLayer Body(params (string Name, Motion Motion)[] states) =>
        new()
        {
            _entry = "Move",
            _states = new([.. Acts.All, .. states.Select(state => KeyValuePair.Create(state.Name, state.Motion))]),
        };

    private static AnimatorLayer Additive((string Name, Motion Motion) state) =>
        new()
        {
            _states = { [state.Name] = state.Motion },
            _isAdditive = true,
            _returnsToEntry = true,
        };
}
