namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>Stands for the safe that fits how far the player has come.</summary>
[TypeLookup.Tag("ProxySafe")]
public sealed class ProxySafeComponent : InventoryComponent
{
    /// <summary>The real safe's id, with the placeholders {difficulty} and {district}.</summary>
    [JsonProperty]
    public string? ProxySafeIdFormat { get; set; }

    public ShortId Evaluate(ProgressionTrackComponent primaryProgressionTrackComponent) =>
        ProxySafeIdFormat
            ?.Replace("{difficulty}", primaryProgressionTrackComponent.GetHighestUnlockedDifficulty().ToString())
            .Replace("{district}", primaryProgressionTrackComponent.GetHighestUnlockedDistrict().ToString());
}
