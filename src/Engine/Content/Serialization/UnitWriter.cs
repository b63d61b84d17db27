using System.Runtime.InteropServices;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>Writes a unit: first which objects there are, then their slots. The same content gives the same bytes.</summary>
internal sealed class UnitWriter
{
    private readonly BinaryWriter _output;
    private readonly Dictionary<StoredType, int> _types = [];
    private readonly Dictionary<object, (ValueTag Tag, int Index)> _known = new(ReferenceEqualityComparer.Instance);
    private readonly List<EngineObject> _links = [];
    private readonly List<object> _objects = [];
    private int _plainCount;
    private EngineObject _owner;

    private UnitWriter(EngineObject root, Stream stream)
    {
        (_output, _owner) = (new BinaryWriter(stream), root);
        var members = Unit.MembersOf(root);
        foreach (var member in members)
        {
            _known[member] = (ValueTag.Member, _known.Count);
        }

        try
        {
            WriteMembers(root, members);
        }
        catch (ContentException exception)
        {
            throw new ContentException($"In '{_owner}': {exception.Message}", exception);
        }
    }

    public static WrittenUnit Write(EngineObject root)
    {
        var stream = new MemoryStream(512);
        var writer = new UnitWriter(root, stream);
        return new WrittenUnit(
            root,
            stream.GetBuffer().AsMemory(0, (int)stream.Length),
            writer._links,
            writer._objects
        );
    }

    /// <summary>What the unit refers to in others.</summary>
    public static IReadOnlyList<EngineObject> LinksOf(EngineObject root) => new UnitWriter(root, Stream.Null)._links;

    private void WriteMembers(EngineObject root, List<EngineObject> members)
    {
        _output.Write(root is SceneObject);
        if (root is SceneObject tree)
        {
            WriteTree(tree);
        }
        else
        {
            WriteType(root);
        }

        foreach (var member in members)
        {
            if (member is not SceneObject)
            {
                _owner = member;
                WriteFields(member, StoredType.Of(member.GetType()));
            }
        }
    }

    private void WriteTree(SceneObject sceneObject)
    {
        _output.Write(sceneObject.Name);
        _output.Write((byte)sceneObject.Layer);
        _output.Write(sceneObject.IsActive);
        _output.Write7BitEncodedInt(sceneObject.Components.Length);
        foreach (var component in sceneObject.Components)
        {
            WriteType(_owner = component);
        }

        _output.Write7BitEncodedInt(sceneObject.Children.Length);
        foreach (var child in sceneObject.Children)
        {
            WriteTree(child);
        }
    }

    private StoredType WriteType(object value)
    {
        var type = StoredType.Of(value.GetType());
        var isNew = _types.TryAdd(type, _types.Count);
        _output.Write7BitEncodedInt(_types[type]);
        if (isNew)
        {
            _output.Write(TypeNames.Of(type));
        }

        return type;
    }

    private void WriteFields(object value, StoredType type)
    {
        _objects.Add(value);
        (value as ISerializationHooks)?.OnBeforeSave();
        WriteSlots(type.Slots, ref Slot.FieldsOf(value));
    }

    private void WriteSlots(Slot[] slots, ref byte fields)
    {
        foreach (var slot in slots)
        {
            if (slot.IsReference)
            {
                WriteValue(slot.ReferenceIn(ref fields), slot);
            }
            else
            {
                _output.Write(MemoryMarshal.CreateReadOnlySpan(ref slot.BytesIn(ref fields), slot.Size));
            }
        }
    }

    private void WriteValue(object? value, Slot slot)
    {
        if (value is EngineObject foreign && !_known.ContainsKey(foreign))
        {
            AddLink(foreign, slot);
        }

        if (value is null)
        {
            _output.Write((byte)ValueTag.Null);
        }
        else if (value is string text)
        {
            _output.Write((byte)ValueTag.Text);
            _output.Write(text);
        }
        else if (_known.TryGetValue(value, out var known))
        {
            _output.Write((byte)known.Tag);
            _output.Write7BitEncodedInt(known.Index);
        }
        else
        {
            _output.Write((byte)ValueTag.New);
            WriteNew(value, WriteType(value));
        }
    }

    private void WriteNew(object value, StoredType type)
    {
        if (!type.IsSequence)
        {
            _known[value] = (ValueTag.Repeat, _plainCount++);
            WriteFields(value, type);
            return;
        }

        var items = type.Collection?.ToArray(value) ?? (Array)value;
        _output.Write7BitEncodedInt(items.Length);
        if (type.IsBlock)
        {
            _output.BaseStream.Write(type.BytesOf(items));
            return;
        }

        for (var i = 0; i < items.Length; i++)
        {
            WriteSlots(type.Slots, ref type.Item(items, i));
        }
    }

    private void AddLink(EngineObject target, Slot slot)
    {
        var fault = target switch
        {
            { IsDestroyed: true } => "has been destroyed",
            Component { SceneObject: null } => "is on no object",
            _ when Unit.RootOf(target) is SceneObject { Scene: not null } => "lives in a scene",
            _ => null,
        };
        if (fault is not null)
        {
            throw new ContentException($"{slot.Name} refers to a {target.GetType().Name} that {fault}.");
        }

        _known[target] = (ValueTag.Link, _links.Count);
        _links.Add(target);
    }
}
