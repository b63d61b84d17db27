using Engine.Mathematics;

namespace Content.Characters;

/// <summary>
/// A whole body as an animator thinks of it: where hips, feet and hands are, and how it is turned. Knees and elbows
/// follow. Turns are pitch, yaw and roll in degrees and in the model's space; arms are as the chest sees them.
/// </summary>
internal sealed record Posture
{
    public Vector3 Hips { get; init; } = new(0, 0.972f, 0);
    public Vector3 Pelvis { get; init; }
    public Vector3 Torso { get; init; }
    public Vector3 Gaze { get; init; }
    public Pose RightFoot { get; init; } = Feet.Planted(0.115f, 0, yaw: 9);
    public Pose LeftFoot { get; init; } = Feet.Planted(-0.115f, 0, yaw: -9);
    public Arm RightArm { get; init; } = Arm.Swung();
    public Arm LeftArm { get; init; } = Arm.Swung().On(Bone.Left);

    public Pose Chest => new(Spine.TransformPoint(Anatomy.Chest - Anatomy.Spine), Turn(Torso));

    /// <summary>With left and right exchanged.</summary>
    public Posture Mirrored =>
        new()
        {
            Hips = Hips.On(Bone.Left),
            Pelvis = Pelvis with { Y = -Pelvis.Y, Z = -Pelvis.Z },
            Torso = Torso with { Y = -Torso.Y, Z = -Torso.Z },
            Gaze = Gaze with { Y = -Gaze.Y, Z = -Gaze.Z },
            RightFoot = LeftFoot.On(Bone.Left),
            LeftFoot = RightFoot.On(Bone.Left),
            RightArm = LeftArm.On(Bone.Left),
            LeftArm = RightArm.On(Bone.Left),
        };

    private Pose Root => new(Hips, Turn(Pelvis));

    private Pose Spine =>
        new(Root.TransformPoint(Anatomy.Spine - Anatomy.Hips), Turn(Vector3.Lerp(Pelvis, Torso, 0.5f)));

    public static Posture Lerp(Posture from, Posture to, float amount) =>
        new()
        {
            Hips = Vector3.Lerp(from.Hips, to.Hips, amount),
            Pelvis = Vector3.Lerp(from.Pelvis, to.Pelvis, amount),
            Torso = Vector3.Lerp(from.Torso, to.Torso, amount),
            Gaze = Vector3.Lerp(from.Gaze, to.Gaze, amount),
            RightFoot = Pose.Lerp(from.RightFoot, to.RightFoot, amount),
            LeftFoot = Pose.Lerp(from.LeftFoot, to.LeftFoot, amount),
            RightArm = Arm.Lerp(from.RightArm, to.RightArm, amount),
            LeftArm = Arm.Lerp(from.LeftArm, to.LeftArm, amount),
        };

    /// <summary>With both arms as the right one is given.</summary>
    public Posture WithArms(Arm right) => this with { RightArm = right, LeftArm = right.On(Bone.Left) };

    /// <summary>With arms that are given in the model's space.</summary>
    public Posture Reaching(Arm? right = null, Arm? left = null) =>
        this with
        {
            RightArm = Chest.Inverse() * right ?? RightArm,
            LeftArm = Chest.Inverse() * left ?? LeftArm,
        };

    public Vector3 HipOf(int side) => Root.TransformPoint(Anatomy.Hip.On(side) - Anatomy.Hips);

    /// <summary>Every bone in the model's space.</summary>
    public Pose[] Bones()
    {
        var chest = Chest;
        var neck = new Pose(chest.TransformPoint(Anatomy.Neck - Anatomy.Chest), Turn(Vector3.Lerp(Torso, Gaze, 0.45f)));
        var head = new Pose(neck.TransformPoint(Anatomy.Head - Anatomy.Neck), Turn(Gaze));
        Pose[] bones = [Root, Spine, chest, neck, head, .. new Pose[Bone.Count - 5]];
        PoseArm(bones, Bone.Right, RightArm);
        PoseArm(bones, Bone.Left, LeftArm);
        PoseLeg(bones, Bone.Right, RightFoot);
        PoseLeg(bones, Bone.Left, LeftFoot);
        bones[Bone.Firearm] = bones[Bone.Of(Bone.Right, Limb.Hand)] * Anatomy.FirearmInHand;
        return bones;
    }

    private static Quaternion Turn(Vector3 degrees) => Quaternion.Euler(degrees.X, degrees.Y, degrees.Z);

    private static void PoseArm(Pose[] bones, int side, Arm arm)
    {
        // The shoulder goes a little of the way with a hand that reaches up or forward.
        var reach = arm.Hand.Position - (Anatomy.Shoulder.On(side) - Anatomy.Chest);
        var shrug = Quaternion.Euler(0, -34 * Math.Max(reach.Z - 0.05f, 0), 30 * Math.Max(reach.Y + 0.15f, 0));
        var clavicle = bones[Bone.Chest] * new Pose(Anatomy.Clavicle - Anatomy.Chest, shrug).On(side);
        bones[Bone.Of(side, Limb.Clavicle)] = clavicle;
        Anatomy.PoseArm(
            bones,
            side,
            clavicle.TransformPoint((Anatomy.Shoulder - Anatomy.Clavicle).On(side)),
            bones[Bone.Chest] * arm
        );
    }

    private void PoseLeg(Pose[] bones, int side, Pose foot)
    {
        // The knee hinges about an axis between those of the foot and of the pelvis.
        var hinge = foot.Right + 0.5f * Root.Right;
        var knee = Vector3.Cross(foot.Position - HipOf(side), hinge);
        var (thigh, shin, ankle) = Anatomy.Bend(HipOf(side), foot.Position, knee, Anatomy.Thigh, Anatomy.Shin);
        foot = foot with { Position = ankle };
        bones[Bone.Of(side, Limb.Thigh)] = thigh;
        bones[Bone.Of(side, Limb.Shin)] = shin;
        bones[Bone.Of(side, Limb.Foot)] = foot;
        bones[Bone.Of(side, Limb.Toes)] = Feet.ToesOf(foot);
    }
}
