using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>One unit of loot that lies in the level.</summary>
public sealed class LootItem : Pickup, IVerifyInteractionCanStart, IInteractionFinishedHandler, IProvideMetaData, ILoot
{
    [AutoGet]
    internal Interactable _interactable = null!;

    [Serialized]
    internal LootItemType _lootItemType;

    [Serialized]
    internal LootItemAsset _lootItemAsset = null!;

    /// <summary>Otherwise it can be taken again and again.</summary>
    [Serialized]
    internal bool _despawnOnInteractionFinish = true;

    [Serialized]
    internal string _interactionPermittedTakeLootText = "Hold interact to take loot";

    [Serialized]
    internal string _interactionDeniedBagFullText = "Not enough room in inventory";

    [Serialized]
    internal string _interactionInProgressTakeLoottext = "Taking loot";

    private LootItemInfo? _info;

    public string InteractionInProgressText => _interactionInProgressTakeLoottext;

    public int CashValueInThousands => _info!.CashValueInThousands;

    public Interactable Interactable => _interactable;

    public bool FitsInto(LootInventory inventory) =>
        inventory.Accepts(_lootItemType) && inventory.HasEnoughSpace(_info!.Encumbrance);

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        if (interactor.LootInventory is not { } inventory || !FitsInto(inventory))
        {
            textToDisplay = _interactionDeniedBagFullText;
            return false;
        }

        inventory.EncumbrancePreview = _info!.Encumbrance;
        textToDisplay = _interactionPermittedTakeLootText;
        return true;
    }

    public void OnInteractionFinish(Interactor? interactor)
    {
        if (interactor?.LootInventory is { } inventory && !IsUsedUp)
        {
            inventory.EncumbrancePreview = 0;
            inventory.AddLootItem(_lootItemType, 1);
            IsUsedUp = _despawnOnInteractionFinish;
        }
    }

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs)
    {
        funcs.Add(MetaDataType.LootCashValue, () => CashValueInThousands * 1000);
        funcs.Add(MetaDataType.LootItemType, () => (int)_lootItemType);
    }

    protected override void Awake()
    {
        if (!_lootItemAsset.TryGetLootItemInfo(_lootItemType, out _info))
        {
            throw new KeyNotFoundException($"Unable to find LootItemInfo associated with {_lootItemType}");
        }
    }
}
