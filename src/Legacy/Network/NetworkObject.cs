namespace Legacy.Network;

/// <summary>An event, a state, a command, or a part of one that shares its storage.</summary>
public abstract class NetworkObject(ObjectType type)
{
    private NetworkObject? _whole;
    private int _firstProperty;
    private int _firstSlot;

    public ObjectType Type => type;

    internal Slot[] Storage { get; private set; } = new Slot[type.Slots];

    /// <summary>A bit for each property of the whole that was changed and not yet sent.</summary>
    internal UInt128 Changes { get; set; }

    internal NetworkObject Whole => _whole ?? this;

    internal Span<Slot> SlotsOf(int index)
    {
        var property = type.Properties[index];
        return Storage.AsSpan(_firstSlot + property.FirstSlot, property.Slots);
    }

    /// <summary>What one match's message said must not show in the next that leaves a property out.</summary>
    internal virtual void Clear()
    {
        Array.Clear(Storage);
        Changes = 0;
    }

    private protected T Get<T>(int index) => ((Property<T>)type.Properties[index]).Load(SlotsOf(index));

    private protected void Set<T>(int index, T value)
    {
        var property = (Property<T>)type.Properties[index];
        var slots = SlotsOf(index);
        var old = property.Load(slots);
        value = property.Clamp(value);
        property.Save(slots, value);
        if (property.Differs(old, value))
        {
            Whole.NoteChange(_firstProperty + index);
        }
    }

    private protected virtual void NoteChange(int index) => Changes |= UInt128.One << index;

    private protected T Attach<T>(T part, int firstProperty)
        where T : NetworkObject
    {
        (part._whole, part.Storage) = (this, Storage);
        (part._firstProperty, part._firstSlot) = (firstProperty, type.Properties[firstProperty].FirstSlot);
        return part;
    }

    private protected IReadOnlyList<T> AttachAll<T>(int firstProperty, int length)
        where T : NetworkObject, new()
    {
        var parts = new T[length];
        for (var row = 0; row < length; row++)
        {
            var part = new T();
            parts[row] = Attach(part, firstProperty + row * part.Type.Properties.Count);
        }

        return parts;
    }
}

/// <summary>What all peers know of an entity. Only its owner writes it.</summary>
public interface IState : IDisposable;

public abstract class State(ObjectType type) : NetworkObject(type), IState
{
    /// <summary>Gives it back for another entity.</summary>
    public void Dispose() => Type.Return(this);
}

/// <summary>What whoever steers an entity wants of it in one step, and what came of it.</summary>
public abstract class Command(ObjectType type) : NetworkObject(type)
{
    internal int Number { get; set; }
}
