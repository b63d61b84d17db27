using Content.Characters;
using Engine.Mathematics;

namespace Content.Firearms;

/// <summary>Hands on the parts of a firearm. Only wrists are placed: fingers close until they touch. In millimetres.</summary>
internal static class Grips
{
    public const float Rake = 16;

    public static readonly Vector3 Trigger = new(0, -15, 50);

    /// <summary>The grip that all firearms share.</summary>
    public static Clay Handle { get; } = Clay.Slab(new(0, -44, 0), new(31, 130, 50), 13).At(0, 0, 0, pitch: Rake);

    /// <summary>The grip with what lies above it, along which thumbs point.</summary>
    private static readonly Clay Held = Handle.Add(Clay.Slab(new(0, 18, 52), new(26, 44, 200), 3));

    /// <summary>The right hand.</summary>
    public static Arm OnTrigger { get; } = Gripping();

    /// <summary>The left hand round the right one.</summary>
    public static Arm Cupping()
    {
        var hand = new Pose(
            new Vector3(-60, -86, -62),
            Quaternion.LookRotation(new(0.26f, 0.08f, 1), new(-1, 0.3f, 0.3f))
        );
        return Closed(hand, Bone.Left, Fist(), thumb: new(-31, -27, 56), thumbFrom: new(-25, 0, 10, 10));
    }

    /// <summary>The left hand under a fore-end.</summary>
    public static Arm Cradling(Vector3 center, float width, float height)
    {
        var turn = new Pose(Vector3.Zero, Quaternion.LookRotation(new(0.72f, -0.12f, 0.68f), new(-0.42f, -1, 0)));
        var wrist = center + new Vector3(-0.16f * width, -0.5f * height, 0) + turn.TransformDirection(new(0, 15, -66));
        var foreEnd = Clay.Slab(center, new(width, height, 400), 0.4f * width);
        return Closed(
            turn with
            {
                Position = wrist,
            },
            Bone.Left,
            foreEnd,
            thumb: center + new Vector3(-width / 2 - 9, 4, 66)
        );
    }

    /// <summary>The left hand round something upright, such as a magazine.</summary>
    public static Arm Grasping(Vector3 center, float width, float depth)
    {
        var hand = new Pose(
            center + new Vector3(-width / 2 - 22, -26, depth / 2 - 98),
            Quaternion.LookRotation(new(0.08f, 0.26f, 1), -Vector3.UnitX)
        );
        return Closed(
            hand,
            Bone.Left,
            Clay.Slab(center, new(width, 300, depth), 6),
            thumb: center + new Vector3(-width / 2 - 8, 58, -8)
        );
    }

    /// <summary>The left hand with a knob between thumb and fingers.</summary>
    public static Arm Pinching(Vector3 knob)
    {
        var turn = new Pose(Vector3.Zero, Quaternion.LookRotation(new(0.35f, 0.6f, 0.7f), new(-1, 0.5f, 0)));
        return new Arm(
            turn with
            {
                Position = (knob - turn.TransformDirection(new(24, -52, 108))) / 1000,
            },
            -Vector3.UnitY,
            HandShape.Pinch
        );
    }

    /// <summary>The right hand on the knob of a bolt, which stands out to the right.</summary>
    public static Arm OnKnob(Vector3 knob) => Pinching(knob with { X = -knob.X }).On(Bone.Left);

    private static Arm Gripping()
    {
        var hand = Anatomy.FirearmInHand.Inverse();
        hand = hand with { Position = hand.Position * 1000 };
        var arm = Closed(hand, Bone.Right, Held, thumb: new(-27, -16, 24), thumbFrom: new(-10, 30, 0, 0));
        var index = Reach(
            hand,
            Bone.Right,
            Handle,
            HandBones.Index,
            Trigger + new Vector3(-3, 0, 11),
            new(-6, 10, 50, 30)
        );
        return arm with { Shape = arm.Shape.With(HandBones.Index, index) };
    }

    /// <summary>The right hand round the grip, less the finger on the trigger.</summary>
    private static Clay Fist()
    {
        var hand = OnTrigger.Hand with { Position = OnTrigger.Hand.Position * 1000 };
        return Enumerable
            .Range(0, HandBones.Fingers)
            .Where(finger => finger != HandBones.Index)
            .Select(finger =>
                Clay.Chain([
                    .. Places(hand, Bone.Right, finger, OnTrigger.Shape[finger])
                        .Prepend(hand.Position)
                        .SelectMany(at => new[] { at.X, at.Y, at.Z, 1000 * HandBones.RadiusOf(finger) }),
                ])
            )
            .Aggregate(Held, (all, finger) => all.Add(finger));
    }

    /// <summary>
    /// Closes round a solid, with the tip of the thumb at a place. Where the thumb could lie on either side of the solid,
    /// it is given angles near those that lead there.
    /// </summary>
    private static Arm Closed(Pose hand, int side, Clay solid, Vector3 thumb, Vector4? thumbFrom = null)
    {
        var fingers = Enumerable.Range(1, 4).Select(finger => Wrap(hand, side, solid, finger));
        var opposed = Reach(hand, side, solid, HandBones.Thumb, thumb, thumbFrom ?? new(-30, 40, 15, 15));
        var shape = new HandShape([opposed, .. fingers]);
        return new Arm(hand with { Position = hand.Position / 1000 }, -Vector3.UnitY, shape);
    }

    /// <summary>All joints curl together; a bone that touches stops its own joint and those before it.</summary>
    private static Vector4 Wrap(Pose hand, int side, Clay solid, int finger)
    {
        var (angles, most) = (new Vector4(2 * finger - 3, -10, 0, 0), new Vector4(0, 85, 100, 65));
        for (int step = 0, firstFree = 0; step < 200 && firstFree < 3; step++)
        {
            var curled = angles;
            for (var joint = firstFree; joint < 3; joint++)
            {
                curled[joint + 1] = Math.Min(curled[joint + 1] + (joint == firstFree ? 1 : 0.35f), most[joint + 1]);
            }

            var (before, after) = (
                Depths(hand, side, solid, finger, angles),
                Depths(hand, side, solid, finger, curled)
            );
            var touching = Enumerable
                .Range(firstFree, 3 - firstFree)
                .LastOrDefault(bone => after[bone] > Math.Max(before[bone], 0), -1);
            (angles, firstFree) = touching < 0 ? (curled, firstFree) : (angles, touching + 1);
        }

        return angles;
    }

    /// <summary>Tries small turns of each joint, and keeps those that bring the tip nearer without sinking in.</summary>
    private static Vector4 Reach(Pose hand, int side, Clay solid, int finger, Vector3 target, Vector4 angles)
    {
        float Miss(Vector4 tried) =>
            Vector3.Distance(Places(hand, side, finger, tried)[3], target)
            + 2 * Depths(hand, side, solid, finger, tried).Sum(depth => Math.Max(depth, 0))
            + 0.05f * Math.Abs(tried.W - 0.7f * tried.Z);

        var (least, most) = (new Vector4(-75, -20, -5, -10), new Vector4(20, 80, 90, 70));
        for (var step = 16f; step > 0.5f; step *= 0.96f)
        for (var joint = 0; joint < 4; joint++)
        {
            var turn = Vector4.Zero.WithElement(joint, step);
            angles = new[] { angles, angles + turn, angles - turn }
                .Select(tried => Vector4.Clamp(tried, least, most))
                .MinBy(Miss);
        }

        return angles;
    }

    /// <summary>How far each bone of a finger is sunk into the solid; negative where it is clear of it.</summary>
    private static float[] Depths(Pose hand, int side, Clay solid, int finger, Vector4 angles)
    {
        var places = Places(hand, side, finger, angles);
        var radius = 850 * HandBones.RadiusOf(finger);
        return
        [
            .. places.Zip(
                places[1..],
                (from, to) => radius - Math.Min(solid.DistanceTo(to), solid.DistanceTo((from + to) / 2))
            ),
        ];
    }

    private static Vector3[] Places(Pose hand, int side, int finger, Vector4 angles) =>
        Array.ConvertAll(
            HandBones.Joints(finger, angles),
            joint => hand.TransformPoint(joint.Position.On(side) * 1000)
        );
}
