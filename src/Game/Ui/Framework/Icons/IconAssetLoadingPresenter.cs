/*
 * Hands a short id to a loading presenter, which looks up and loads the IconAsset and gives the
 * pending task to the async presenter beside this component. Injection builds that loading
 * presenter, so it has to come before the first bind.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows the icon of the item with a short id, once that has loaded.</summary>
public sealed class IconAssetLoadingPresenter : ComponentPresenter<ShortId>
{
    [AutoGet]
    internal AsyncPresenter<IconAsset, IconAssetPresenter> _iconAssetAsyncPresenter = null!;

    private ShortIdLoadingPresenter<IconAsset> _shortIdLoadingPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model) => [_shortIdLoadingPresenter.Bind(model)];

    /// <summary>
    /// Passes on the async presenter as the field holds it now, so that field must be filled before
    /// injection.
    /// </summary>
    [Inject]
    private void Inject(AssetLookup assetLookup, LoadingFacade loadingFacade) =>
        _shortIdLoadingPresenter = new(assetLookup, loadingFacade, _iconAssetAsyncPresenter);
}

public sealed class IconAssetAsyncPresenter : AsyncPresenter<IconAsset, IconAssetPresenter>;

public sealed class IconAssetPresenter : IconPresenter<IconAsset>;
