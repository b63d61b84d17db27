/*
 * Adds a category, skin ids and the id of a skill tree to the common item data.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A playable heister.</summary>
public sealed class CharacterInventoryConfig : InventoryConfig, IHaveCategory<CharacterCategory>
{
    [JsonProperty]
    public CharacterCategory Category { get; set; }

    /// <summary>
    /// A null in the JSON becomes an empty array, so readers can loop without a check.
    /// </summary>
    [JsonProperty("Skins")]
    public ShortId[] SkinIds
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty("SkillTree")]
    public ShortId SkillTreeId { get; set; }

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath<CharacterInventoryConfig>(Category, Id);
}
