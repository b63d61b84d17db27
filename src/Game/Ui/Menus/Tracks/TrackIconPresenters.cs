using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

public sealed class ProgressionTrackIconPresenter : IconPresenter<ProgressionTrackInventoryConfigAsset>;

public sealed class ProgressionTrackIconAsyncPresenter
    : AsyncPresenter<ProgressionTrackInventoryConfigAsset, ProgressionTrackIconPresenter>;

/// <summary>Loads a track's icon.</summary>
public sealed class ProgressionTrackIconLoadingPresenter : ComponentPresenter<ProgressionTrackComponent>
{
    [AutoGet]
    internal ProgressionTrackIconAsyncPresenter _icon = null!;

    private ShortIdLoadingPresenter<ProgressionTrackInventoryConfigAsset> _loading = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackComponent model) =>
        [_loading.Bind(model.ShortId)];

    [Inject]
    private void Inject(AssetLookup assetLookup, LoadingFacade loadingFacade) =>
        _loading = new(assetLookup, loadingFacade, _icon);
}
