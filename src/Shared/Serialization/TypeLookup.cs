using System.Reflection;

namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>The kinds of item components, by the tag under which an item's custom data holds them.</summary>
public sealed class TypeLookup
{
    private readonly Dictionary<string, Type> _types = [];

    public TypeLookup()
    {
        foreach (var type in typeof(TypeLookup).Assembly.GetExportedTypes())
        {
            if (type.IsSubclassOf(typeof(InventoryComponent)) && TryGetId(type, out var id))
            {
                _types.Add(id, type);
            }
        }
    }

    public static bool TryGetId(Type type, [NotNullWhen(true)] out string? id) =>
        (id = type.GetCustomAttribute<TagAttribute>()?.Id) is not null;

    public bool TryGetType(string id, [NotNullWhen(true)] out Type? type) => _types.TryGetValue(id, out type);

    [AttributeUsage(AttributeTargets.Class, Inherited = false)]
    public sealed class TagAttribute(string id) : Attribute
    {
        public string Id { get; } = id;
    }
}
