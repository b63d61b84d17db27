/*
 * Stores integers, booleans and floats in slots and turns them into bits and back. A setter clamps
 * first, then saves, and notes a change only if Differs says so. Write and ReadValue must agree on
 * the number of bits, or whatever follows in the packet is misread. ToNumber and FromNumber
 * translate each kind to and from a float.
 */
using Engine.Net;

namespace Legacy.Network;

/// <summary>Always travels in 32 bits; only its setter and its receiver keep it within its limits.</summary>
public sealed record IntegerProperty(string Name) : ValueProperty<int>(Name)
{
    internal override int Clamp(int value) =>
        Range is { } range ? Math.Clamp(value, (int)range.Low, (int)range.High) : value;

    /// <summary>
    /// Only the budget's figure: limits of 0 to 100 count as 7 bits, while Write still puts in 32.
    /// </summary>
    internal override int CountBits(Span<Slot> slots) => Range?.Bits ?? 32;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots) =>
        writer.Write((uint)slots[0].As<int>(), 32);

    private protected override int ReadValue(ref BitReader reader) => (int)reader.Read(32);

    private protected override float ToNumber(int value) => value;

    /// <summary>
    /// A half goes to the even neighbour: 2.5 becomes 2, and 3.5 becomes 4.
    /// </summary>
    private protected override int FromNumber(float value) => (int)MathF.Round(value);
}

public sealed record BoolProperty(string Name) : ValueProperty<bool>(Name)
{
    internal override int CountBits(Span<Slot> slots) => 1;

    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots) => writer.Write(slots[0].As<bool>());

    private protected override bool ReadValue(ref BitReader reader) => reader.ReadBool();

    private protected override float ToNumber(bool value) => value ? 1 : 0;

    private protected override bool FromNumber(float value) => value != 0;
}

public sealed record FloatProperty(string Name) : ValueProperty<float>(Name)
{
    internal override float Clamp(float value) => Range?.Clamp(value) ?? value;

    internal override bool Differs(float old, float value) => old != value;

    internal override int CountBits(Span<Slot> slots) => Range?.Bits ?? 32;

    /// <summary>
    /// Limits cost precision: from 0 to 1 by 10, 0.37 travels as 3 in 4 bits and arrives as 0.3.
    /// </summary>
    internal override void Write(ref BitWriter writer, scoped Span<Slot> slots) =>
        WriteFloat(ref writer, slots[0].As<float>());

    private protected override float ReadValue(ref BitReader reader) => ReadFloat(ref reader);

    private protected override float ToNumber(float value) => value;

    private protected override float FromNumber(float value) => value;

    private protected override float Distance(float from, float to) => MathF.Abs(Way(from, to));

    private protected override float Between(float from, float to, float share) => from + Way(from, to) * share;

    /// <summary>
    /// An angle takes the short way round: from 350 to 10 is 20, not -340, so halfway Between gives
    /// 360, which is not wrapped to 0.
    /// </summary>
    private float Way(float from, float to) => IsAngle ? MathF.IEEERemainder(to - from, 360) : to - from;
}
