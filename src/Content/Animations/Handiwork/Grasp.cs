using Content.Characters;
using Engine.Mathematics;

namespace Content.Animations;

/// <summary>How a right hand is turned while it does something, and which of its points then touches the thing.</summary>
internal sealed class Grasp(Vector3 fingers, Vector3 back, HandShape shape, Vector3? point = null)
{
    private static readonly Vector3 Palm = new(0, -0.012f, 0.11f);
    private readonly Pose _turn = new(Vector3.Zero, Quaternion.LookRotation(fingers, back));

    /// <summary>Between thumb and forefinger.</summary>
    public static Grasp Pinch { get; } = new(new(-0.2f, -0.12f, 1), new(0.75f, 0.65f, 0), HandShape.Pinch);

    /// <summary>Open, on its way to something.</summary>
    public static Grasp Open { get; } = new(new(-0.25f, -0.1f, 1), new(0.6f, 0.8f, 0), HandShape.Relaxed);

    /// <summary>Against a door.</summary>
    public static Grasp Push { get; } = new(new(-0.15f, 1, 0.3f), new(0.1f, 0.3f, -1), HandShape.Flat, Palm);

    /// <summary>Lying on a chest.</summary>
    public static Grasp Press { get; } = new(new(-1, -0.15f, 0.5f), new(0, 1, 0.1f), HandShape.Flat, Palm);

    /// <summary>Round a bar that runs ahead, from above.</summary>
    public static Grasp Handle { get; } =
        new(new(-1, -0.25f, 0.12f), new(-0.1f, 1, 0), HandShape.Fist, new(0, -0.033f, 0.08f));

    /// <summary>Round another's hand.</summary>
    public static Grasp Clasp { get; } =
        new(new(-0.35f, 0.1f, 1), new(1, 0.2f, 0.2f), HandShape.Fist, new(0, -0.033f, 0.08f));

    /// <summary>Of the thing that is touched, as the hand sees it.</summary>
    public Vector3 Point { get; } = point ?? (TipOf(shape, HandBones.Thumb) + TipOf(shape, HandBones.Index)) / 2;

    /// <summary>A thing that is held there and turned as the eye sees it.</summary>
    public Pose Holding(Quaternion turn) => new(Point, Quaternion.Conjugate(_turn.Rotation) * turn);

    /// <param name="roll">Degrees about the forearm.</param>
    public Arm At(Vector3 place, float roll)
    {
        var turn = _turn.Rotation * Quaternion.Euler(0, 0, roll);
        return new(new(place - Vector3.Transform(Point, turn), turn), new(0.6f, -1, -0.2f), shape);
    }

    private static Vector3 TipOf(HandShape shape, int finger) => HandBones.Joints(finger, shape[finger])[3].Position;
}
