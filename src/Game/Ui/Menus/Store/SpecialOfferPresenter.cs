/*
 * Binds a store entry's item to a bundle presenter and sends clicks on the info button to
 * PurchaseManager.MoreInfoOnClick with the whole entry.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An offer with all that is in it, and the way to its own screen.</summary>
public sealed class SpecialOfferPresenter : ComponentPresenter<StoreInventoryInstance>
{
    [Serialized]
    internal BundleInventoryConfigPresenter _bundlePresenter = null!;

    [Serialized]
    internal SmartButton _moreInfoButton = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    public SmartButton MoreInfoButton => _moreInfoButton;

    /// <summary>
    /// Both bindings are made at once and handed back for disposal. The task of MoreInfoOnClick is
    /// not awaited.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(StoreInventoryInstance model) =>
        [
            _bundlePresenter.Bind(model.item),
            _moreInfoButton.OnClickAsObservable().Subscribe(_ => _purchaseManager.MoreInfoOnClick(model).Forget()),
        ];
}
