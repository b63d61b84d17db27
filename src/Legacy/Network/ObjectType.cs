using System.Security.Cryptography;
using System.Text;
using Engine;

namespace Legacy.Network;

/// <summary>What the network knows of a type: its number, key and properties, and the instances that wait for use.</summary>
public abstract class ObjectType
{
    private protected ObjectType(int id, Type typeObject, IEnumerable<Property> properties)
    {
        (Id, TypeObject) = (id, typeObject);
        Key = KeyOf(Name);
        foreach (var property in properties)
        {
            Properties.Add(property with { FirstSlot = Slots });
            Slots += property.Slots;
            Objects = Math.Max(Objects, property.Object + 1);
            IsSecret |= property.IsSecret;
        }
    }

    public int Id { get; }

    /// <summary>Names the type on every peer, whatever its number.</summary>
    public Guid Key { get; }

    /// <summary>The class that is made.</summary>
    public Type TypeObject { get; }

    public string Name => TypeObject.Name;
    public List<Property> Properties { get; } = [];
    public int Slots { get; }

    /// <summary>Of how many objects an instance consists, with itself.</summary>
    public int Objects { get; } = 1;

    /// <summary>Has something secret to say, so that the server never passes it on.</summary>
    public bool IsSecret { get; }

    /// <summary>What the number of a property takes.</summary>
    public int IdBits => BitOperations.Log2((uint)Properties.Count) + 1;

    /// <inheritdoc cref="BornPackedAttribute"/>
    public bool IsBornPacked { get; protected init; }

    /// <summary>This type's properties as those of one that has it as a part, once or in a row.</summary>
    public IEnumerable<Property> Copy(string path, int length) =>
        from row in Enumerable.Range(0, length)
        from property in Properties
        select property with
        {
            Path = $"{path}.{property.Name}",
            Row = length > 1 ? row : -1,
            Object =
                length > 1 ? row + 2
                : path == "Result" ? 2
                : 1,
        };

    /// <summary>An instance in which nothing is set: the one that was returned longest ago, or a new one.</summary>
    public abstract NetworkObject Create();

    /// <summary>Takes back an instance that nobody uses any more; one of another type is left alone.</summary>
    public abstract void Return(NetworkObject inInstance);

    internal static Guid KeyOf(string name) => new(MD5.HashData(Encoding.UTF8.GetBytes(name)));
}

/// <inheritdoc/>
public abstract class ObjectType<T>(int id, IEnumerable<Property> properties) : ObjectType(id, typeof(T), properties)
    where T : NetworkObject, new()
{
    /// <summary>Each application has its own, as several may run in one process.</summary>
    private static Queue<T> _pool => Application.Current.Facility<Queue<T>>();

    public override NetworkObject Create() => _pool.TryDequeue(out var instance) ? instance : new T();

    public override void Return(NetworkObject inInstance)
    {
        if (inInstance is T instance)
        {
            instance.Clear();
            _pool.Enqueue(instance);
        }
    }
}

/// <summary>What the network knows of a type of events.</summary>
public interface IEventType
{
    By RaisedBy { get; }
    Scope Scope { get; }

    /// <summary>Hands an event to a target that listens to its type.</summary>
    void Dispatch(Event inEvent, object inTarget);
}

/// <inheritdoc cref="IEventType"/>
public abstract class EventType<T>(int id, IEnumerable<Property> properties) : ObjectType<T>(id, properties), IEventType
    where T : Event, new()
{
    public By RaisedBy { get; protected init; }
    public Scope Scope { get; protected init; }

    public abstract void Dispatch(Event inEvent, object inTarget);
}
