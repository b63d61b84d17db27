/*
 * Corrects a loadout in place against a player's list of items. The character, the firearms, the
 * vest and the throwable give way to the starter's when their id is not in that list. Levels are
 * looked up only after that, for the item then in the slot, and a firearm's level in turn limits
 * its attachments.
 */
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Holds a stored loadout to what its player owns, since what he wrote there is only a wish.</summary>
internal sealed class OwnedGear(InventoryInstanceFactory instances, List<ItemInstance> inventory)
{
    /// <summary>Gear that is not the player's gives way to the starter's, and levels and attachments are those he has reached.</summary>
    public void Settle(LoadoutModel loadout, LoadoutModel starter)
    {
        // The copy brings the starter's skin and skills along, as the old ones were chosen for
        // another character.
        if (!Owns(loadout.CharacterLoadout.CharacterId.Value))
        {
            loadout.CharacterLoadout.Copy(starter.CharacterLoadout);
        }

        Settle(loadout.PrimaryFirearmLoadout, starter.PrimaryFirearmLoadout);
        Settle(loadout.SecondaryFirearmLoadout, starter.SecondaryFirearmLoadout);

        var (armour, ability) = (loadout.BodyArmourLoadout, loadout.SecondaryAbilityLoadout);
        if (!Owns(armour.BodyArmourId.Value))
        {
            armour.Copy(starter.BodyArmourLoadout);
        }

        if (!Owns(ability.AbilityId.Value))
        {
            ability.Copy(starter.SecondaryAbilityLoadout);
        }

        armour.Level.Value = LevelOf(armour.BodyArmourId.Value);
        ability.Level.Value = LevelOf(ability.AbilityId.Value);
    }

    private void Settle(FirearmLoadoutModel firearm, FirearmLoadoutModel starter)
    {
        if (!Owns(firearm.FirearmId.Value))
        {
            firearm.Copy(starter);
        }

        var level = LevelOf(firearm.FirearmId.Value);
        var fitted = firearm.AttachmentEquipFlags.Value;
        // Level n leaves parts 0 to n: at level 0 only part 0 may stay, at level 2 parts 3 and up
        // come off. Attachments copied from the starter are trimmed in the same way.
        for (var part = level + 1; part < AttachmentEquipFlags.MaxAttachments; part++)
        {
            fitted[part] = false;
        }

        (firearm.Level.Value, firearm.AttachmentEquipFlags.Value) = (level, fitted);
    }

    private bool Owns(ShortId itemId) => inventory.Exists(item => item.ItemId == itemId.Value);

    /// <summary>
    /// The first item with the id counts. Without an instance, or without an upgradable component,
    /// the level is 0.
    /// </summary>
    private int LevelOf(ShortId itemId) =>
        instances.TryGetInventoryInstance(inventory.Find(item => item.ItemId == itemId.Value), out var instance)
        && instance.TryGetComponent<UpgradableInventoryComponent>(out var upgradable)
            ? upgradable.Level.Value
            : 0;
}
