/*
 * Keeps the armour descriptions of the catalogue by armour id, next to the index by GUID that
 * ItemFactory holds. LoadArmors reads the resource, which enters each description by GUID, and
 * then AddArmorDescription files it by id. The dictionary belongs to the application's catalogue,
 * so the first access reads the whole catalogue.
 */
using Engine;

namespace Legacy.Items;

public static partial class ItemFactory
{
    public static class Armors
    {
        private const string Resource = "Inventory/Armors";

        public static Dictionary<ArmorDefs.ArmorID, ArmorItemDescription> ArmorItems => Current.ArmorItems;

        public static void LoadArmors(List<ArmorItemDescription> inList)
        {
            // The list must hold only what this call reads, or older entries would be filed again
            // and reported as duplicates.
            inList.Clear();
            LoadDescriptions(Resource, inList);
            inList.ForEach(AddArmorDescription);
        }

        public static void AddArmorDescription(ItemDescription? item)
        {
            var log = Application.Current.Log;
            switch (item)
            {
                case null:
                    log.Warning("Attemtpt to add null item!");
                    break;
                // This case has to precede the general one, or the first entry with an unreadable
                // id would be filed under Error.
                case ArmorItemDescription { m_ID: ArmorDefs.ArmorID.Error }:
                    log.Warning($"Ignoring: Armor id type error! {item.Guid}");
                    break;
                case ArmorItemDescription armor:
                    // The first armour of an id stays. A second one with another GUID is still
                    // found in AllItems.
                    if (!ArmorItems.TryAdd(armor.m_ID, armor))
                    {
                        log.Error($"Duplicated armor id {armor.m_ID}");
                    }

                    break;
                default:
                    log.Warning($"Attempt to add different item to armor {item.GetType().Name}");
                    break;
            }
        }

        public static void AddArmorPrototype(string inGuid, string? inCustomData) =>
            AddArmorDescription(LoadDescription<ArmorItemDescription>(inGuid, inCustomData));

        /// <summary>For an id that the catalogue lacks, with an error, armour that is worth nothing.</summary>
        public static ArmorItemDescription GetArmorDescription(ArmorDefs.ArmorID id)
        {
            if (ArmorItems.TryGetValue(id, out var armor))
            {
                return armor;
            }

            Application.Current.Log.Error($"Cannot find armor item description for armor id {id}");
            // It is not filed, so each call for a missing id gives a new object whose speed and
            // armour are 0.
            return new ArmorItemDescription(id);
        }

        public static Dictionary<ArmorDefs.ArmorID, ArmorItemDescription> GetArmorDescriptions() => ArmorItems;

        public static void ResetArmorData() => ArmorItems.Clear();
    }
}
