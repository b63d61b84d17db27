using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;
using DropTableInfo = RadazUvodarIderezi.Shared.Inventory.SafeInventoryConfig.DropTableInfo;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>What a safe can hold: how many copies, what is sure, and from which districts.</summary>
public sealed class SafePresenter : ComponentPresenter<SafeInventoryConfig>
{
    [Serialized]
    internal LocaliseText? _safeNumberOfItemsText;

    [Serialized]
    internal LocaliseText? _safeDistrictText;

    /// <summary>The whole odds in a sentence.</summary>
    [Serialized]
    internal LocaliseText? _safeOddsText;

    [Serialized]
    internal DropTableInfoCollectionPresenter _dropTableInfoCollectionPresenter = null!;

    [Inject]
    private DropTableCatalogue _dropTableCatalogue = null!;

    [Inject]
    private InventoryConfigLookup _inventoryConfigLookup = null!;

    [Inject]
    private ILogger _logger = null!;

    public override IEnumerable<IDisposable> BindInternal(SafeInventoryConfig model)
    {
        var drops = model
            .GetDropTableInfoFromSafeInventoryConfig(_dropTableCatalogue, _inventoryConfigLookup, _logger)
            .Values;
        _safeNumberOfItemsText.OrNull()?.SetLocaliser("SAFE_NUM_ITEMS".LocaliseFormat(model.NumDrops));
        _safeOddsText.OrNull()?.SetLocalisationKey(model.Id.Value + "_DESCRIPTION");
        var district = drops.Select(drop => drop.District).DefaultIfEmpty(District.WestEnd).Max();
        _safeDistrictText.OrNull()?.SetLocaliser(Localiser.Create(words => NameDistricts(words, district)));
        yield return _dropTableInfoCollectionPresenter.Bind(
            drops.Where(drop => drop.Rarity != InventoryRarity.Unavailable && drop.GuaranteedDrops > 0).ToArray()
        );
    }

    private static PooledStringBuilder NameDistricts(Builder words, District furthest) =>
        words.Format(
            "SAFE_DISTRICT_CONTENTS",
            string.Join(
                ", ",
                furthest.GetAllLowerDistricts().Select(district => words.GetFormattingString($"{district}"))
            )
        );
}

/// <summary>What is sure to be in a safe, the most common first.</summary>
public sealed class DropTableInfoCollectionPresenter : CollectionPresenter<DropTableInfo, DropTableInfoPresenter>
{
    public override int Compare(DropTableInfo x, DropTableInfo y) => x.Rarity.CompareTo(y.Rarity);
}

public sealed class DropTableInfoPresenter : ComponentPresenter<DropTableInfo>
{
    [Serialized]
    internal LocaliseText _rarityAmount = null!;

    [Serialized]
    internal LocaliseText _rarityType = null!;

    [Serialized]
    internal Graphic _mark = null!;

    public override IEnumerable<IDisposable> BindInternal(DropTableInfo model)
    {
        _rarityAmount.SetLocaliser("RARITY_AMOUNT".LocaliseFormat(model.GuaranteedDrops));
        _rarityType.SetLocalisationKey($"RARITY_{model.Rarity}");
        _mark.Color = UiColors.Of(model.Rarity);
        return [];
    }
}
