using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>So many of an item, or an amount of money.</summary>
public sealed class GrantItemsRequestEntryPresenter : ComponentPresenter<GrantItemsRequestEntry>
{
    [Serialized]
    internal CurrencyGroupPresenter _currencyPresenter = null!;

    [Serialized]
    internal DummyInventoryInstancePresenter _instancePresenter = null!;

    [Serialized]
    internal LocaliseText? _itemAmountText;

    public override IEnumerable<IDisposable> BindInternal(GrantItemsRequestEntry model)
    {
        var isCurrency = Enum.TryParse<CurrencyCode>(model.ItemId, out var currency);
        _currencyPresenter.SceneObject.IsActive = isCurrency;
        _instancePresenter.SceneObject.IsActive = !isCurrency;
        SetActiveItemAmountText(!isCurrency && model.Count > 1);
        if (isCurrency)
        {
            yield return _currencyPresenter.Bind(new PlayFabStoreConfig.CurrencyGroup(currency, model.Count));
            yield break;
        }

        _itemAmountText.OrNull()?.SetLocaliser("REMAINING_USES".LocaliseFormat(model.Count));
        yield return _instancePresenter.Bind(new ShortId(model.ItemId));
    }

    public void SetActiveItemAmountText(bool isActive) => _itemAmountText.OrNull()?.SceneObject.IsActive = isActive;
}

/// <summary>All that a gift or a track holds.</summary>
public sealed class GrantItemsRequestEntryCollectionPresenter
    : CollectionPresenter<GrantItemsRequestEntry, GrantItemsRequestEntryPresenter>;
