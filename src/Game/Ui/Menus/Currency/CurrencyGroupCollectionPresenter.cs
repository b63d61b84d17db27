using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Several amounts, by currency and then by size.</summary>
public sealed class CurrencyGroupCollectionPresenter : CollectionPresenter<CurrencyGroup, CurrencyGroupPresenter>
{
    public override int Compare(CurrencyGroup left, CurrencyGroup right) =>
        (left.type, left.amount).CompareTo((right.type, right.amount));
}
