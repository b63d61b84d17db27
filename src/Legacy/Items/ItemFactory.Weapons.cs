/*
 * Files weapons by weapon id and weapon upgrades by GUID, in dictionaries of the application's
 * catalogue. Loading goes in two steps: LoadDescriptions reads a resource and enters each
 * description into AllItems, then the Add method checks its type and files it here. The Prototype
 * methods do the same for a single description. CreateWeapon builds a new weapon from what is
 * filed.
 */
using Engine;

namespace Legacy.Items;

public static partial class ItemFactory
{
    public static class Weapons
    {
        private const string WeaponsResource = "Inventory/Weapons";
        private const string UpgradesResource = "Inventory/WeaponUpgrades";

        /// <summary>
        /// Going through Current means that even a plain read of this loads the catalogue if
        /// nothing has yet.
        /// </summary>
        public static Dictionary<WeaponDefs.WeaponID, WeaponItemDescription> WeaponItems => Current.WeaponItems;
        public static Dictionary<string, WeaponUpgradeDescription> WeaponUpgrades => Current.WeaponUpgrades;

        public static void LoadWeapons(List<WeaponItemDescription> inList)
        {
            inList.Clear();
            LoadDescriptions(WeaponsResource, inList);
            inList.ForEach(AddWeaponDescription);
        }

        public static void LoadUpgrades(List<WeaponUpgradeDescription> inList)
        {
            inList.Clear();
            LoadDescriptions(UpgradesResource, inList);
            inList.ForEach(AddWeaponUpgradeDescription);
        }

        public static void AddWeaponDescription(ItemDescription? item)
        {
            var log = Application.Current.Log;
            switch (item)
            {
                case null:
                    log.Warning("Attemtpt to add null item!");
                    break;
                // Tested before the general case, so that a weapon whose id could not be read does
                // not take up the Error key.
                case WeaponItemDescription { m_ID: WeaponDefs.WeaponID.Error }:
                    log.Warning($"Ignoring: Weapon id type error! {item.Guid}");
                    break;
                case WeaponItemDescription weapon:
                    // Two entries with different GUIDs but one weapon id are both in AllItems,
                    // while only the first is here.
                    if (!WeaponItems.TryAdd(weapon.m_ID, weapon))
                    {
                        log.Error($"Duplicated weapon id {weapon.m_ID}");
                    }

                    break;
                default:
                    log.Warning($"Attempt to add different item to weapons {item.GetType().Name}");
                    break;
            }
        }

        public static void AddWeaponUpgradeDescription(ItemDescription? item)
        {
            var log = Application.Current.Log;
            switch (item)
            {
                case null:
                    log.Warning("Attemtpt to add null item!");
                    break;
                case WeaponUpgradeDescription upgrade:
                    // A null key would make TryAdd throw, so it is tested first; it ends in the
                    // same error as a duplicate.
                    if (upgrade.Guid is null || !WeaponUpgrades.TryAdd(upgrade.Guid, upgrade))
                    {
                        log.Error($"Duplicated weapon upgarade id {upgrade.Guid}");
                    }

                    break;
                default:
                    log.Warning($"Attempt to add different item to weapo upgrades {item.GetType().Name}");
                    break;
            }
        }

        /// <summary>
        /// Registers by GUID first and then files by id. A GUID already taken is only logged, and
        /// filing by id is still tried.
        /// </summary>
        public static void AddWeaponPrototype(string inGuid, string? inCustomData) =>
            AddWeaponDescription(LoadDescription<WeaponItemDescription>(inGuid, inCustomData));

        public static void AddWeaponUpgradePrototype(string inGuid, string? inCustomData) =>
            AddWeaponUpgradeDescription(LoadDescription<WeaponUpgradeDescription>(inGuid, inCustomData));

        /// <summary>For an id that the catalogue lacks, a plain description that nobody keeps.</summary>
        public static WeaponItemDescription GetWeaponDescription(WeaponDefs.WeaponID id) =>
            WeaponItems.GetValueOrDefault(id) ?? new WeaponItemDescription(id);

        public static WeaponUpgradeDescription? GetWeaponUpgradeDescription(string inGuid)
        {
            if (!WeaponUpgrades.TryGetValue(inGuid, out var upgrade))
            {
                // After this error the result is null, unlike GetWeaponDescription, which makes up
                // a description.
                Application.Current.Log.Error($"Cannot find weapon upgrade description for weapon upgrade id {inGuid}");
            }

            return upgrade;
        }

        public static WeaponItem CreateWeapon(WeaponDefs.WeaponID id, int inLevel, string? inUpgrades, string? inSkinID)
        {
            // The level must fit a short, at most 32767. An id that is not filed still gives a
            // weapon, on a plain description.
            var weapon = new WeaponItem(GetWeaponDescription(id), (short)inLevel, "", inSkinID);
            weapon.SetUpgrades(inUpgrades);
            return weapon;
        }

        public static Dictionary<WeaponDefs.WeaponID, WeaponItemDescription> GetWeaponItemDescriptions() => WeaponItems;

        public static Dictionary<string, WeaponUpgradeDescription> GetWeaponUpgradeDescriptions() => WeaponUpgrades;

        public static void ResetWeaponData()
        {
            // AllItems is not touched, so a caller that means to load the weapons again must clear
            // it first, as LoadWeaponsFromTxtFile does, or known GUIDs are reported as duplicates.
            WeaponItems.Clear();
            WeaponUpgrades.Clear();
        }
    }
}
