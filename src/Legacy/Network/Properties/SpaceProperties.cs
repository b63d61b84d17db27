/*
 * Handles vectors and quaternions as property values, filling in what ValueProperty leaves open:
 * how they are compared, written, read and interpolated, and how vectors are clamped. Write and
 * ReadValue go through the components in the same order, and for a flat vector both leave out Y.
 * Distance and Between serve Blend, which jumps where Distance exceeds Snap.
 */
using Engine.Net;

namespace Legacy.Network;

public sealed record VectorProperty(string Name) : ValueProperty<Vector3>(Name)
{
    /// <summary>Squared; nearer than a hundredth of a millimetre is no change.</summary>
    internal const float LeastChange = 9.99999944e-11f;

    internal override Vector3 Clamp(Vector3 value)
    {
        if (Range is not { } range)
        {
            return value;
        }

        var clamped = Vector3.Clamp(value, new(range.Low), new(range.High));
        // Y of a flat vector is not sent, so the range does not apply to it: with 0 to 10, (12,
        // 50, 3) becomes (10, 50, 3).
        return IsFlat ? clamped with { Y = value.Y } : clamped;
    }

    internal override bool Differs(Vector3 old, Vector3 value) => Vector3.DistanceSquared(old, value) >= LeastChange;

    internal override int CountBits(Span<Slot> slots) => (IsFlat ? 2 : 3) * (Range?.Bits ?? 32);

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots)
    {
        var value = slots[0].As<Vector3>();
        WriteFloat(ref writer, value.X);
        if (!IsFlat)
        {
            WriteFloat(ref writer, value.Y);
        }

        WriteFloat(ref writer, value.Z);
    }

    /// <summary>
    /// Arguments are evaluated from left to right, so this reads X, Y and Z as Write wrote them. A
    /// flat vector arrives with Y at 0.
    /// </summary>
    private protected override Vector3 ReadValue(ref BitReader reader) =>
        new(ReadFloat(ref reader), IsFlat ? 0 : ReadFloat(ref reader), ReadFloat(ref reader));

    private protected override float Distance(Vector3 from, Vector3 to) => Vector3.Distance(from, to);

    private protected override Vector3 Between(Vector3 from, Vector3 to, float share) => Vector3.Lerp(from, to, share);
}

/// <summary>Stored as it is given: no setter clamps or normalises it.</summary>
public sealed record QuaternionProperty(string Name) : ValueProperty<Quaternion>(Name)
{
    /// <summary>
    /// The dot is the cosine of half the angle, so two unit rotations must lie about 0.16 degrees
    /// apart to count as different.
    /// </summary>
    internal override bool Differs(Quaternion old, Quaternion value) => Quaternion.Dot(old, value) <= 0.999999f;

    internal override int CountBits(Span<Slot> slots) => 4 * (Range?.Bits ?? 32);

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots)
    {
        var value = slots[0].As<Quaternion>();
        for (var axis = 0; axis < 4; axis++)
        {
            WriteFloat(ref writer, value[axis]);
        }
    }

    private protected override Quaternion ReadValue(ref BitReader reader) =>
        new(ReadFloat(ref reader), ReadFloat(ref reader), ReadFloat(ref reader), ReadFloat(ref reader));

    /// <summary>Degrees.</summary>
    private protected override float Distance(Quaternion from, Quaternion to) =>
        2 * float.RadiansToDegrees(MathF.Acos(Math.Clamp(MathF.Abs(Quaternion.Dot(from, to)), 0, 1)));

    private protected override Quaternion Between(Quaternion from, Quaternion to, float share) =>
        Quaternion.Slerp(from, to, share);
}
