/*
 * Totals what the crew secures in networked state: units of each kind, their cash value in
 * thousands and, apart from both, bonus loot. AddLootItem brings the totals up to date before it
 * publishes, so a listener that reads the stash finds the whole batch counted. The metadata total
 * leaves bonus loot out.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>What the crew has secured, on a heist's mode. It only grows.</summary>
public sealed partial class LootStash : NetworkBehaviour, IProvideMetaData, ISecureBonusLoot
{
    private readonly Dictionary<MetaDataType, int> _securedLootMetadata = [];

    [Serialized]
    internal GenericGameEventInvoker _lootSecuredEventInvoker = null!;

    [Serialized]
    internal LootItemAsset _lootItemAsset = null!;

    [Networked(Capacity = 29)]
    public partial NetworkDictionary<LootItemType, int> LootItemLookup { get; }

    [Networked]
    public partial int LootSecuredInThousands { get; private set; }

    [Networked]
    public partial int BonusLootSecured { get; private set; }

    /// <summary>Publishes one event for each unit.</summary>
    public void AddLootItem(LootItemType lootItemType, int quantity)
    {
        // Zero or a negative quantity changes nothing and publishes nothing, so this method can't
        // shrink the totals.
        if (quantity < 1)
        {
            return;
        }

        // Three units worth 5 each add 15 here at once, while the loop below publishes three
        // events.
        LootSecuredInThousands += quantity * _lootItemAsset.GetLootItemInfo(lootItemType).CashValueInThousands;
        LootItemLookup.Change(lootItemType, quantity);
        _securedLootMetadata[MetaDataType.LootItemType] = (int)lootItemType;
        for (var unit = 0; unit < quantity; unit++)
        {
            _lootSecuredEventInvoker.BuildAndPublish(_securedLootMetadata);
        }
    }

    public void SecureBonusLoot(int bonusLootValue) => BonusLootSecured += bonusLootValue;

    public void GetMetaDataFuncs(Dictionary<MetaDataType, Func<int>> funcs) =>
        funcs.Add(MetaDataType.TotalLootSecuredAmount, () => LootSecuredInThousands * 1000);
}
