using Engine.Animation;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>
/// The one bind pose of all figures, in metres: 1.78 tall, looking along z, arms held away from the body. The bones of
/// arms and legs point along their z, with y where the elbow or the knee points; all others are unturned.
/// </summary>
internal static class Anatomy
{
    public const float UpperArm = 0.295f;
    public const float Forearm = 0.265f;
    public const float Thigh = 0.425f;
    public const float Shin = 0.425f;

    /// <summary>Whatever is made in the space of the head's bone is drawn this much larger: heads, hair, hats, masks.</summary>
    public const float HeadScale = 1.12f;

    public static readonly Vector3 Hips = new(0, 0.98f, 0);
    public static readonly Vector3 Spine = new(0, 1.09f, -0.01f);
    public static readonly Vector3 Chest = new(0, 1.26f, -0.01f);
    public static readonly Vector3 Neck = new(0, 1.472f, -0.02f);
    public static readonly Vector3 Head = new(0, 1.556f, 0);
    public static readonly Vector3 Clavicle = new(0.03f, 1.45f, -0.01f);
    public static readonly Vector3 Shoulder = new(0.188f, 1.422f, -0.015f);
    public static readonly Vector3 Elbow = Shoulder + UpperArm * Vector3.Normalize(new(0.66f, -0.75f, -0.03f));
    public static readonly Vector3 Wrist = Elbow + Forearm * Vector3.Normalize(new(0.62f, -0.7f, 0.35f));
    public static readonly Vector3 Hip = new(0.09f, 0.93f, 0);
    public static readonly Vector3 Ankle = new(0.125f, 0.085f, -0.01f);
    public static readonly Vector3 Toes = new(0.125f, 0.02f, 0.125f);

    /// <summary>The right hand.</summary>
    public static readonly Pose Hand = new(Wrist, Quaternion.LookRotation(Wrist - Elbow, new Vector3(0.75f, 0.66f, 0)));

    /// <summary>The top of the grip that all firearms share, as the right hand sees it.</summary>
    public static readonly Pose FirearmInHand = new Pose(
        new Vector3(0.002f, -0.062f, -0.096f),
        Quaternion.LookRotation(new(0.2f, 0.14f, 1), new(1, 0, -0.24f))
    ).Inverse();

    /// <summary>Every bone in the space of the model.</summary>
    public static IReadOnlyList<Pose> Bind { get; } = BindPose();

    /// <summary>Hips carry everything, and the right hand carries the firearm.</summary>
    public static Skeleton Body() => Build("Figure", ParentInBody);

    /// <summary>The same bones with the arms hung from the firearm, so that no blend can pull a hand off its grip.</summary>
    public static Skeleton FirstPerson() =>
        Build(
            "FirstPersonArms",
            bone =>
                bone is Bone.Firearm or Bone.Hips ? Skeleton.NoParent
                : LimbOf(bone).Limb is Limb.Hand ? Bone.Firearm
                : LimbOf(bone) is (var side, Limb.Wrist or Limb.Forearm or Limb.UpperArm or Limb.Clavicle)
                    ? Bone.Of(side, LimbOf(bone).Limb!.Value + 1)
                : ParentInBody(bone)
        );

    public static Pose BindOf(int side, Limb limb) => Bind[Bone.Of(side, limb)];

    /// <summary>Two bones from a root towards an end, as far as they reach, with their joint pointing the given way.</summary>
    public static (Pose Upper, Pose Lower, Vector3 End) Bend(
        Vector3 root,
        Vector3 end,
        Vector3 pointing,
        float upper,
        float lower
    )
    {
        var way = (end - root).Normalized;
        var span = Math.Clamp(Vector3.Distance(root, end), 0.08f, upper + lower - 1e-4f);
        var along = (span * span + upper * upper - lower * lower) / (2 * span);
        var aside = pointing.OnPlane(way).Normalized;
        var joint = root + way * along + aside * MathF.Sqrt(upper * upper - along * along);
        var hinge = Vector3.Cross(aside, way);
        Pose Between(Vector3 from, Vector3 to) =>
            new(from, Quaternion.LookRotation(to - from, Vector3.Cross(to - from, hinge)));
        return (Between(root, joint), Between(joint, root + way * span), root + way * span);
    }

    /// <summary>Writes an arm from the shoulder to the fingertips.</summary>
    public static void PoseArm(Span<Pose> bones, int side, Vector3 shoulder, Arm arm)
    {
        var (upper, lower, wrist) = Bend(shoulder, arm.Hand.Position, arm.Elbow, UpperArm, Forearm);
        var hand = arm.Hand with { Position = wrist };
        bones[Bone.Of(side, Limb.UpperArm)] = upper;
        bones[Bone.Of(side, Limb.Forearm)] = lower;
        bones[Bone.Of(side, Limb.Wrist)] = new Pose(
            wrist,
            Quaternion.FromTo(hand.Forward, lower.Forward) * hand.Rotation
        );
        bones[Bone.Of(side, Limb.Hand)] = hand;
        for (var finger = 0; finger < HandBones.Fingers; finger++)
        {
            var joints = HandBones.Joints(finger, arm.Shape[finger]);
            for (var joint = 0; joint < 3; joint++)
            {
                bones[Bone.Of(side, finger, joint)] = hand * joints[joint].On(side);
            }
        }
    }

    private static Pose[] BindPose()
    {
        Pose[] bones =
        [
            new(Hips),
            new(Spine),
            new(Chest),
            new(Neck),
            new(Head),
            Hand * FirearmInHand,
            .. new Pose[Bone.Count - 6],
        ];
        foreach (var side in Bone.Sides)
        {
            var elbow = (Elbow - (Shoulder + Wrist) / 2).On(side);
            PoseArm(bones, side, Shoulder.On(side), new Arm(Hand.On(side), elbow, HandShape.Bind));
            var (thigh, shin, _) = Bend(Hip.On(side), Ankle.On(side), Vector3.UnitZ, Thigh, Shin);
            bones[Bone.Of(side, Limb.Clavicle)] = new Pose(Clavicle.On(side));
            bones[Bone.Of(side, Limb.Thigh)] = thigh;
            bones[Bone.Of(side, Limb.Shin)] = shin;
            bones[Bone.Of(side, Limb.Foot)] = new Pose(Ankle.On(side));
            bones[Bone.Of(side, Limb.Toes)] = new Pose(Toes.On(side));
        }

        return bones;
    }

    private static Skeleton Build(string name, Func<int, int> parentOf) =>
        new(name, [.. Bind.Select((bind, bone) => (NameOf(bone), parentOf(bone), bind))]);

    private static (int Side, Limb? Limb) LimbOf(int bone)
    {
        var side = bone < Bone.Of(Bone.Left, Limb.Clavicle) ? Bone.Right : Bone.Left;
        var limb = bone - Bone.Of(side, Limb.Clavicle);
        return (side, limb < 0 ? null : (Limb)limb);
    }

    private static int ParentInBody(int bone) =>
        LimbOf(bone) switch
        {
            _ when bone == Bone.Firearm => Bone.Of(Bone.Right, Limb.Hand),
            (_, Limb.Clavicle) => Bone.Chest,
            (_, Limb.Thigh) => Bone.Hips,
            (var side, >= Limb.Fingers and var limb) when (limb - Limb.Fingers) % 3 == 0 => Bone.Of(side, Limb.Hand),
            _ => bone - 1,
        };

    private static string NameOf(int bone)
    {
        string[] middle = ["Hips", "Spine", "Chest", "Neck", "Head", "Firearm"];
        string[] fingers = ["Thumb", "Index", "Middle", "Ring", "Little"];
        if (LimbOf(bone) is not (var side, { } limb))
        {
            return middle[bone];
        }

        var (finger, joint) = Math.DivRem(limb - Limb.Fingers, 3);
        return (side == Bone.Right ? "Right" : "Left")
            + (limb < Limb.Fingers ? $"{limb}" : $"{fingers[finger]}{joint + 1}");
    }
}
