using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Legacy.Network;

/// <summary>One place for a value of any kind.</summary>
internal struct Slot
{
    private UInt128 _bits;
    public object? Reference;

    [UnscopedRef]
    public ref T As<T>()
        where T : unmanaged => ref Unsafe.As<UInt128, T>(ref _bits);
}
