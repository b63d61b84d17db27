using Content.Baking;
using Content.Characters;
using Engine.Animation;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Animations;

/// <summary>The shapes of the blends that all animation sets share.</summary>
[Package("Animations")]
internal static class Blends
{
    /// <summary>Degrees up or down beyond which a body bends no further.</summary>
    public const float SteepestAim = 60;

    /// <summary>The movement parameter is the square of the speed over this, up to 1: it is 1 at a run.</summary>
    public static readonly float FullSpeedSquared = Gait.Run.Speed * Gait.Run.Speed;

    private static readonly float[] Compass = [0, 45, 90, 135, 180, 225, 270, 315];

    /// <summary>Time runs backwards for whoever steps back at all, so the clips for that begin right behind sideways.</summary>
    private static readonly float[] JustBackwards = [100, 260];

    public static Entry<AnimationBlendData1PV> FirstPersonBlends { get; } =
        new(() =>
            new()
            {
                StandardAimTree = new("Sway", [Vector2.Zero, .. Ring(Gait.Run.Speed, [0, 90, 180, 270])]),
                TurningTree = BlendShape.Line("Lag", 1, -1),
            }
        );

    public static Entry<AnimationBlendData3PV> ThirdPersonBlends { get; } =
        new(() =>
            new()
            {
                StandingMoveTree = new(
                    "Standing",
                    [
                        Vector2.Zero,
                        .. Ring(Gait.Run.Speed, Compass),
                        .. Ring(Gait.Walk.Speed, Compass),
                        .. Ring(Gait.Run.Speed, JustBackwards),
                        .. Ring(Gait.Walk.Speed, JustBackwards),
                    ]
                ),
                StandardMoveTree = new(
                    "Standard",
                    [Vector2.Zero, .. Ring(Gait.Creep.Speed, [.. Compass, .. JustBackwards])]
                ),
                SprintMoveTree = new("Sprint", [Vector2.Zero, .. Ring(Gait.Run.Speed, Compass)]),
                VerticalAimTree = BlendShape.Line(
                    "Pitch",
                    -float.SinPi(SteepestAim / 360),
                    0,
                    float.SinPi(SteepestAim / 360)
                ),
                TurningTree = BlendShape.Line("Turn", -1, 1),
                UpperBodyMask = Skeletons.UpperBody.Value,
                ArmsMask = Skeletons.Arms.Value,
                LowerBodyMask = Skeletons.Legs.Value,
                FullBodyMask = BoneMask.Below("FullBody", Skeletons.Figure.Value, Bone.Hips),
            }
        );

    private static IEnumerable<Vector2> Ring(float speed, float[] headings) =>
        headings.Select(heading =>
            speed * speed / FullSpeedSquared * new Vector2(float.SinPi(heading / 180), float.CosPi(heading / 180))
        );
}
