using System.Globalization;
using System.Text;
using Engine;

namespace Legacy.Network;

/// <summary>The types that may travel, by number and by key.</summary>
public sealed class Factory
{
    private readonly Dictionary<int, ObjectType> _byId = [];
    private readonly Dictionary<Guid, ObjectType> _byKey = [];
    private Guid? _hash;

    public static Factory Current => Application.Current.Facility<Factory>();

    /// <summary>In the order in which they were registered.</summary>
    public IReadOnlyCollection<ObjectType> Types => _byId.Values;

    /// <summary>Two peers understand each other if theirs is the same.</summary>
    public Guid Hash => _hash ??= ObjectType.KeyOf(Describe());

    /// <summary>Once more changes nothing.</summary>
    public void Register(ObjectType type)
    {
        (_byId[type.Id], _byKey[type.Key]) = (type, type);
        _hash = null;
    }

    /// <summary>All that decides about the bits on the wire, a line for each type and each property.</summary>
    public string Describe()
    {
        var text = new StringBuilder();
        foreach (var type in Types)
        {
            var rules = type is IEventType raised ? $" {raised.Scope} by {raised.RaisedBy}" : "";
            text.Append(
                CultureInfo.InvariantCulture,
                $"{type.Id} {type.Name}{rules}{(type.IsBornPacked ? " packed" : "")}\n"
            );
            foreach (var property in type.Properties)
            {
                text.Append(CultureInfo.InvariantCulture, $"  {property.FirstSlot} {property}\n");
            }
        }

        return text.ToString();
    }

    public ObjectType? Find(int id) => _byId.GetValueOrDefault(id);

    public NetworkObject Create(Guid key) => _byKey[key].Create();
}
