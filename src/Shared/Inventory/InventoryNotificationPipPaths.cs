/*
 * Builds dotted paths from a prefix, a category and an id. The generic overloads look the prefix
 * up by config type and hand it to the string overloads, which configs with a prefix of their own
 * call directly.
 */
namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The paths under which the screens mark items as new: kind, category, id.</summary>
public static class InventoryNotificationPipPaths
{
    /// <summary>
    /// Matched by exact type. Firearms are absent because their prefix depends on the category.
    /// </summary>
    private static readonly Dictionary<Type, string> Paths = new()
    {
        [typeof(AbilityInventoryConfig)] = "Inventory.Ability",
        [typeof(BodyArmourInventoryConfig)] = "Inventory.BodyArmour",
        [typeof(CharacterInventoryConfig)] = "Inventory.Character",
        [typeof(AttachmentInventoryConfig)] = "Inventory.Attachment",
        [typeof(CosmeticInventoryConfig)] = "Inventory.Cosmetic",
        [typeof(MaskInventoryConfig)] = "Extra.Mask",
        [typeof(SafeInventoryConfig)] = "Extra.Safe",
        [typeof(BundleInventoryConfig)] = "Extra.Bundle",
        [typeof(ProfileCustomisationConfig)] = "Extra.Profile",
    };

    /// <summary>
    /// Throws for a type without an entry, so a new config needs one before it uses the generic
    /// overloads.
    /// </summary>
    public static string GetNotificationPipPath<TConfig>()
        where TConfig : InventoryConfig =>
        Paths.GetValueOrDefault(typeof(TConfig))
        ?? throw new InvalidOperationException($"{typeof(TConfig).FullName} has no known path");

    public static string GetNotificationPipPath<TConfig>(Enum category)
        where TConfig : InventoryConfig => GetNotificationPipPath(GetNotificationPipPath<TConfig>(), category);

    public static string GetNotificationPipPath<TConfig>(Enum category, ShortId id)
        where TConfig : InventoryConfig => GetNotificationPipPath(GetNotificationPipPath<TConfig>(), category, id);

    /// <summary>
    /// The category is written by its enum member name, so renaming a member changes the path.
    /// </summary>
    public static string GetNotificationPipPath(string primary, Enum category) => $"{primary}.{category}";

    /// <summary>
    /// InventoryInstance appends its instance id to this path.
    /// </summary>
    public static string GetNotificationPipPath(string primary, Enum category, ShortId id) =>
        $"{primary}.{category}.{id.Value}";
}
