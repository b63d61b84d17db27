/*
 * Keeps an item's level as a reactive number, from which InventoryUpgradeTable works out how many
 * further copies the remaining levels can take.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

[TypeLookup.Tag("Upgradable")]
public sealed class UpgradableInventoryComponent : InventoryComponent
{
    public enum State
    {
        None,
        Ready,
        Locked,
        NotEnoughDupes,
        NotEnoughCash,
        MaxLevel,
    }

    /// <summary>Upgrades bought so far, from 0.</summary>
    [JsonProperty]
    public ReactiveProperty<int> Level { get; } = new();

    public static UpgradableInventoryComponent Default() => new();
}
