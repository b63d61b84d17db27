using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>One piece of a player's card: what he chose, or what everybody begins with.</summary>
public sealed class ProfileCustomisationShortIdPresenter : ComponentPresenter<ShortId>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal AsyncProfileCustomisationElementPresenter _subPresenter = null!;

    [Serialized]
    internal ShortId _fallbackId;

    private ShortIdLoadingPresenter<ProfileCustomisationElement> _loadingPresenter = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model) =>
        [_loadingPresenter.Bind(string.IsNullOrEmpty(model.Value) ? _fallbackId : model)];

    [Inject]
    private void Inject(AssetLookup assetLookup, LoadingFacade loadingFacade) =>
        _loadingPresenter = new(assetLookup, loadingFacade, _subPresenter);
}
