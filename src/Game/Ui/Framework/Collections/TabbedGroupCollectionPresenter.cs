/*
 * Uses the base class to make one tab per group and keeps the selection in _currentTabKey. A click
 * only sets that key; each tab listens to it through Refresh, where the matching tab binds its
 * group to _collectionPresenter and the others lose their highlight. The first group to arrive is
 * selected, and when the selected one leaves, GiveUpSelection passes the selection on.
 */
using System.Reactive.Disposables;
using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A row of tabs, one for each group, over a list of the selected group's items.</summary>
public abstract class TabbedGroupCollectionPresenter<TKey, TValue, TPresenter, TSubPresenter>
    : CollectionPresenter<ReactiveCollectionGroup<TKey, TValue>, TPresenter>
    where TValue : notnull
    where TPresenter : Component
    where TSubPresenter : Component
{
    [Serialized]
    internal CollectionPresenter<TValue, TSubPresenter> _collectionPresenter = null!;

    private readonly ReactiveProperty<TKey?> _currentTabKey = new();
    private IReadOnlyReactiveCollection<ReactiveCollectionGroup<TKey, TValue>>? _collection;

    /// <summary>The key cannot tell: an enumeration's 0 is a group like any other.</summary>
    private bool _hasSelection;

    /// <summary>The key type's default value while there is no group.</summary>
    public IReadOnlyReactiveProperty<TKey?> CurrentTabKey => _currentTabKey;

    /// <summary>
    /// Changes only the list; the key and the highlights stay as they are.
    /// </summary>
    public void SelectGroup(ReactiveCollectionGroup<TKey, TValue> group) => _collectionPresenter.Bind(group.Collection);

    protected override IEnumerable<IDisposable> OnBind(
        IReadOnlyReactiveCollection<ReactiveCollectionGroup<TKey, TValue>> collection
    )
    {
        // The base class calls this after it has hooked up the collection. Until then the field is
        // null, which GiveUpSelection treats as having no groups.
        _collection = collection;
        return [];
    }

    protected override IDisposable OnSubPresenterAdded(
        TPresenter subPresenter,
        ReactiveCollectionGroup<TKey, TValue> model
    )
    {
        var tab = subPresenter.SceneObject.Require<TabButton>();
        // Disposed in this order, so a leaving tab has stopped listening by the time
        // GiveUpSelection changes the key.
        var binding = new CompositeDisposable(
            tab.OnClickAsObservable().Subscribe(_ => _currentTabKey.Value = model.Key),
            _currentTabKey.Subscribe(_ => Refresh(tab, model)),
            Disposable.Create(model, GiveUpSelection)
        );
        if (!_hasSelection)
        {
            (_hasSelection, _currentTabKey.Value) = (true, model.Key);
        }

        return binding;
    }

    private bool IsCurrent(TKey? key) => EqualityComparer<TKey>.Default.Equals(_currentTabKey.Value, key);

    private void Refresh(TabButton tab, ReactiveCollectionGroup<TKey, TValue> group)
    {
        if (IsCurrent(group.Key))
        {
            SelectGroup(group);
        }

        tab.SetHighlightState(IsCurrent(group.Key));
    }

    private void GiveUpSelection(ReactiveCollectionGroup<TKey, TValue> group)
    {
        if (IsCurrent(group.Key) && !SceneObject.IsDoomed)
        {
            // If A leaves and B and C remain, B is selected. If none remain, the flag is cleared
            // and the next group to arrive is selected.
            _hasSelection = _collection is [_, ..];
            _currentTabKey.Value = _hasSelection ? _collection![0].Key : default;
        }
    }
}
