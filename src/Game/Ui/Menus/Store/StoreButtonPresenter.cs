/*
 * Labels a tab with its store's name and makes a click on it the PurchaseManager's ViewedStore.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Purchases;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The tab of one store.</summary>
public sealed class StoreButtonPresenter : ComponentPresenter<PurchaseManager.StoreModel>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    [AutoGet]
    internal TabButton _tabButton = null!;

    [Inject]
    private PurchaseManager _purchaseManager = null!;

    public SmartButton Button => _smartButton;
    public TabButton TabButton => _tabButton;

    public override IEnumerable<IDisposable> BindInternal(PurchaseManager.StoreModel model)
    {
        _smartButton.SetText(model.Name);
        yield return _smartButton.OnClickAsObservable().Subscribe(_ => Select(model));
    }

    /// <summary>
    /// Only sets the shared ViewedStore, which SetStoreTab writes too; showing the page is left to
    /// whoever observes it.
    /// </summary>
    public void Select(PurchaseManager.StoreModel store) => _purchaseManager.ViewedStore.Value = store;
}
