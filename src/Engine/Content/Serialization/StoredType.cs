using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>What is stored of the objects of one type. Copying, baking and loading all walk its slots.</summary>
internal sealed class StoredType
{
    private static readonly ConcurrentDictionary<Type, StoredType> Known = new();

    private readonly bool _hasConstructor;

    private StoredType(Type type)
    {
        Type = type;
        Collection = StoredCollection.For(type);
        if ((type.IsSZArray ? type : Collection?.ArrayType)?.GetElementType() is { } element)
        {
            Slots = Serialization.Slots.OfValue(element, $"an item of {type.Name}");
            ItemSize = RuntimeHelpers.SizeOf(element.TypeHandle);
        }
        else
        {
            const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
            _hasConstructor = type.GetConstructor(Any, []) is not null;
            RequireStorable();
            Slots = type.IsValueType ? Serialization.Slots.OfValue(type, type.Name) : Serialization.Slots.OfClass(type);
        }

        HasReferences = Slots.Any(slot => slot.IsReference);
    }

    public Type Type { get; }

    /// <summary>Of the object, or of one item if this is a sequence.</summary>
    public Slot[] Slots { get; }

    public bool HasReferences { get; }

    /// <summary>True for an array and for a <see cref="Collection"/>.</summary>
    public bool IsSequence => ItemSize > 0;

    /// <summary>True for a sequence whose items are nothing but bytes, which move as one block.</summary>
    public bool IsBlock => Slots is [{ Size: var size }] && size == ItemSize;

    public int ItemSize { get; }
    public StoredCollection? Collection { get; }

    /// <exception cref="ContentException">The type cannot be stored.</exception>
    public static StoredType Of(Type type) => Known.GetOrAdd(type, static type => new StoredType(type));

    /// <summary>An object as its parameterless constructor makes it; a record without one starts blank.</summary>
    public object Create() =>
        _hasConstructor
            ? Activator.CreateInstance(Type, nonPublic: true)!
            : RuntimeHelpers.GetUninitializedObject(Type);

    public ref byte Item(Array items, int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(items), (nint)index * ItemSize);

    private static bool IsOfTheRuntime(Type type) =>
        type.Assembly.GetName().Name?.Split('.')[0] is "System" or "Microsoft";

    private void RequireStorable()
    {
        var obstacle =
            Type.IsAbstract || Type.ContainsGenericParameters ? "it is abstract"
            : Type.IsValueType ? null
            : Type.IsArray || IsOfTheRuntime(Type) || Type.Name.StartsWith('<')
                ? "of the runtime's classes only strings, plain arrays, lists, sets and dictionaries are"
            : Type.IsSubclassOf(typeof(EngineObject)) ? (_hasConstructor ? null : "it has no parameterless constructor")
            : IsMarkedOrStateless() ? null
            : "neither it nor any of its fields is marked [Serialized]";
        if (obstacle is not null)
        {
            throw new ContentException($"{Type} cannot be stored: {obstacle}.");
        }
    }

    private bool IsMarkedOrStateless() =>
        Type.IsDefined(typeof(SerializedAttribute), inherit: true)
        || Serialization.Slots.StoredFields(Type).Any()
        || !Serialization.Slots.AllFields(Type).Any();
}
