using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Where in the menus a player puts on what he owns.</summary>
public static class GearDoors
{
    /// <summary>Null for what has no screen of its own, such as fittings.</summary>
    public static string? ScreenOf(InventoryConfig config) =>
        config switch
        {
            FirearmInventoryConfig { Category: FirearmCategory.Pistol } => "Secondary",
            FirearmInventoryConfig => "Primary",
            AbilityInventoryConfig { Category: not (AbilityCategory.Class or AbilityCategory.Disabled) } => "Throwable",
            BodyArmourInventoryConfig => "Armour",
            CharacterInventoryConfig => "Heister",
            CosmeticInventoryConfig => "Looks",
            _ => null,
        };
}
