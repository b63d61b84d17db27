/*
 * Equips clothes, which unlike other gear can be taken off again. Taking off writes the
 * character's own look for that category into the slot. Whether clothes are locked depends on the
 * character in the equipped preset, so the button and the marks both replace the lock observable
 * of the base class. CosmeticEquipButtonEnabler hides the button where taking off would only write
 * the same id again.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Puts clothes on. Whoever takes them off wears his own again.</summary>
public sealed class CosmeticEquipButtonPresenter : EquipButtonPresenter
{
    protected override bool CanUnequip => true;

    protected override IObservable<bool> GetIsLockedObservable(InventoryInstance instance) =>
        instance.IsLockedForWearer(GlobalModel);

    protected override Task Unequip(LoadoutModel loadout, InventoryInstance instance)
    {
        // For a character with the id Abc, a worn suit gives way to Abc_Suit and a mask to
        // Abc_Mask, while a bag gives way to Default_Bag.
        loadout.SlotOf(instance).Value = loadout.OwnLookOf(instance);
        return Task.CompletedTask;
    }
}

public sealed class CosmeticEquipStatePresenter : SetActiveEquipStatePresenter
{
    /// <summary>
    /// Has to follow the same rule as the button, or the two would show different states for one
    /// item.
    /// </summary>
    protected override IObservable<bool> GetIsLockedObservable(InventoryInstance instance) =>
        instance.IsLockedForWearer(GlobalModel);
}

/// <summary>Hides the button while the heister wears his own, which cannot be taken off.</summary>
public sealed class CosmeticEquipButtonEnabler : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal SceneObject _equipButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    /// <summary>
    /// The own look is worked out anew each time the worn id changes. EquipCharacter must therefore
    /// write the character id before the clothes, or this would compare them with the look of the
    /// former character.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _globalModel
                .LoadoutPresetsModel.EquippedLoadoutModel.Select(loadout =>
                    loadout.SlotOf(model).Select(worn => worn == model.Config.Id && worn == loadout.OwnLookOf(model))
                )
                .Switch()
                .Subscribe(isOwn => _equipButton.IsActive = !isOwn),
        ];
}

internal static class WardrobeExtensions
{
    extension(LoadoutModel loadout)
    {
        // The cast requires a cosmetic item; other gear throws.
        public ShortId OwnLookOf(InventoryInstance clothes) =>
            GearSlots.OwnLook(
                loadout.CharacterLoadout.CharacterId.Value,
                ((CosmeticInventoryConfig)clothes.Config).CosmeticCategory
            );
    }

    /// <summary>
    /// The first Switch follows the character id of whichever preset is equipped, and the second
    /// drops the lock observable of the former character once the id changes. A null id is passed
    /// on as an empty string.
    /// </summary>
    extension(InventoryInstance clothes)
    {
        /// <summary>Nobody is without his own clothes.</summary>
        public IObservable<bool> IsLockedForWearer(GlobalModel globalModel) =>
            globalModel
                .LoadoutPresetsModel.EquippedLoadoutModel.Select(loadout => loadout.CharacterLoadout.CharacterId)
                .Switch()
                .Select(character => CosmeticUtils.GetIsLockedObservable(character.Value ?? "", clothes))
                .Switch();
    }
}
