using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Where a hand is, which way its elbow points, and what its fingers do.</summary>
internal readonly record struct Arm(Pose Hand, Vector3 Elbow, HandShape Shape)
{
    /// <summary>A right arm with its wrist at a place, its fingers pointing one way and the back of its hand another.</summary>
    public static Arm At(
        Vector3 wrist,
        Vector3 fingers,
        Vector3 back,
        HandShape? shape = null,
        Vector3? elbow = null
    ) =>
        new(
            new Pose(wrist, Quaternion.LookRotation(fingers, back)),
            elbow ?? new Vector3(0.6f, -1, -0.5f),
            shape ?? HandShape.Relaxed
        );

    /// <summary>A right arm that hangs from the shoulder, as the chest sees it; in degrees.</summary>
    public static Arm Swung(float forward = 0, float bend = 14, float outward = 9, HandShape? shape = null)
    {
        var upper = Quaternion.Euler(0, 0, outward) * Quaternion.Euler(90 - forward, 0) * Quaternion.Euler(0, 0, 16);
        var lower = upper * Quaternion.Euler(-bend, 0);
        var (elbow, forearm) = (new Pose(Anatomy.Shoulder - Anatomy.Chest, upper), new Pose(Vector3.Zero, lower));
        var wrist = elbow.TransformPoint(Vector3.UnitZ * Anatomy.UpperArm) + forearm.Forward * Anatomy.Forearm;
        return At(wrist, forearm.Forward, forearm.Right + 0.15f * forearm.Up, shape, -elbow.Up);
    }

    /// <summary>The arm as seen from outside the frame in which it is given.</summary>
    public static Arm operator *(Pose frame, Arm arm) =>
        new(frame * arm.Hand, frame.TransformDirection(arm.Elbow), arm.Shape);

    public static Arm Lerp(Arm from, Arm to, float amount) =>
        new(
            Pose.Lerp(from.Hand, to.Hand, amount),
            Vector3.Lerp(from.Elbow, to.Elbow, amount),
            HandShape.Lerp(from.Shape, to.Shape, amount)
        );

    public Arm On(int side) => new(Hand.On(side), Elbow.On(side), Shape);

    public Arm Moved(float x, float y, float z) => new Pose(new Vector3(x, y, z)) * this;
}
