using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>What is stored of the objects of one type. Copying, baking and loading all walk its slots.</summary>
internal sealed class StoredType
{
    public const int LargeBlock = 16 * 1024;

    private static readonly ConcurrentDictionary<Type, StoredType> Known = new();
    private static readonly MethodInfo AllocateMethod = new Func<int, Array>(
        Allocate<byte>
    ).Method.GetGenericMethodDefinition();

    private readonly bool _hasConstructor;
    private Func<int, Array>? _allocate;

    private StoredType(Type type)
    {
        Type = type;
        Collection = StoredCollection.For(type);
        if ((type.IsSZArray ? type : Collection?.ArrayType)?.GetElementType() is { } element)
        {
            Slots = FieldLayout.OfValue(element, $"an item of {type.Name}");
            ItemSize = RuntimeHelpers.SizeOf(element.TypeHandle);
        }
        else
        {
            const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
            _hasConstructor = type.GetConstructor(Any, []) is not null;
            if (ObstacleToStoring() is { } obstacle)
            {
                throw new ContentException($"{type} cannot be stored: {obstacle}.");
            }

            Slots = type.IsValueType ? FieldLayout.OfValue(type, type.Name) : FieldLayout.OfClass(type);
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

    /// <summary>A new array for a <see cref="IsBlock"/> whose bytes are all written next.</summary>
    public Array CreateBlock(int count)
    {
        var array = Collection?.ArrayType ?? Type;
        if ((long)count * ItemSize < LargeBlock)
        {
            return Array.CreateInstanceFromArrayType(array, count);
        }

        // Clearing the pixels and vertices of a level would take as long as reading them.
        _allocate ??= AllocateMethod.MakeGenericMethod(array.GetElementType()!).CreateDelegate<Func<int, Array>>();
        return _allocate(count);
    }

    public ref byte Item(Array items, int index) =>
        ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(items), (nint)index * ItemSize);

    public Span<byte> BytesOf(Array block) =>
        MemoryMarshal.CreateSpan(ref Item(block, 0), checked(block.Length * ItemSize));

    private static Array Allocate<T>(int count) => GC.AllocateUninitializedArray<T>(count);

    private static bool IsOfTheRuntime(Type type) =>
        type.Assembly.GetName().Name?.Split('.')[0] is "System" or "Microsoft";

    private static bool KnowsTheEngine(Assembly assembly) =>
        assembly == typeof(StoredType).Assembly
        || assembly.GetReferencedAssemblies().Any(name => name.Name == typeof(StoredType).Assembly.GetName().Name);

    private string? ObstacleToStoring()
    {
        if (Type.IsAbstract || Type.ContainsGenericParameters || Type.IsByRefLike)
        {
            return "there can be no such object";
        }

        if (Type.IsSubclassOf(typeof(EngineObject)))
        {
            return _hasConstructor ? null : "it has no parameterless constructor";
        }

        if (Type.IsValueType && (FieldLayout.IsPlain(Type) || Type.IsAssignableTo(typeof(ITuple))))
        {
            return null;
        }

        if (Type.IsArray || IsOfTheRuntime(Type) || Type.Name.StartsWith('<'))
        {
            return "of the runtime's types only values, strings, plain arrays, lists, sets and dictionaries can";
        }

        var isMeant =
            Type.IsDefined(typeof(SerializedAttribute), inherit: true)
            || FieldLayout.StoredFields(Type).Any()
            || ((Type.IsValueType || !FieldLayout.AllFields(Type).Any()) && KnowsTheEngine(Type.Assembly));
        return isMeant ? null : "neither it nor any of its fields is marked [Serialized]";
    }
}
