/*
 * Ties the shared equip button and state marks to each kind of gear. The buttons for firearms,
 * body armour and characters replace Equip, because skins, fittings, skills or clothes must change
 * along with the id, and GearSlots does those writes. The secondary ability button keeps the
 * inherited Equip, which sets only the id.
 */
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

// For each kind of gear the button that equips it, and the marks that show whether it is.

public sealed class FirearmEquipButtonPresenter : EquipButtonPresenter
{
    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        // EquipFirearm casts the configuration, so a button bound to other gear would throw at the
        // click.
        loadout.EquipFirearm(instance);
        return Task.CompletedTask;
    }
}

public sealed class FirearmEquipStatePresenter : SetActiveEquipStatePresenter;

public sealed class BodyArmourEquipButtonPresenter : EquipButtonPresenter
{
    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.EquipBodyArmour(instance);
        return Task.CompletedTask;
    }
}

public sealed class BodyArmourEquipStatePresenter : SetActiveEquipStatePresenter;

public sealed class SecondaryAbilityEquipButtonPresenter : EquipButtonPresenter;

public sealed class AbilityEquipStatePresenter : SetActiveEquipStatePresenter;

public sealed class CharacterEquipButtonPresenter : EquipButtonPresenter
{
    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        // This also puts the character's own mask, suit and gloves into the preset, but leaves the
        // bag as it is.
        loadout.EquipCharacter(instance);
        return Task.CompletedTask;
    }
}

public sealed class CharacterEquipStatePresenter : SetActiveEquipStatePresenter;
