using Content.Baking;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>One entry for each item, named by its id. An item has several assets, so the address has the type in it.</summary>
internal static class Shelf
{
    public static Dictionary<string, Entry<T>> Of<TItem, T>(IEnumerable<TItem> items, Func<TItem, T> build)
        where TItem : InventoryConfig
        where T : EngineObject =>
        items.ToDictionary(item => item.Id.Value!, item => Entry(item.Id.Value!, () => build(item)));

    public static Dictionary<string, Entry<T>> Named<T>(IEnumerable<string> ids, Func<string, T> build)
        where T : EngineObject => ids.ToDictionary(id => id, id => Entry(id, () => build(id)));

    private static Entry<T> Entry<T>(string id, Func<T> build)
        where T : EngineObject => new(build, id) { Address = $"{typeof(T).Name}/{id}" };
}
