using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>What the words of an unmanaged type hold.</summary>
internal static class StructShape<T>
    where T : unmanaged
{
    /// <summary>For each word the bits that belong to a field; null if all do.</summary>
    public static readonly int[]? UsedBits =
        WordsOf(static _ => true) is var used && used.Any(word => word != -1) ? used : null;

    /// <summary>For each word all bits if it is a float, else none.</summary>
    public static readonly int[] FloatBits =
    [
        .. WordsOf(static leaf => leaf == typeof(float)).Select(word => word == -1 ? -1 : 0),
    ];

    private static int[] WordsOf(Func<Type, bool> isWanted)
    {
        var words = new int[(Unsafe.SizeOf<T>() + 3) / 4];
        MemoryMarshal.Write(MemoryMarshal.AsBytes(words.AsSpan()), (T)Painted(typeof(T), isWanted));
        return words;
    }

    /// <summary>A value in which all bits of the wanted fields are set, and no others.</summary>
    private static object Painted(Type type, Func<Type, bool> isWanted)
    {
        var isLeaf =
            type.IsPrimitive
            || type.IsEnum
            || type.IsDefined(typeof(InlineArrayAttribute))
            || type.IsDefined(typeof(UnsafeValueTypeAttribute));
        var bytes = new byte[RuntimeHelpers.SizeOf(type.TypeHandle)];
        Array.Fill(bytes, isLeaf && isWanted(type) ? byte.MaxValue : default);
        var value = RuntimeHelpers.Box(ref bytes[0], type.TypeHandle)!;
        foreach (
            var field in isLeaf
                ? []
                : type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        )
        {
            field.SetValue(value, Painted(field.FieldType, isWanted));
        }

        return value;
    }
}
