/*
 * Turns a point of the bind pose into the weights of at most four bones. The methods for each kind
 * of part gather shares from smooth steps over heights and distances, made so that they add up to
 * 1, and Strongest keeps the largest; Sleeves blends two bones directly. The numbers describe the
 * right side, so SideOf picks the side, On mirrors the point, and the bones are then looked up for
 * the real side. A step whose first edge is the larger one falls instead of rising.
 */
using Engine.Mathematics;
using Engine.Rendering;
using static Engine.Mathematics.Scalars;

namespace Content.Characters;

/// <summary>
/// Which bones move a point of the bind pose. Whatever is worn goes by the same rules, so layers bend alike and do
/// not cut through each other.
/// </summary>
internal static class Skin
{
    /// <summary>Jackets and skirts, which hang between the legs.</summary>
    public static BoneWeights Clothes(Vector3 point) => Strongest(Body(point, legGap: 0.07f));

    /// <summary>
    /// Below 0.76 the legs part almost sharply, so that one does not pull at the other; by 0.88 the
    /// blend is as wide as that of Clothes, and both bend alike at the hips.
    /// </summary>
    public static BoneWeights Legs(Vector3 point) =>
        Strongest(Body(point, float.Lerp(0.004f, 0.07f, SmoothStep(0.76f, 0.88f, point.Y))));

    /// <summary>What is strapped to the trunk, and stays when the arms move.</summary>
    public static BoneWeights Harness(Vector3 point) => Strongest(Trunk(point));

    public static BoneWeights Head(Vector3 point)
    {
        // Points in front count as up to 0.033 higher, so the chin follows the head while the nape
        // stays with the neck. At height 1.5 the head has about 0.77 at z = 0.06, but 0.02 at z =
        // 0.
        var head = SmoothStep(1.495f, 1.55f, point.Y + 0.55f * Math.Min(point.Z, 0.06f));
        var neck = SmoothStep(1.45f, 1.51f, point.Y);
        return Strongest([(Bone.Head, head), (Bone.Neck, (1 - head) * neck), (Bone.Chest, (1 - head) * (1 - neck))]);
    }

    public static BoneWeights Hands(Vector3 point)
    {
        var side = SideOf(point);
        // Mirrored first and then taken into the space of the hand, so one set of finger joints
        // serves both hands.
        var local = Anatomy.Hand.InverseTransformPoint(point.On(side));
        var hand = SmoothStep(-0.022f, 0.016f, local.Z);
        // Sorted and not just searched for the least, because the thumb also needs the gap of the
        // runner-up: its share fades to nothing where another finger is equally near.
        var nearest = Enumerable
            .Range(0, HandBones.Fingers)
            .Select(i => (Finger: i, Gap: GapTo(i, local)))
            .OrderBy(pair => pair.Gap)
            .ToArray();
        var (finger, gap) = nearest[0];
        var joints = HandBones.Joints(finger, HandShape.Bind[finger]);
        // How far the point has passed a joint along that joint's own z: 0 before the blend, 0.5
        // at the joint, 1 beyond it.
        float Past(int joint, float blend) => SmoothStep(-blend, blend, joints[joint].InverseTransformPoint(local).Z);

        // The ball of the thumb fades into the palm; the other fingers begin at their knuckles.
        var first =
            finger == HandBones.Thumb
                ? Past(0, 0.02f) * SmoothStep(0.026f, 0.012f, gap) * SmoothStep(0, 0.008f, nearest[1].Gap - gap)
                : Past(0, 0.012f);
        // Both are scaled by the first share, so what the palm keeps is never given away twice;
        // the differences below then add up to 1.
        var (second, third) = (first * Past(1, 0.008f), first * Past(2, 0.006f));
        return Strongest([
            (Bone.Of(side, Limb.Wrist), (1 - first) * (1 - hand)),
            (Bone.Of(side, Limb.Hand), (1 - first) * hand),
            (Bone.Of(side, finger, 0), first - second),
            (Bone.Of(side, finger, 1), second - third),
            (Bone.Of(side, finger, 2), third),
        ]);
    }

    /// <summary>Arms without a body.</summary>
    public static BoneWeights Sleeves(Vector3 point) =>
        BoneWeights.Between(
            Bone.Of(SideOf(point), Limb.UpperArm),
            Bone.Of(SideOf(point), Limb.Forearm),
            ForearmShare(point)
        );

    /// <summary>
    /// Measured from the elbow along the straight line from shoulder to wrist: 0 up to 0.04 before
    /// the elbow, 0.5 at it, 1 from 0.04 beyond.
    /// </summary>
    private static float ForearmShare(Vector3 point) =>
        SmoothStep(
            -0.04f,
            0.04f,
            Vector3.Dot(point.On(SideOf(point)) - Anatomy.Elbow, (Anatomy.Wrist - Anatomy.Shoulder).Normalized)
        );

    /// <summary>
    /// The middle, x = 0, counts as right.
    /// </summary>
    private static int SideOf(Vector3 point) => point.X < 0 ? Bone.Left : Bone.Right;

    /// <summary>
    /// Distance to the bones of a finger, taken as lines without thickness. All but the thumb are
    /// lengthened back to z = 0.03 in the palm, so that points behind a knuckle still find their
    /// own finger.
    /// </summary>
    private static float GapTo(int finger, Vector3 local)
    {
        var joints = HandBones.Joints(finger, HandShape.Bind[finger]);
        var from = finger == HandBones.Thumb ? joints[0].Position : joints[0].Position with { Z = 0.03f };
        float To(Vector3 a, Vector3 b) => Clay.Limb(a, 0, b, 0).DistanceTo(local);
        return Math.Min(
            To(from, joints[0].Position),
            joints.Zip(joints[1..], (a, b) => To(a.Position, b.Position)).Min()
        );
    }

    /// <summary>
    /// Arm, clavicle and legs take their shares first and the trunk gets the rest. As Leg and Trunk
    /// each add up to 1, so does the whole.
    /// </summary>
    private static IEnumerable<(int Bone, float Share)> Body(Vector3 point, float legGap)
    {
        var (side, right) = (SideOf(point), point.On(SideOf(point)));
        var fromArm = Math.Min(
            Clay.Limb(Anatomy.Shoulder, 0, Anatomy.Elbow, 0).DistanceTo(right),
            Clay.Limb(Anatomy.Elbow, 0, Anatomy.Wrist, 0).DistanceTo(right)
        );
        // Measured outwards and down from the shoulder, so the border between arm and trunk slants
        // in towards the armpit.
        var outwards = Vector3.Dot(right - Anatomy.Shoulder, new Vector3(0.97f, -0.5f, 0));
        // Being far enough out is not enough: beyond 0.115 from the arm's bones nothing follows
        // the arm, which leaves the flanks to the trunk.
        var arm = SmoothStep(-0.045f, 0.055f, outwards) * SmoothStep(0.115f, 0.068f, fromArm);
        var forearm = ForearmShare(point);
        var clavicle = (1 - arm) * SmoothStep(0.05f, 0.17f, right.X) * SmoothStep(1.3f, 1.42f, point.Y);
        var legs = (1 - arm) * SmoothStep(1.0f, 0.8f, point.Y - 0.25f * point.Z);
        // Exactly 0.5 at x = 0, where the side flips, so both halves agree there and no seam
        // opens.
        var own = SmoothStep(-legGap, legGap, right.X);
        return
        [
            (Bone.Of(side, Limb.UpperArm), arm * (1 - forearm)),
            (Bone.Of(side, Limb.Forearm), arm * forearm),
            (Bone.Of(side, Limb.Clavicle), clavicle),
            .. Scaled(Leg(side, point), legs * own),
            .. Scaled(Leg(-side, point), legs * (1 - own)),
            .. Scaled(Trunk(point), 1 - arm - clavicle - legs),
        ];
    }

    /// <summary>
    /// The chest starts at 1.15, just where the spine is complete, so no difference turns negative.
    /// At 1.075 hips and spine have half each.
    /// </summary>
    private static IEnumerable<(int, float)> Trunk(Vector3 point)
    {
        var (spine, chest) = (SmoothStep(1.0f, 1.15f, point.Y), SmoothStep(1.15f, 1.33f, point.Y));
        return [(Bone.Hips, 1 - spine), (Bone.Spine, spine - chest), (Bone.Chest, chest)];
    }

    private static IEnumerable<(int, float)> Leg(int side, Vector3 point)
    {
        var (shin, foot) = (SmoothStep(0.56f, 0.46f, point.Y), SmoothStep(0.125f, 0.07f, point.Y));
        var toes = foot * SmoothStep(0.095f, 0.145f, point.Z);
        return
        [
            (Bone.Of(side, Limb.Thigh), 1 - shin),
            (Bone.Of(side, Limb.Shin), shin - foot),
            (Bone.Of(side, Limb.Foot), foot - toes),
            (Bone.Of(side, Limb.Toes), toes),
        ];
    }

    private static IEnumerable<(int, float)> Scaled(IEnumerable<(int Bone, float Share)> shares, float factor) =>
        shares.Select(pair => (pair.Bone, pair.Share * factor));

    /// <summary>
    /// Dropping the weaker shares leaves a sum below 1, hence the division: 0.5, 0.3, 0.1, 0.06 and
    /// 0.04 keep 0.96, and the first becomes 0.52. The three defaults fill empty places with weight
    /// 0, but at least one share must be positive. Bone numbers must fit into a byte.
    /// </summary>
    private static BoneWeights Strongest(IEnumerable<(int Bone, float Share)> shares)
    {
        (int Bone, float Share)[] top =
        [
            .. shares.Where(pair => pair.Share > 0).OrderByDescending(pair => pair.Share),
            default,
            default,
            default,
        ];
        var weights = new Vector4(top[0].Share, top[1].Share, top[2].Share, top[3].Share);
        return new BoneWeights(
            (byte)top[0].Bone,
            (byte)top[1].Bone,
            (byte)top[2].Bone,
            (byte)top[3].Bone,
            weights / Vector4.Sum(weights)
        );
    }
}
