using System.Reactive.Linq;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Follows whether an item is worn in the equipped preset, and whether it may be.</summary>
public abstract class EquipStatePresenter : ComponentPresenter<InventoryInstance>
{
    public enum State
    {
        /// <summary>The player may not use it, even if it is worn.</summary>
        Locked,
        Equipped,
        Unequipped,
    }

    public State CurrentState { get; set; }

    [Inject]
    protected GlobalModel GlobalModel { get; private set; } = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            GetIsEquippedObservable(model)
                .CombineLatest(
                    GetIsLockedObservable(model),
                    (isEquipped, isLocked) =>
                        isLocked ? State.Locked
                        : isEquipped ? State.Equipped
                        : State.Unequipped
                )
                .Subscribe(state =>
                {
                    CurrentState = state;
                    SetState(state);
                }),
        ];

    protected abstract void SetState(State state);

    /// <summary>Whether the equipped preset, whichever that is, holds the item in its place.</summary>
    protected virtual IObservable<bool> GetIsEquippedObservable(InventoryInstance instance) =>
        GlobalModel
            .LoadoutPresetsModel.EquippedLoadoutModel.Select(loadout => loadout.SlotOf(instance))
            .Switch()
            .Select(id => id == instance.Config.Id);

    protected virtual IObservable<bool> GetIsLockedObservable(InventoryInstance instance) => instance.IsLocked;
}
