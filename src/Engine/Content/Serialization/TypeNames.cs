/*
 * Translates between stored types and the names written for them in content. Of builds a name from
 * the type, its assembly and a hash of its slots; Find decodes a name, resolves the type and
 * accepts it only if Of gives the very same name again. Both directions are cached in concurrent
 * dictionaries, so any thread may ask.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace Engine.Content.Serialization;

/// <summary>Names stored types. A name ends in a mark of the type's slots, so that stale content is noticed.</summary>
internal static class TypeNames
{
    private static readonly ConcurrentDictionary<StoredType, string> Names = new();
    private static readonly ConcurrentDictionary<string, StoredType> Types = new();

    public static string Of(StoredType type) =>
        Names.GetOrAdd(type, static type => $"{Qualified(type.Type)}#{Mark(type):x}");

    /// <exception cref="ContentException">This program has no such type, or has changed it, or cannot store it.</exception>
    public static StoredType Find(ReadOnlySpan<byte> utf8)
    {
        // UTF-8 never decodes to more chars than it has bytes, so this length is enough; only long
        // names cost a heap buffer.
        Span<char> name = utf8.Length <= 1024 ? stackalloc char[utf8.Length] : new char[utf8.Length];
        name = name[..Encoding.UTF8.GetChars(utf8, name)];
        // The lookup by span spares a string for each name that is already known.
        return Types.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out var known)
            ? known
            : Types.GetOrAdd(name.ToString(), Resolve);
    }

    private static StoredType Resolve(string name)
    {
        var qualified = name.Split('#')[0];
        var type = StoredType.Of(
            Type.GetType(qualified, static assembly => Assembly.Load(assembly.Name!), null, throwOnError: false)
                ?? throw new ContentException($"this program has no type {qualified}.")
        );
        // Comparing whole names also compares the marks. A type that is refused here is not
        // cached, as the exception leaves GetOrAdd before it stores anything.
        return Of(type) == name
            ? type
            : throw new ContentException($"the fields of {type.Type} have changed since it was baked.");
    }

    /// <summary>
    /// The assembly's version is left out, so a new version alone does not invalidate content.
    /// </summary>
    private static string Qualified(Type type) => $"{Unqualified(type)}, {type.Assembly.GetName().Name}";

    private static string Unqualified(Type type)
    {
        if (type.IsArray)
        {
            return $"{Unqualified(type.GetElementType()!)}[]";
        }

        return type.IsGenericType
            ? $"{type.GetGenericTypeDefinition().FullName}[[{string.Join("],[", type.GenericTypeArguments.Select(Qualified))}]]"
            : type.FullName!;
    }

    /// <summary>
    /// An FNV-1a hash over chars, which is the same in every run, unlike string.GetHashCode. A
    /// float field Speed of a class Mover adds "Mover.Speed System.Single 4;". Renaming, retyping
    /// or reordering slots changes the mark; offsets are left out, so a different memory layout
    /// does not.
    /// </summary>
    private static uint Mark(StoredType type)
    {
        var mark = 2166136261;
        foreach (var slot in type.Slots)
        {
            foreach (var letter in $"{slot.Name} {slot.Type} {slot.Size};")
            {
                mark = (mark ^ letter) * 16777619;
            }
        }

        return mark;
    }
}
