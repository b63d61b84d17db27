/*
 * Carries the pose of a scene object from its owner to the other peers. Slot 0 holds the handle,
 * to which a Transform is assigned; slots 1 and 2 hold the last captured or received position and
 * rotation. Capture copies the transform into these two slots and reports whether it moved, Write
 * and Read send them without the handle, and Blend draws the transform towards them. Without a
 * Transform, Capture reports no change and Blend moves nothing.
 */
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;

namespace Legacy.Network;

/// <summary>A pose that all peers share: the owner's follows its scene transform, and those of all others follow it.</summary>
public sealed class SharedTransform
{
    public Transform? Transform { get; set; }
}

/// <summary>The handle, the position and the rotation have a slot each.</summary>
public sealed record SharedTransformProperty(string Name) : Property<SharedTransform>(Name)
{
    public static readonly Limits Position = new(-1024, 1024, RangeAttribute.Thousandths);

    public override int Slots => 3;

    /// <summary>
    /// The handle is made at the first Load, so a caller can set its Transform without a null
    /// check.
    /// </summary>
    internal override SharedTransform Load(Span<Slot> slots) =>
        (SharedTransform)(slots[0].Reference ??= new SharedTransform());

    internal override void Save(Span<Slot> slots, SharedTransform value) => slots[0].Reference = value;

    internal override int CountBits(Span<Slot> slots) => 3 * Position.Bits + 4 * 32;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            writer.Write(Position.Pack(slots[1].As<Vector3>()[axis]), Position.Bits);
        }

        for (var axis = 0; axis < 4; axis++)
        {
            WriteFloat(ref writer, slots[2].As<Quaternion>()[axis]);
        }
    }

    internal override void Read(ref BitReader reader, scoped Span<Slot> slots)
    {
        for (var axis = 0; axis < 3; axis++)
        {
            slots[1].As<Vector3>()[axis] = Position.Unpack(reader.Read(Position.Bits));
        }

        for (var axis = 0; axis < 4; axis++)
        {
            slots[2].As<Quaternion>()[axis] = ReadFloat(ref reader);
        }
    }

    internal override bool Capture(Span<Slot> slots, Entity entity)
    {
        if (Load(slots).Transform is not { } transform)
        {
            return false;
        }

        var (position, rotation) = (transform.Position, transform.Rotation);
        // After a small move the slots stay as they are, so slow drift adds up until it counts.
        // The dot is the cosine of half the angle: 0.999999 is a turn of about 0.16 degrees.
        if (
            Vector3.DistanceSquared(position, slots[1].As<Vector3>()) < VectorProperty.LeastChange
            && Quaternion.Dot(rotation, slots[2].As<Quaternion>()) > 0.999999f
        )
        {
            return false;
        }

        (slots[1].As<Vector3>(), slots[2].As<Quaternion>()) = (position, rotation);
        return true;
    }

    internal override void Blend(Span<Slot> slots, Entity entity, float share)
    {
        if (Load(slots).Transform is not { } transform)
        {
            return;
        }

        var (position, rotation) = (slots[1].As<Vector3>(), slots[2].As<Quaternion>());
        // Without a Snap the comparison with null is false, so the pose jumps to the newest. It
        // does so too at a share of 1 or from farther away than Snap.
        var isNear = share < 1 && Vector3.Distance(transform.Position, position) <= Snap;
        transform.Pose = isNear
            ? new Pose(
                Vector3.Lerp(transform.Position, position, share),
                Quaternion.Slerp(transform.Rotation, rotation, share)
            )
            : new Pose(position, rotation);
    }
}
