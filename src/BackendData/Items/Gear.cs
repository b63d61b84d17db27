/*
 * Lists the firearms, armour and throwables that players upgrade, each as a configuration with its
 * id, category, rarity and first district. The static imports let the rows name rarities and
 * districts bare. One helper for each kind turns a row into its configuration and adds the
 * components that a new copy starts with, by way of Components.Of. ItemCatalogue then takes the
 * whole list and writes each entry into the catalogue.
 */
using static RadazUvodarIderezi.Shared.Inventory.District;
using static RadazUvodarIderezi.Shared.Inventory.InventoryRarity;

namespace BackendData;

/// <summary>
/// What is upgraded with copies and cash. Rarity is a job, not a rank; the district is where an item begins to drop.
/// Drop tables and counter prices follow from this list; a new item also needs a level in <see cref="Tracks"/>.
/// </summary>
public static class Gear
{
    /// <summary>
    /// Rarity and district are set apart from each other: Weaver is rare, yet drops from the first
    /// district on. Rarity also picks the ladder in Upgrades, where all steps together ask 40
    /// copies of a common item, 37 of a rare and 22 of an epic one. The id becomes the catalogue's
    /// ItemId, and Attachments picks the kits of Milliner, Usher, Clerk and Auctioneer by it: under
    /// another id they would get the kit of their category without any error.
    /// </summary>
    public static IReadOnlyList<InventoryConfig> All { get; } =
    [
        Firearm("Drover", FirearmCategory.Assault, Common, WestEnd),
        Firearm("Weaver", FirearmCategory.Assault, Rare, WestEnd),
        Firearm("Milliner", FirearmCategory.Assault, Rare, Downtown),
        Firearm("Chandler", FirearmCategory.Assault, Epic, Shaw),
        Firearm("Tinker", FirearmCategory.Smg, Common, WestEnd),
        Firearm("Hatter", FirearmCategory.Smg, Rare, FoggyBottom),
        Firearm("Usher", FirearmCategory.Smg, Epic, Georgetown),
        Firearm("Stoker", FirearmCategory.Shotgun, Common, WestEnd),
        Firearm("Brewer", FirearmCategory.Shotgun, Rare, Downtown),
        Firearm("Mason", FirearmCategory.Shotgun, Epic, PennQuarter),
        Firearm("Drayman", FirearmCategory.Lmg, Rare, Downtown),
        Firearm("Bellman", FirearmCategory.Lmg, Epic, FederalTriangle),
        Firearm("Verger", FirearmCategory.Sniper, Rare, FoggyBottom),
        Firearm("Lamplighter", FirearmCategory.Sniper, Epic, Georgetown),
        Firearm("Porter", FirearmCategory.Pistol, Common, WestEnd),
        Firearm("Clerk", FirearmCategory.Pistol, Common, WestEnd),
        Firearm("Auctioneer", FirearmCategory.Pistol, Rare, Shaw),
        Firearm("Piper", FirearmCategory.Pistol, Epic, PennQuarter),
        Armour("Suit", BodyArmourCategory.Light, Common, WestEnd),
        Armour("HarbourVest", BodyArmourCategory.Medium, Common, WestEnd),
        Armour("CourierVest", BodyArmourCategory.Light, Rare, Downtown),
        Armour("LatticeVest", BodyArmourCategory.Medium, Rare, FoggyBottom),
        Armour("FoundryPlate", BodyArmourCategory.Heavy, Rare, Shaw),
        Armour("VaultShell", BodyArmourCategory.Heavy, Epic, PennQuarter),
        Throwable("ShrapnelTin", AbilityCategory.LethalThrowable, Common, WestEnd),
        Throwable("FlashTin", AbilityCategory.TacticalThrowable, Common, WestEnd),
        Throwable("AmmoSatchel", AbilityCategory.SupportThrowable, Common, WestEnd),
        Throwable("CobbleKnife", AbilityCategory.LethalThrowable, Rare, Downtown),
        Throwable("ListeningPin", AbilityCategory.TacticalThrowable, Rare, FoggyBottom),
        Throwable("MedicSatchel", AbilityCategory.SupportThrowable, Rare, Shaw),
        Throwable("TripCharge", AbilityCategory.LethalThrowable, Epic, Georgetown),
        Throwable("PlateSatchel", AbilityCategory.SupportThrowable, Epic, FederalTriangle),
    ];

    /// <summary>
    /// Firearms alone start with attachment flags beside the upgrade component, as only they have a
    /// kit. The skin's id follows from the firearm's: Drover has Drover_Default.
    /// </summary>
    private static FirearmInventoryConfig Firearm(
        string id,
        FirearmCategory category,
        InventoryRarity rarity,
        District district
    ) =>
        new()
        {
            Id = id,
            Category = category,
            Rarity = rarity,
            MinimumDistrict = district,
            SkinIds = [$"{id}_Default"],
            DefaultComponents = Components.Of(
                UpgradableInventoryComponent.Default(),
                AttachmentFlagsComponent.Default()
            ),
        };

    /// <summary>
    /// The skin of armour ends in _Skin where that of a firearm or heister ends in _Default, so
    /// Suit has Suit_Skin. Code that works out a skin's id has to know the kind of item.
    /// </summary>
    private static BodyArmourInventoryConfig Armour(
        string id,
        BodyArmourCategory category,
        InventoryRarity rarity,
        District district
    ) =>
        new()
        {
            Id = id,
            Category = category,
            Rarity = rarity,
            MinimumDistrict = district,
            SkinIds = [$"{id}_Skin"],
            DefaultComponents = Components.Of(UpgradableInventoryComponent.Default()),
        };

    /// <summary>
    /// A throwable names no skins. It still starts with the upgrade component, because
    /// ItemCatalogue looks for the Upgradable tag among the default components when it decides
    /// whether copies stack in one instance.
    /// </summary>
    private static AbilityInventoryConfig Throwable(
        string id,
        AbilityCategory category,
        InventoryRarity rarity,
        District district
    ) =>
        new()
        {
            Id = id,
            Category = category,
            Rarity = rarity,
            MinimumDistrict = district,
            DefaultComponents = Components.Of(UpgradableInventoryComponent.Default()),
        };
}
