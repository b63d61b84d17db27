/*
 * Describes a firearm and sorts it into primary or secondary by its category alone. That choice
 * selects the prefix of the pip path, so both static path methods go through GetPrimaryCategory.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A primary or secondary firearm.</summary>
public sealed class FirearmInventoryConfig : InventoryConfig, IHaveCategory<FirearmCategory>
{
    [JsonProperty]
    public FirearmCategory Category { get; set; }

    [JsonProperty("Skins")]
    public ShortId[] SkinIds
    {
        get;
        set => field = value ?? [];
    } = [];

    public bool IsPrimary => GetIsPrimary(Category);

    public override string NotificationPipPath => GetNotificationPipPath(Category, Id);

    /// <summary>
    /// Names the exceptions only, so a category added later counts as primary.
    /// </summary>
    public static bool GetIsPrimary(FirearmCategory category) =>
        category is not (FirearmCategory.Pistol or FirearmCategory.Disabled);

    public static string GetPrimaryCategory(FirearmCategory category) =>
        GetIsPrimary(category) ? "Inventory.PrimaryFirearm" : "Inventory.SecondaryFirearm";

    /// <summary>
    /// Gives the path of a whole category, such as "Inventory.SecondaryFirearm.Pistol", which is
    /// the start of the path of each item in it.
    /// </summary>
    public static string GetNotificationPipPath(FirearmCategory category) =>
        InventoryNotificationPipPaths.GetNotificationPipPath(GetPrimaryCategory(category), category);

    public static string GetNotificationPipPath(FirearmCategory category, ShortId id) =>
        InventoryNotificationPipPaths.GetNotificationPipPath(GetPrimaryCategory(category), category, id);
}
