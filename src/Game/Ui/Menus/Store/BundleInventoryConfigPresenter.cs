using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>All about one thing that is for sale: what it is, what is in it, and the button that buys it.</summary>
public sealed class BundleInventoryConfigPresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal LocaliseText _bundleTitle = null!;

    [Serialized]
    internal LocaliseText _bundleDescription = null!;

    [Serialized]
    internal InventoryInstancePurchaseButtonPresenter? _buttonPresenter;

    [Serialized]
    internal BundledItemCollectionPresenter _inventoryInstancePresenterCollection = null!;

    [Serialized]
    internal CurrencyGroupCollectionPresenter _currencyGroupPresenterCollection = null!;

    /// <summary>Hidden for bundles and safes, which have no rarity of their own.</summary>
    [Serialized]
    internal SceneObject? _rarityParent;

    /// <summary>Shown for what is made of several things.</summary>
    [Serialized]
    internal SceneObject _contentsParent = null!;

    /// <summary>For what the player has bought.</summary>
    [Serialized]
    internal GearDoor? _loadoutDoor;

    [Serialized]
    internal CountdownDateTimePresenter? _expiryTimer;

    [Inject]
    private InventoryConfigLookup _inventoryConfigLookup = null!;

    [Inject]
    private ILogger _logger = null!;

    private readonly ReactiveCollection<InventoryInstance> _inventoryItemList = [];
    private readonly ReactiveCollection<CurrencyGroup> _currencyList = [];
    private LocaliseText? _bundleHeader;

    public CountdownDateTimePresenter? ExpiryTimer => _expiryTimer;

    public void SetBundleHeader(LocaliseText header) => _bundleHeader = header;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        var config = model.Config;
        SetTexts(config);
        yield return GetComponentsBinder<ShortId>.BindComponents(SceneObject, config.Id);
        yield return GetComponentsBinder<InventoryConfig>.BindComponents(SceneObject, config);
        yield return GetComponentsBinder<InventoryRarity>.BindComponents(SceneObject, config.Rarity);
        _rarityParent.OrNull()?.IsActive = config is not (BundleInventoryConfig or SafeInventoryConfig);
        _inventoryItemList.Clear();
        _currencyList.Clear();
        yield return _inventoryInstancePresenterCollection.Bind(_inventoryItemList);
        yield return _currencyGroupPresenterCollection.Bind(_currencyList);
        foreach (
            var (code, amount) in (config as BundleInventoryConfig)?.BundledCurrency ?? new Dictionary<string, uint>()
        )
        {
            SetupCurrencyItem(code, amount);
        }

        foreach (var id in (config as BundleInventoryConfig)?.BundledItems ?? [])
        {
            SetupItem(id);
        }

        _contentsParent.IsActive = _inventoryItemList.Count + _currencyList.Count > 0;
        _loadoutDoor.OrNull()?.LeadTo(_inventoryItemList.Select(item => item.Config).DefaultIfEmpty(config));
        if (_buttonPresenter.IsAlive())
        {
            yield return _buttonPresenter.Bind(model);
        }
    }

    public bool SetupCurrencyItem(string code, uint amount)
    {
        var group = new CurrencyGroup(KeyValuePair.Create(code, amount));
        if (group == CurrencyGroup.Invalid)
        {
            _logger.LogError("BundleInventoryConfigPresenter SetupCurrencyItem has invalid currency pair");
            return false;
        }

        _currencyList.Add(group);
        return true;
    }

    /// <summary>An item that is there several times shows once, with their number.</summary>
    public void SetupItem(string itemId)
    {
        if (_inventoryItemList.FirstOrDefault(item => item.Config.Id == itemId) is { } known)
        {
            known.RemainingUses.Value++;
        }
        else if (_inventoryConfigLookup.TryGetDummyInventoryInstance(itemId, out var item))
        {
            item.RemainingUses.Value = 1;
            _inventoryItemList.Add(item);
        }
        else
        {
            _logger.LogError("Item {0} not found in inventory config lookup", itemId);
        }
    }

    /// <summary>The services can give an offer other words than those of its id.</summary>
    private void SetTexts(InventoryConfig config)
    {
        var offer = (config as BundleInventoryConfig)?.SpecialOffer;
        var name = offer?.DisplayTitle ?? config.CatalogItem.DisplayName ?? config.Id.Value!;
        var description =
            offer?.DisplayDescriptions?.FirstOrDefault()
            ?? config.CatalogItem.Description
            ?? $"{config.Id.Value}_DESCRIPTION";
        _bundleHeader.OrNull()?.SetLocaliser("HEADING_STORE_DETAIL".LocaliseFormat((LocalisationKey)name));
        _bundleTitle.SetLocalisationKey(name);
        _bundleDescription.SetLocalisationKey(description);
    }
}

/// <summary>One of the things in a bundle, with how many there are of it.</summary>
public sealed class BundledItemPresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal LocaliseText _count = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        yield return GetComponentsBinder<ShortId>.BindComponents(SceneObject, model.Config.Id);
        yield return GetComponentsBinder<InventoryConfig>.BindComponents(SceneObject, model.Config);
        yield return GetComponentsBinder<InventoryRarity>.BindComponents(SceneObject, model.Config.Rarity);
        yield return model.RemainingUses.Subscribe(count =>
        {
            _count.SceneObject.IsActive = count > 1;
            _count.SetLocaliser("REMAINING_USES".LocaliseFormat(count));
        });
    }
}

public sealed class BundledItemCollectionPresenter : CollectionPresenter<InventoryInstance, BundledItemPresenter>;
