using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

// For each kind of gear the button that equips it, and the marks that show whether it is.

public sealed class FirearmEquipButtonPresenter : EquipButtonPresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.SlotFor((FirearmInventoryConfig)instance.Config).FirearmId);

    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.EquipFirearm(instance);
        return Task.CompletedTask;
    }
}

public sealed class FirearmEquipStatePresenter : SetActiveEquipStatePresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.SlotFor((FirearmInventoryConfig)instance.Config).FirearmId);
}

public sealed class BodyArmourEquipButtonPresenter : EquipButtonPresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.BodyArmourLoadout.BodyArmourId);

    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.EquipBodyArmour(instance);
        return Task.CompletedTask;
    }
}

public sealed class BodyArmourEquipStatePresenter : SetActiveEquipStatePresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.BodyArmourLoadout.BodyArmourId);
}

public sealed class SecondaryAbilityEquipButtonPresenter : EquipButtonPresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.SecondaryAbilityLoadout.AbilityId);

    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.SecondaryAbilityLoadout.AbilityId.Value = instance.Config.Id;
        return Task.CompletedTask;
    }
}

public sealed class AbilityEquipStatePresenter : SetActiveEquipStatePresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.SecondaryAbilityLoadout.AbilityId);
}

public sealed class CharacterEquipButtonPresenter : EquipButtonPresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.CharacterLoadout.CharacterId);

    protected override Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.EquipCharacter(instance);
        return Task.CompletedTask;
    }
}

public sealed class CharacterEquipStatePresenter : SetActiveEquipStatePresenter
{
    protected override IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        IsInSlot(instance, loadout => loadout.CharacterLoadout.CharacterId);
}
