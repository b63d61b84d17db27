using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The player's safes of one category.</summary>
public sealed class SafeCollectionBinder
    : StaticCategoryCollectionBinder<SafeCategory, SafeCatalogue, SafeInventoryConfig>;

/// <summary>A safe for each slot in the order in which they came, and the free slots after them.</summary>
public sealed class AllSafeInstancesPresenter
    : EmptySlotsCollectionPresenter<InventoryInstance, InventoryInstancePresenter>
{
    public override int Compare(InventoryInstance? x, InventoryInstance? y) =>
        Nullable.Compare(x?.ItemInstance.PurchaseDate, y?.ItemInstance.PurchaseDate);
}

/// <summary>How many of the shares are there that a safe asks for. New ones glide in.</summary>
public sealed class MinimumUsesToOpenCountPresenter : InventoryComponentPresenter<MinimumUsesToOpenComponent>
{
    /// <summary>Shown only for safes that ask for shares.</summary>
    [Serialized]
    internal SceneObject _parent = null!;

    [Serialized]
    internal LocaliseText _text = null!;

    [Serialized]
    internal FillBar _slider = null!;

    [Inject]
    private AnimatedReactivePropertyFactory _animations = null!;

    protected override IEnumerable<IDisposable> BindComponent(MinimumUsesToOpenComponent component)
    {
        _parent.IsActive = true;
        yield return Disposable.Create(_parent, static parent => parent.OrNull()?.IsActive = false);
        yield return _animations.GetAnimatedReactiveProperty(component.ProgressionState).SubscribeGliding(this, Show);
    }

    private void Show(float count, int required)
    {
        _slider.Value = count / required;
        _text.SetLocaliser("PVP_SAFE_PROGRESS".LocaliseFormat((int)count, required));
    }
}

/// <summary>Whether the shares suffice.</summary>
public sealed class MinimumUsesToOpenStatePresenter : InventoryComponentPresenter<MinimumUsesToOpenComponent>
{
    [Serialized]
    internal SceneObject _canOpenParent = null!;

    [Serialized]
    internal SceneObject _canNotOpenParent = null!;

    protected override IEnumerable<IDisposable> BindComponent(MinimumUsesToOpenComponent component)
    {
        yield return component.ProgressionState.Subscribe(shares => Show(shares.Count >= shares.Required));
        yield return Disposable.Create(() => Show(null));
    }

    private void Show(bool? canOpen)
    {
        _canOpenParent.OrNull()?.IsActive = canOpen == true;
        _canNotOpenParent.OrNull()?.IsActive = canOpen == false;
    }
}
