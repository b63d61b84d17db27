using System.IO.Hashing;
using System.Runtime.InteropServices;
using Engine.Content.Packages;
using Engine.Scenes;

namespace Engine.Content.Serialization;

/// <summary>
/// Writes units, one at a time: first which objects there are, then their slots. The same content gives the same bytes.
/// </summary>
internal sealed class UnitWriter
{
    /// <summary>From here on a block goes straight into the digest; smaller ones are gathered first.</summary>
    private const int LargeBlock = 16 * 1024;

    private readonly BinaryWriter _output;
    private readonly Dictionary<StoredType, int> _types = [];
    private readonly Dictionary<object, (ValueTag Tag, int Index)> _known = new(ReferenceEqualityComparer.Instance);
    private readonly List<EngineObject> _links = [];
    private readonly List<object> _objects = [];
    private int _plainCount;
    private EngineObject? _owner;
    private XxHash128? _digest;

    public UnitWriter()
        : this(new MemoryStream()) { }

    private UnitWriter(Stream stream) => _output = new BinaryWriter(stream);

    /// <summary>What the unit refers to in others.</summary>
    public static IReadOnlyList<EngineObject> LinksOf(EngineObject root)
    {
        var writer = new UnitWriter(Stream.Null);
        writer.Walk(root);
        return writer._links;
    }

    /// <summary>The stored form.</summary>
    public byte[] Write(EngineObject root)
    {
        Walk(root);
        return ((MemoryStream)_output.BaseStream).ToArray();
    }

    public UnitSurvey Survey(EngineObject root)
    {
        var digest = _digest = new XxHash128();
        try
        {
            Walk(root);
            MoveIntoDigest();
            return new UnitSurvey(root, ContentDigest.Of(digest), _links.ToArray(), _objects.ToArray());
        }
        finally
        {
            _digest = null;
        }
    }

    private void Walk(EngineObject root)
    {
        _output.BaseStream.SetLength(0);
        _types.Clear();
        _known.Clear();
        _links.Clear();
        _objects.Clear();
        (_plainCount, _owner) = (0, root);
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
            WriteBlock(type.BytesOf(items));
            return;
        }

        for (var i = 0; i < items.Length; i++)
        {
            WriteSlots(type.Slots, ref type.Item(items, i));
        }
    }

    private void WriteBlock(ReadOnlySpan<byte> block)
    {
        if (_digest is null || block.Length < LargeBlock)
        {
            _output.BaseStream.Write(block);
            return;
        }

        MoveIntoDigest();
        _digest.Append(block);
    }

    private void MoveIntoDigest()
    {
        var gathered = (MemoryStream)_output.BaseStream;
        _digest!.Append(gathered.GetBuffer().AsSpan(0, (int)gathered.Length));
        gathered.SetLength(0);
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
