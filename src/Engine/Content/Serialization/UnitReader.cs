/*
 * Turns the stored bytes of a unit back into objects with a cursor that only moves forward. The
 * constructor reads the head, which describes the tree or names the asset's type, and makes the
 * blank Members; Fill goes on from there, so it can run only once per reader, and RunHooks comes
 * last. Inside the slots, ReadValue, ReadNew and ReadSlots call each other and share the tables
 * that numbers in the data point into. MeetTypes walks the head alone, and FindLargeArrays fills a
 * reader of its own without running hooks.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Content.Packages;
using Engine.Injection;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>
/// Reads a unit in three steps, so that units may refer to each other in circles: the blank objects, their slots,
/// their hooks. It makes only storable types, and only where the slot takes them.
/// </summary>
internal sealed class UnitReader
{
    private readonly ByteCursor _input;
    private readonly List<StoredType> _types = [];
    /// <summary>
    /// Plain objects in the order they were begun, which is the number a Repeat refers to.
    /// Sequences get no number.
    /// </summary>
    private readonly List<object> _plain = [];
    private readonly List<ISerializationHooks> _filled = [];
    private readonly Dictionary<int, Array>? _arrays;
    /// <summary>
    /// Null in ordinary reading. When set, large blocks are noted here and collections are not
    /// rebuilt.
    /// </summary>
    private List<(int From, int To, Array Array)>? _found;
    private EngineObject[] _links = [];

    /// <summary>
    /// The other constructor runs first, but it reads no arrays, so setting _arrays afterwards is
    /// early enough for Fill.
    /// </summary>
    public UnitReader(StoredUnit unit)
        : this(unit.Bytes) => _arrays = unit.Arrays;

    public UnitReader(ReadOnlyMemory<byte> bytes)
    {
        _input = new ByteCursor(bytes);
        Members = Unit.MembersOf(_input.Flag() ? ReadTree() : (DataAsset)ReadType(typeof(DataAsset)).Create());
    }

    public List<EngineObject> Members { get; }

    /// <summary>Otherwise the unit is a template.</summary>
    public static bool IsAsset(ReadOnlyMemory<byte> bytes) => !new ByteCursor(bytes).Flag();

    /// <summary>Reads a unit whose links are not at hand, only for its large arrays and where their bytes are.</summary>
    public static List<(int From, int To, Array Array)> FindLargeArrays(StoredUnit unit)
    {
        var reader = new UnitReader(unit) { _found = [] };
        // The blank array has the right length, so every link number is valid and reads as null,
        // which any reference slot accepts.
        reader.Fill(new EngineObject[unit.Links.Length]);
        return reader._found;
    }

    /// <summary>
    /// Looks at the types of which the blank objects will be, and at what they want injected. The first look at a type takes
    /// longer than making a thousand of it, and any thread may take it.
    /// </summary>
    public static void MeetTypes(ReadOnlyMemory<byte> bytes)
    {
        var input = new ByteCursor(bytes);
        var known = 0;
        if (!input.Flag())
        {
            MeetType();
            return;
        }

        // Counts the objects still to come instead of recursing. A root with two childless
        // children goes from 1 to 3, then down through 2 and 1 to 0.
        for (var objects = 1; objects > 0; objects--)
        {
            input.Take(input.Number());
            // Skips the layer and the active flag, one byte each, as ReadTree reads them.
            input.Take(2);
            for (var components = input.Count(); components > 0; components--)
            {
                MeetType();
            }

            objects += input.Count();
        }

        void MeetType()
        {
            // Types are numbered as they first appear, and only a new number is followed by a
            // name. With numbers 0, 0, 1 a name follows the first and the last.
            if (input.Number() == known)
            {
                InjectionPlan.Of(TypeNames.Find(input.Take(input.Number()).Span).Type);
                known++;
            }
        }
    }

    public void Fill(EngineObject[] links)
    {
        _links = links;
        foreach (var member in Members)
        {
            // The head has already given scene objects all that is stored of them.
            if (member is not SceneObject)
            {
                ReadFields(member, StoredType.Of(member.GetType()));
            }
        }
    }

    public void RunHooks() => _filled.ForEach(static hooks => hooks.OnAfterLoad());

    private SceneObject ReadTree()
    {
        // The data decides how deep this goes. The check throws an exception that can be caught,
        // where a stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        var (name, layer, isActive) = (_input.Text(), _input.Byte(), _input.Flag());
        var components = new Component[_input.Count()];
        for (var i = 0; i < components.Length; i++)
        {
            components[i] = (Component)ReadType(i == 0 ? typeof(Transform) : typeof(Component)).Create();
        }

        var tree = new SceneObject(name, layer, isActive, components);
        for (var children = _input.Count(); children > 0; children--)
        {
            tree.Adopt(ReadTree());
        }

        return tree;
    }

    private StoredType ReadType(Type expected)
    {
        var index = _input.Number();
        if (index == _types.Count)
        {
            _types.Add(TypeNames.Find(_input.Take(_input.Number()).Span));
        }

        var type = _types[index];
        // Checked before anything is created, so the callers' casts hold.
        return type.Type.IsAssignableTo(expected)
            ? type
            : throw new InvalidDataException($"a {type.Type} stands where a {expected} belongs.");
    }

    private void ReadFields(object value, StoredType type)
    {
        ReadSlots(type.Slots, ref Slot.FieldsOf(value));
        if (value is ISerializationHooks hooks)
        {
            _filled.Add(hooks);
        }
    }

    private void ReadSlots(Slot[] slots, ref byte fields)
    {
        foreach (var slot in slots)
        {
            if (!slot.IsReference)
            {
                // Take throws before the slot is touched if too few bytes are left.
                _input.Take(slot.Size).Span.CopyTo(MemoryMarshal.CreateSpan(ref slot.BytesIn(ref fields), slot.Size));
                continue;
            }

            var value = ReadValue(slot.Type);
            // ReferenceIn writes without a check by the runtime, so this test alone keeps a
            // wrongly typed member, link or repeat out of the field.
            slot.ReferenceIn(ref fields) =
                value is null || slot.Type.IsInstanceOfType(value)
                    ? value
                    : throw new InvalidDataException($"{slot.Name} cannot hold a {value.GetType()}.");
        }
    }

    private object? ReadValue(Type expected) =>
        (ValueTag)_input.Byte() switch
        {
            ValueTag.Null => null,
            ValueTag.Text => _input.Text(),
            ValueTag.Member => Members[_input.Number()],
            ValueTag.Link => _links[_input.Number()],
            ValueTag.Repeat => _plain[_input.Number()],
            ValueTag.New => ReadNew(ReadType(expected)),
            var tag => throw new InvalidDataException($"{tag} begins no value."),
        };

    private object? ReadNew(StoredType type)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        if (!type.IsSequence)
        {
            var value = type.Create();
            // Numbered before its fields are read, so that an object inside can refer back to it
            // and the numbers run from the outside in.
            _plain.Add(value);
            ReadFields(value, type);
            return value;
        }

        var items = type.IsBlock ? ReadBlock(type) : ReadItems(type);
        return type.Collection is null ? items
            : _found is null ? type.Collection.FromArray(items)
            : null; // Without its links a dictionary may lack its keys.
    }

    private Array ReadBlock(StoredType type)
    {
        var start = _input.Position;
        if (_arrays is not null && _arrays.TryGetValue(start, out var shared))
        {
            // The cursor stays at the start: a shared array takes nothing from the input, so the
            // bytes must hold neither its count nor its items.
            return shared;
        }

        // Count multiplies as long, so the int product below cannot overflow. With 100 bytes left,
        // a billion items of 4 bytes are refused before anything is allocated.
        var count = _input.Count(type.ItemSize);
        var items = type.CreateBlock(count);
        _input.Take(count * type.ItemSize).Span.CopyTo(type.BytesOf(items));
        // The range begins at the count, which is therefore included: 4096 items of 4 bytes take
        // 16384 bytes plus 2 for the count, just over the limit.
        if (_found is not null && _input.Position - start > StoredType.LargeBlock)
        {
            _found.Add((start, _input.Position, items));
        }

        return items;
    }

    private Array ReadItems(StoredType type)
    {
        var items = Array.CreateInstanceFromArrayType(type.Collection?.ArrayType ?? type.Type, _input.Count());
        for (var i = 0; i < items.Length; i++)
        {
            // Reads straight into the array's memory, so struct items are neither boxed nor copied
            // back.
            ReadSlots(type.Slots, ref type.Item(items, i));
        }

        return items;
    }
}
