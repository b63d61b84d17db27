/*
 * Turns a chosen id into a loaded piece of the card. BindInternal settles which id to show, and
 * the loading presenter made in Inject passes the result to the child presenter.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>One piece of a player's card: what he chose, or what everybody begins with if this game knows no such thing.</summary>
public sealed class ProfileCustomisationShortIdPresenter : ComponentPresenter<ShortId>
{
    [AutoGet(AutoGetStrategy.Children)]
    internal AsyncProfileCustomisationElementPresenter _subPresenter = null!;

    [Serialized]
    internal ShortId _fallbackId;

    private ShortIdLoadingPresenter<ProfileCustomisationElement> _loadingPresenter = null!;

    private AssetLookup _assetLookup = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        // An invalid id is not looked up at all. Only whether a reference exists counts here, so
        // the reference itself is discarded.
        var isKnown = model.IsValid && _assetLookup.TryGetAssetReference<ProfileCustomisationElement>(model, out _);
        return [_loadingPresenter.Bind(isKnown ? model : _fallbackId)];
    }

    /// <summary>
    /// Has to run before the first BindInternal, which uses both fields, and after _subPresenter is
    /// set, since the loading presenter receives it here.
    /// </summary>
    [Inject]
    private void Inject(AssetLookup assetLookup, LoadingFacade loadingFacade)
    {
        _assetLookup = assetLookup;
        _loadingPresenter = new(assetLookup, loadingFacade, _subPresenter);
    }
}
