/*
 * Holds which definition a side job follows and what it pays, as reactive values that are stored
 * in JSON.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

[TypeLookup.Tag("SideJob")]
public sealed class SideJobComponent : InventoryComponent
{
    [JsonProperty("Config")]
    public ReactiveProperty<string> SideJobConfigId { get; } = new();

    /// <summary>A currency code or an item id.</summary>
    [JsonProperty("Reward")]
    public ReactiveProperty<string> RewardId { get; } = new();

    [JsonProperty]
    public ReactiveProperty<int> RewardCount { get; } = new();
}
