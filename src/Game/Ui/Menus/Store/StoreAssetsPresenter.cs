/*
 * Shows the store art of an item and loads it by ShortId. StoreAssetsLoadingPresenter passes the
 * id to a ShortIdLoadingPresenter, which is given the async presenter beside it as its target;
 * StoreAssetsPresenter then draws the icon through its base class and adds the large picture.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>How the store shows an item: its icon, and a large picture if it has one.</summary>
public sealed class StoreAssetsPresenter : IconPresenter<StoreAssets>
{
    [Serialized]
    internal Image? _markettingImage;

    public StoreAssets? StoreAssets { get; private set; }

    public override IEnumerable<IDisposable> BindInternal(StoreAssets model)
    {
        // The base binding has to be enumerated and its parts passed on, or they would neither run
        // nor be disposed with this one.
        foreach (var part in base.BindInternal(model))
        {
            yield return part;
        }

        StoreAssets = model;
        // Without a picture the image is switched off and its sprite cleared, so none stays from
        // an earlier model.
        if (_markettingImage.IsAlive())
        {
            (_markettingImage.Enabled, _markettingImage.Sprite) = (model.ImageSprite is not null, model.ImageSprite);
        }
    }
}

public sealed class StoreAssetsAsyncPresenter : AsyncPresenter<StoreAssets, StoreAssetsPresenter>;

/// <summary>Loads the store's art of the item with a short id.</summary>
public sealed class StoreAssetsLoadingPresenter : ComponentPresenter<ShortId>
{
    [AutoGet]
    internal StoreAssetsAsyncPresenter _storeAssetsPresenter = null!;

    /// <summary>
    /// Built in Inject, so Bind must not come before injection.
    /// </summary>
    private ShortIdLoadingPresenter<StoreAssets> _loading = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model) => [_loading.Bind(model)];

    [Inject]
    private void Inject(AssetLookup assetLookup, LoadingFacade loadingFacade) =>
        _loading = new(assetLookup, loadingFacade, _storeAssetsPresenter);
}
