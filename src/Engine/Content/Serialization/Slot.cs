using System.Runtime.CompilerServices;

namespace Engine.Content.Serialization;

/// <summary>One stored place in an object or array element: plain bytes, or a reference.</summary>
/// <param name="Name">The field, for messages.</param>
/// <param name="Type">What is declared there.</param>
/// <param name="Offset">Bytes from the start of the owner's fields.</param>
/// <param name="Size">The number of plain bytes; 0 for a reference.</param>
internal sealed record Slot(string Name, Type Type, int Offset, int Size)
{
    public bool IsReference => Size == 0;

    /// <summary>Where the fields of an object, or of a boxed value, begin.</summary>
    public static ref byte FieldsOf(object owner) => ref Unsafe.As<StrongBox<byte>>(owner).Value;

    public ref byte BytesIn(ref byte fields) => ref Unsafe.Add(ref fields, Offset);

    /// <summary>Whoever writes here must have made sure that the value is a <see cref="Type"/>.</summary>
    public ref object? ReferenceIn(ref byte fields) => ref Unsafe.As<byte, object?>(ref BytesIn(ref fields));
}
