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

    private static readonly Vector2[] Runs = [.. Compass.Select(heading => Point(RunSpeed(heading), heading))];
    private static readonly Vector2[] Walks = Ring(Gait.Walk.Speed, Compass);
    private static readonly Vector2[] Creeps = Ring(Gait.Creep.Speed, Compass);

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
                    [Vector2.Zero, .. Runs, .. Walks, .. JustBackwards(Runs), .. JustBackwards(Walks)]
                ),
                StandardMoveTree = new("Standard", [Vector2.Zero, .. Creeps, .. JustBackwards(Creeps)]),
                SprintMoveTree = new("Sprint", [Vector2.Zero, .. Runs]),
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

    /// <summary>Nobody runs as fast sideways or backwards. The heading is in degrees to the right of straight ahead.</summary>
    public static float RunSpeed(float heading) =>
        Gait.Run.Speed
        * heading switch
        {
            90 or 270 => 0.9f,
            > 90 and < 270 => 0.78f,
            _ => 1,
        };

    /// <summary>
    /// Time runs backwards for whoever steps back at all, so the clips for that begin right behind each side. They stand
    /// on the ring's edge, or a triangle would reach past them to the sideways clip.
    /// </summary>
    private static Vector2[] JustBackwards(Vector2[] ring) =>
        [Vector2.Lerp(ring[2], ring[3], 0.2f), Vector2.Lerp(ring[6], ring[5], 0.2f)];

    private static Vector2[] Ring(float speed, float[] headings) =>
        [.. headings.Select(heading => Point(speed, heading))];

    private static Vector2 Point(float speed, float heading) =>
        speed * speed / FullSpeedSquared * new Vector2(float.SinPi(heading / 180), float.CosPi(heading / 180));
}
