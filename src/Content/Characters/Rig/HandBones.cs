using Engine.Mathematics;

namespace Content.Characters;

/// <summary>
/// The right hand as its wrist sees it, in metres: fingers along z, the back of the hand up, the thumb towards -x.
/// A finger's angles are degrees: its spread away from the thumb, then the curl of each of its three joints.
/// </summary>
internal static class HandBones
{
    public const int Fingers = 5;
    public const int Thumb = 0;
    public const int Index = 1;

    private const float ThumbRoll = 62;

    private static readonly (Vector3 Knuckle, Vector3 Lengths, float Radius)[] Measures =
    [
        (new(-0.019f, -0.008f, 0.020f), new(0.046f, 0.034f, 0.026f), 0.0108f),
        (new(-0.029f, 0.002f, 0.090f), new(0.043f, 0.025f, 0.019f), 0.0096f),
        (new(-0.009f, 0.004f, 0.094f), new(0.046f, 0.028f, 0.020f), 0.0098f),
        (new(0.010f, 0.002f, 0.090f), new(0.043f, 0.026f, 0.019f), 0.0092f),
        (new(0.028f, -0.002f, 0.082f), new(0.034f, 0.020f, 0.017f), 0.0084f),
    ];

    public static float RadiusOf(int finger) => Measures[finger].Radius;

    /// <summary>The three joints of a finger, and its tip.</summary>
    public static Pose[] Joints(int finger, Vector4 angles)
    {
        var (knuckle, lengths, _) = Measures[finger];
        var joints = new Pose[4];
        joints[0] = new Pose(knuckle, Quaternion.Euler(angles.Y, angles.X, finger == Thumb ? ThumbRoll : 0));
        for (var i = 1; i < joints.Length; i++)
        {
            joints[i] =
                joints[i - 1]
                * new Pose(Vector3.UnitZ * lengths[i - 1], Quaternion.Euler(i < 3 ? angles[i + 1] : 0, 0));
        }

        return joints;
    }
}
