/*
 * Splits a catalogue's items and instances into one observable list per category. The constructor
 * subscribes two Lists helpers to the collections of InventoryCatalogue, and from then on each
 * add, remove and reset there is passed on to the category lists. Nothing here writes to those
 * lists otherwise, so loading and inventory updates only have to go through the base class.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>A catalogue with live lists for each category. A category named "All" lists everything.</summary>
public abstract class CategorisedCatalogue<TCategory, TInventoryConfig> : InventoryCatalogue<TInventoryConfig>
    where TCategory : struct, Enum
    where TInventoryConfig : InventoryConfig, IHaveCategory<TCategory>
{
    private readonly Lists<TInventoryConfig> _categorisedEntries;
    private readonly Lists<InventoryInstance> _categorisedInstances;

    protected CategorisedCatalogue()
    {
        // Null when the enum has no member named exactly "All"; items are then listed under their
        // own category only.
        TCategory? all = TryGetTheAllCategory(out var found) ? found : null;
        _categorisedEntries = new(AllInventoryConfigs, config => config.Category, all);
        // The base collections already exist and are still empty here, so subscribing now misses
        // no item. The cast holds because the base class creates instances only from configs of
        // this type.
        _categorisedInstances = new(AllInstances, instance => ((TInventoryConfig)instance.Config).Category, all);
    }

    /// <summary>
    /// Includes "All" itself where the enum has it.
    /// </summary>
    public IReadOnlyReactiveCollection<TCategory> Categories { get; } =
        new ReactiveCollection<TCategory>(Enum.GetValues<TCategory>());

    /// <summary>Always the same list, so a screen may bind to it while it is empty.</summary>
    public IReadOnlyReactiveCollection<TInventoryConfig> GetCatalogueEntries(TCategory category) =>
        _categorisedEntries[category];

    /// <inheritdoc cref="GetCatalogueEntries"/>
    public IReadOnlyReactiveCollection<InventoryInstance> GetCategoryInstances(TCategory category) =>
        _categorisedInstances[category];

    /// <summary>
    /// May give a locked placeholder, since those are listed along with owned instances.
    /// </summary>
    public bool TryGetFirstInstance(TCategory category, [NotNullWhen(true)] out InventoryInstance? instance) =>
        (instance = _categorisedInstances[category].FirstOrDefault()) is not null;

    public bool TryGetTheAllCategory(out TCategory category) => Enum.TryParse("All", out category);

    private sealed class Lists<T>
    {
        private readonly Dictionary<TCategory, ReactiveCollection<T>> _lists = [];

        public Lists(IReadOnlyReactiveCollection<T> source, Func<T, TCategory> categoryOf, TCategory? all)
        {
            // The category is worked out again on removal, so it must not change while an item is
            // listed, or the item would stay in its old list.
            source.ObserveAdd().Subscribe(added => ListsOf(added.Value).ForEach(list => list.Add(added.Value)));
            source
                .ObserveRemove()
                .Subscribe(removed => ListsOf(removed.Value).ForEach(list => list.Remove(removed.Value)));
            // Lists are emptied rather than dropped, which keeps screens bound to them. The copy
            // lets a handler ask for a new category during the loop without breaking the
            // enumeration.
            source.ObserveReset().Subscribe(_ => _lists.Values.ToList().ForEach(list => list.Clear()));

            // An ordinary item goes into two lists, its own and "All". One whose category is "All"
            // goes into one, as it would otherwise appear there twice.
            List<ReactiveCollection<T>> ListsOf(T item) =>
                all is { } everything && !everything.Equals(categoryOf(item))
                    ? [this[categoryOf(item)], this[everything]]
                    : [this[categoryOf(item)]];
        }

        /// <summary>
        /// Makes the list on first request and keeps it, so readers and subscriptions share one
        /// object.
        /// </summary>
        public ReactiveCollection<T> this[TCategory category] =>
            _lists.TryGetValue(category, out var list) ? list : _lists[category] = [];
    }
}
