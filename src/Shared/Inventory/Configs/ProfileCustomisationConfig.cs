/*
 * Describes a profile item by its category and builds its pip path from a fixed prefix, the
 * category and the id.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A portrait, frame or background of a player's card.</summary>
public sealed class ProfileCustomisationConfig : InventoryConfig, IHaveCategory<ProfileCustomisationCategory>
{
    [JsonProperty("Category")]
    public ProfileCustomisationCategory ProfileCustomisationCategory { get; set; }

    /// <summary>
    /// Forwards the serialised property to meet the interface.
    /// </summary>
    public ProfileCustomisationCategory Category => ProfileCustomisationCategory;

    public override string NotificationPipPath =>
        InventoryNotificationPipPaths.GetNotificationPipPath("ProfileCustomisation", Category, Id);
}
