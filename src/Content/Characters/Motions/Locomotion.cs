using Engine.Animation;

namespace Content.Characters;

/// <summary>Standing, walking, running and creeping in all directions, as one blend.</summary>
internal static class Locomotion
{
    private static readonly string[] Compass = ["N", "NE", "E", "SE", "S", "SW", "W", "NW"];

    private static readonly (Gait Gait, int Point)[] Upright =
    [
        .. Ahead(Gait.Stroll),
        .. AllRound(Gait.Walk),
        .. Ahead(Gait.Jog),
        .. AllRound(Gait.Run),
        .. Ahead(Gait.Sprint),
    ];
    private static readonly (Gait Gait, int Point)[] Low = [.. AllRound(Gait.Creep)];

    private static readonly BlendShape UprightShape = ShapeOf("Upright", Upright);
    private static readonly BlendShape LowShape = ShapeOf("Low", Low);
    private static readonly BlendShape CrouchShape = BlendShape.Line("Crouch", 0, 1);

    /// <summary>Goes by "Sideways" and "Forward" in metres a second, and by "Crouch" from 0 to 1.</summary>
    /// <param name="name">Begins the names of the clips.</param>
    /// <param name="idle">How it stands.</param>
    /// <param name="carry">Changes the upper body of any posture; told whether that is a sprint.</param>
    /// <param name="burden">Tells what is carried from anything else, for the bake cache.</param>
    public static Blend Of(string name, Posture idle, Func<Posture, bool, Posture> carry, object? burden = null)
    {
        var clips = Clips.Keep(
            "Locomotion",
            (name, burden),
            () => new[] { Plane(UprightShape, idle, Upright), Plane(LowShape, Postures.Crouched, Low) }
        );
        return new Blend(
            CrouchShape,
            [
                new Blend(UprightShape, clips[0], "Sideways", "Forward"),
                new Blend(LowShape, clips[1], "Sideways", "Forward"),
            ],
            "Crouch"
        );

        AnimationClip[] Plane(BlendShape shape, Posture still, (Gait Gait, int Point)[] steps) =>
            [
                Clips.Loop($"{name}{shape.Name}Idle", 6, time => carry(still.Alive(time), false)),
                .. steps.Select(step => Step(name, step.Gait, step.Point, carry)),
            ];
    }

    private static AnimationClip Step(string name, Gait gait, int point, Func<Posture, bool, Posture> carry) =>
        Clips.Bake(
            Skeletons.Figure.Value,
            $"{name}{gait.Name}{Compass[point]}",
            gait.Seconds,
            phase => carry(gait.At(phase, 45 * point), gait == Gait.Sprint).Bones(),
            loops: true,
            gait.Speed,
            [(0.02f, "Footstep"), (0.52f, "Footstep")]
        );

    private static IEnumerable<(Gait, int)> AllRound(Gait gait) =>
        Enumerable.Range(0, Compass.Length).Select(point => (gait, point));

    private static IEnumerable<(Gait, int)> Ahead(Gait gait) => [(gait, 7), (gait, 0), (gait, 1)];

    private static BlendShape ShapeOf(string name, (Gait Gait, int Point)[] steps) =>
        new(
            name,
            [
                Vector2.Zero,
                .. steps.Select(step =>
                    step.Gait.Speed * new Vector2(float.SinPi(step.Point / 4f), float.CosPi(step.Point / 4f))
                ),
            ]
        );
}
