using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Where a field lies within a stat record.</summary>
public readonly record struct FieldOffset<TStats>
    where TStats : unmanaged
{
    // One more than the offset in bytes, so that the default names no field.
    private readonly int _fieldOffset;

    internal FieldOffset(FieldInfo field)
    {
        // The marshaller's offsets are no use here: it gives a bool four bytes. So clear the field, and see where.
        var filled = default(TStats);
        MemoryMarshal.AsBytes(new Span<TStats>(ref filled)).Fill(byte.MaxValue);
        object boxed = filled;
        field.SetValue(boxed, null);
        _fieldOffset = MemoryMarshal.AsBytes(new Span<TStats>(ref Unsafe.Unbox<TStats>(boxed))).IndexOf<byte>(0) + 1;
    }

    private int Bytes =>
        _fieldOffset != 0
            ? _fieldOffset - 1
            : throw new InvalidOperationException(
                "FieldOffset has not been initialized! Make sure the non-default constructor is called!"
            );

    public override int GetHashCode() => HashCodeUtils.Combine(_fieldOffset);

    internal ref TField In<TField>(ref TStats stats) =>
        ref Unsafe.As<TStats, TField>(ref Unsafe.AddByteOffset(ref stats, Bytes));

    internal TField Read<TField>(in TStats stats) => In<TField>(ref Unsafe.AsRef(in stats));
}
