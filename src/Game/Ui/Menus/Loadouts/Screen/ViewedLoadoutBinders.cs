/*
 * Feeds previews with models made for them alone, so that looking at an item does not alter what
 * is equipped. The two loadout binders wait for a viewed item of their config type, copy the
 * appearance of the equipped preset and put the item into the copy. The firearm binder builds a
 * bare firearm model instead and keeps writing the current fittings into it.
 */
using System.Reactive.Linq;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Binds a preview to the equipped preset as it would be with the item in view. Nothing of the preset changes.</summary>
public abstract class ViewedLoadoutBinder<TConfig> : GetComponentsReactiveBinder<LoadoutModel>
    where TConfig : InventoryConfig
{
    [Inject]
    private GlobalModel _globalModel = null!;

    /// <summary>
    /// An item of another type is filtered out and does not clear the preview, so the last one that
    /// matched stays. The equipped preset is read when a viewed item is announced; equipping
    /// something else does not by itself make a new copy.
    /// </summary>
    protected override IReadOnlyReactiveProperty<LoadoutModel?> GetModel() =>
        _globalModel
            .LoadoutPresetsModel.ViewedInventoryInstance.Where(viewed => viewed?.Config is TConfig)
            .Select(viewed => TryOn(viewed!))
            .ToReadOnlyReactiveProperty<LoadoutModel?>()
            .AddTo(this);

    protected abstract void Put(InventoryInstance viewed, LoadoutModel on);

    private LoadoutModel TryOn(InventoryInstance viewed)
    {
        var copy = _globalModel.LoadoutPresetsModel.EquippedLoadoutModel.Value.CopyAppearance();
        Put(viewed, copy);
        return copy;
    }
}

public sealed class ViewedCharacterLoadoutBinder : ViewedLoadoutBinder<CharacterInventoryConfig>
{
    /// <summary>Whoever is equipped already wears what was chosen for him.</summary>
    protected override void Put(InventoryInstance viewed, LoadoutModel on)
    {
        if (on.CharacterLoadout.CharacterId.Value != viewed.Config.Id)
        {
            on.EquipCharacter(viewed);
        }
    }
}

public sealed class ViewedCosmeticLoadoutBinder : ViewedLoadoutBinder<CosmeticInventoryConfig>
{
    protected override void Put(InventoryInstance viewed, LoadoutModel on)
    {
        var config = (CosmeticInventoryConfig)viewed.Config;
        // If WornIn gives null for the category, nothing is put on and the preview shows the
        // equipped look as it is.
        on.WornIn(config.CosmeticCategory)?.Value = config.Id;
    }
}

/// <summary>Binds a preview to the firearm that was viewed last, with the fittings that it has at the moment.</summary>
public sealed class ViewedFirearmLoadoutBinder : GetComponentsReactiveBinder<FirearmLoadoutModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IReadOnlyReactiveProperty<FirearmLoadoutModel?> GetModel()
    {
        var presets = _globalModel.LoadoutPresetsModel;
        return presets
            .LastViewedFirearmInventoryInstance.Where(firearm => firearm is not null)
            .Select(firearm =>
            {
                // The first skin is taken, so the config needs at least one.
                var (slot, config) = (new FirearmLoadoutModel(), (FirearmInventoryConfig)firearm.Config);
                (slot.FirearmId.Value, slot.SkinId.Value) = (config.Id, config.SkinIds[0]);
                // One slot is made for each viewed firearm and handed on again whenever its
                // fittings change. Switch drops the stream of the firearm before, which would
                // otherwise go on writing flags to a slot that is no longer shown.
                return presets.LastViewedFirearmEquipFlags.Select(fitted =>
                {
                    slot.AttachmentEquipFlags.Value = fitted;
                    return slot;
                });
            })
            .Switch()
            .ToReadOnlyReactiveProperty<FirearmLoadoutModel?>()
            .AddTo(this);
    }
}
