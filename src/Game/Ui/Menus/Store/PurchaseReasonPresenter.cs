/*
 * Fills a header and a sentence from one reason for purchase, and lets a collection presenter
 * repeat that for a list of reasons.
 */
using Engine.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A reason to buy: what it is, and a sentence.</summary>
public sealed class PurchaseReasonPresenter : ComponentPresenter<ProgressionTrackInventoryConfig.ReasonForPurchase>
{
    [Serialized]
    internal LocaliseText _headerText = null!;

    [Serialized]
    internal LocaliseText _reasonText = null!;

    public override IEnumerable<IDisposable> BindInternal(ProgressionTrackInventoryConfig.ReasonForPurchase model)
    {
        // Header and Reason are used as localisation keys, so they must name entries there, not
        // hold the text itself.
        _headerText.SetLocalisationKey(model.Header);
        _reasonText.SetLocalisationKey(model.Reason);
        return [];
    }
}

public sealed class PurchaseReasonCollectionPresenter
    : CollectionPresenter<ProgressionTrackInventoryConfig.ReasonForPurchase, PurchaseReasonPresenter>;
