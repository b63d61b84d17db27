/*
 * Fills a list up with pooled placeholders when it has fewer models than _minVisibleSlots. Models
 * that come and go only raise a signal; once it has been debounced, ConfigureEmptySlots compares
 * the number of elements with the minimum and adds or releases slots. The slots share the
 * elements' parent, where the base class sorts them behind the elements.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A list that is padded with placeholders, so that a number of places is always to be seen.</summary>
public abstract class EmptySlotsCollectionPresenter<TModel, TSubPresenter>
    : CollectionPresenter<TModel, TSubPresenter>,
        IPostInject
    where TModel : notnull
    where TSubPresenter : Component
{
    [Serialized]
    internal Transform _emptySlotTemplate = null!;

    [Serialized]
    internal int _minVisibleSlots;

    private readonly Stack<TemplateInstancePool<Transform>.Releaser> _emptySlotInstances = [];
    private readonly Subject<Unit> _configureEmptySlotsRequired = new();

    [Inject]
    protected ObjectPoolRoot ObjectPoolRoot { get; private set; } = null!;

    /// <summary>
    /// An override has to call this, or no slots appear.
    /// </summary>
    public virtual void PostInject()
    {
        var pool = ObjectPoolRoot.GetPool(_emptySlotTemplate, inject: true);
        _configureEmptySlotsRequired.DebounceFrames().Subscribe(_ => ConfigureEmptySlots(pool)).AddTo(this);
        // Raised once by hand, as an empty list would otherwise never ask for its slots. It has to
        // come after the subscription, because a Subject does not repeat past values.
        _configureEmptySlotsRequired.OnNext(Unit.Default);
    }

    /// <summary>
    /// The base class calls this before it counts the new element, so a count taken here would be
    /// one too low; the delayed pass sees the right one.
    /// </summary>
    protected override IDisposable OnSubPresenterAdded(TSubPresenter subPresenter, TModel model)
    {
        _configureEmptySlotsRequired.OnNext(Unit.Default);
        return base.OnSubPresenterAdded(subPresenter, model);
    }

    protected override void OnSubPresenterRemoved(TSubPresenter subPresenter, TModel model) =>
        _configureEmptySlotsRequired.OnNext(Unit.Default);

    protected virtual void OnEmptySlotAdded(SceneObject emptySlot) { }

    /// <summary>Called before an empty slot goes back to the pool.</summary>
    protected virtual void OnEmptySlotRemoved(SceneObject emptySlot) { }

    private void ConfigureEmptySlots(TemplateInstancePool<Transform> pool)
    {
        // With a minimum of 6, four models need 2 slots and eight need none.
        var needed = Math.Max(0, _minVisibleSlots - SubPresenterCount);
        while (_emptySlotInstances.Count > needed)
        {
            var slot = _emptySlotInstances.Pop();
            OnEmptySlotRemoved(slot.Instance.SceneObject);
            slot.Release();
        }

        while (_emptySlotInstances.Count < needed)
        {
            var slot = pool.Acquire();
            slot.Instance.SetParentWithLocalIdentity(SubPresenterParent);
            _emptySlotInstances.Push(slot);
            OnEmptySlotAdded(slot.Instance.SceneObject);
        }
    }
}
