using Engine.Content.Packages;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Baking;

/// <summary>Fills the asset lookup from the names and types of entries, without building any of them.</summary>
internal static class AssetTable
{
    public static AssetLookup Of(IEnumerable<Entry> content)
    {
        var entries = content.OrderBy(entry => entry.Address, StringComparer.Ordinal).ToList();
        var grouping = string.Join('\n', entries.Select(entry => $"{entry.Package} {entry.Address}"));
        var lookup = new AssetLookup
        {
            _entries =
            [
                .. entries
                    .Where(entry => entry.ListedAs is not null)
                    .Select(
                        (entry, index) =>
                            new AssetLookup.Entry(entry.Name, entry.ListedAs!.FullName!, index + 1, new(entry.Guid))
                    ),
            ],
            _contentPackageGroupsHash = ContentHash.IdOf(grouping).ToString("N"),
            _scriptHash = typeof(AssetLookup).Module.ModuleVersionId.ToString("N"),
        };
        lookup.Initialize();
        return lookup;
    }

    /// <summary>The type under which an entry of that type is listed; null if it has no short id.</summary>
    public static Type? ListingOf(Type type) =>
        type.IsAssignableTo(typeof(IHaveShortId)) ? ProxiedBy(type) ?? type : null;

    /// <summary>What is wrong between the row of an entry and the short id that its value turns out to have.</summary>
    public static string? FaultOf(Entry entry) =>
        (entry.Root as IHaveShortId ?? (entry.Root as SceneObject)?.Get<IHaveShortId>()) switch
        {
            { } carrier when entry.ListedAs is null =>
                $"'{entry.Address}' has a short id: make it an Entry<{carrier.GetType().Name}>, or set its ListedAs.",
            { ShortId: { IsValid: true } id } when id != entry.Name =>
                $"'{entry.Address}' has the short id '{id.Value}', which must be the entry's name, '{entry.Name}'.",
            _ => null,
        };

    private static Type? ProxiedBy(Type? type) =>
        type is null ? null
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(HasShortId<>) ? type.GenericTypeArguments[0]
        : ProxiedBy(type.BaseType);
}
