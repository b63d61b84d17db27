/*
 * Turns the equip state of an item into a button. The inherited subscription stores CurrentState
 * and calls SetState for the text and look, and a click reads CurrentState to choose between
 * Equip, Unequip and nothing. Neither path sets the state itself: the write to the slot comes back
 * through the observable of the base class. Subclasses override Equip where more than the item id
 * must change.
 */
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Equips an item in the preset that is equipped at the click. The preset is saved by itself.</summary>
public abstract class EquipButtonPresenter : EquipStatePresenter
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    /// <summary>On where a click would change nothing.</summary>
    [AutoGet]
    internal ControlLook? _look;

    /// <summary>Dims what belongs to the button alone where a click would change nothing.</summary>
    [Serialized]
    internal BoolCanvasGroupOpacityPresenter? _opacityPresenter;

    /// <summary>
    /// Override this together with Unequip, whose base version does nothing.
    /// </summary>
    protected virtual bool CanUnequip => false;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        // As an iterator, this binds nothing until the caller enumerates it, and the click stays
        // bound until the caller disposes of what it got.
        yield return _asyncButton.BindClick(() => OnClicked(model));
        foreach (var subscription in base.BindInternal(model))
        {
            yield return subscription;
        }
    }

    protected override void SetState(State state)
    {
        // A worn item that cannot be taken off stays interactable, and OnClicked ignores the
        // click.
        _asyncButton.Button.Button.Interactable = state != State.Locked;
        _asyncButton.Button.SetText(GetLocStringForState(state));
        var isWorn = state == State.Equipped && !CanUnequip;
        _look.OrNull()?.IsOn = isWorn;
        _opacityPresenter.OrNull()?.Bind(!isWorn);
    }

    /// <summary>
    /// Writes the id alone, which suffices for gear without a skin, fittings or skills to set.
    /// SlotOf throws for an item that has no place in a preset.
    /// </summary>
    protected virtual Task Equip(LoadoutModel loadout, InventoryInstance instance)
    {
        loadout.SlotOf(instance).Value = instance.Config.Id;
        return Task.CompletedTask;
    }

    protected virtual Task Unequip(LoadoutModel loadout, InventoryInstance instance) => Task.CompletedTask;

    private LocalisationKey GetLocStringForState(State state) =>
        state switch
        {
            State.Locked => "GEAR_LOCKED_BUTTON",
            State.Equipped => CanUnequip ? "GEAR_UNEQUIP_BUTTON" : "GEAR_EQUIPPED_BUTTON",
            _ => "GEAR_EQUIP_BUTTON",
        };

    private Task OnClicked(InventoryInstance instance)
    {
        var loadout = GlobalModel.LoadoutPresetsModel.EquippedLoadoutModel.Value;
        if (CurrentState == State.Unequipped)
        {
            Application.UiSounds.Play(UiSound.Equip);
            return Equip(loadout, instance);
        }

        // Locked ends here too and does nothing, even if the item is worn.
        return CurrentState == State.Equipped && CanUnequip ? Unequip(loadout, instance) : Task.CompletedTask;
    }
}
