/*
 * Dresses a copy of the equipped appearance in the item, or in each item of a bundle, and binds
 * that copy to the heister. If nothing in it can be worn, the heister is hidden and the picture
 * shows instead.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows looks that are for sale on the player's own heister, and anything else by its picture.</summary>
public sealed class TryOnPresenter : ComponentPresenter<InventoryConfig>
{
    /// <summary>Presents a loadout.</summary>
    [Serialized]
    internal SceneObject _heister = null!;

    [Serialized]
    internal SceneObject _picture = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private InventoryConfigLookup _inventoryConfigLookup = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        // Read once at binding, so a later change of the equipped loadout is not followed here.
        var worn = _globalModel.LoadoutPresetsModel.EquippedLoadoutModel.Value.CopyAppearance();
        var isWorn = false;
        // A single item counts as a list of one. Ids without an instance, items that are not
        // cosmetic and categories without a place are skipped; one look that fits is enough to
        // show the heister.
        foreach (var id in (model as BundleInventoryConfig)?.BundledItems ?? [model.Id.Value!])
        {
            if (
                _inventoryConfigLookup.TryGetDummyInventoryInstance(id, out var item)
                && item.Config is CosmeticInventoryConfig look
                && worn.WornIn(look.CosmeticCategory) is { } place
            )
            {
                (place.Value, isWorn) = (look.Id, true);
            }
        }

        (_heister.IsActive, _picture.IsActive) = (isWorn, !isWorn);
        if (isWorn)
        {
            yield return GetComponentsBinder<LoadoutModel>.BindComponents(_heister, worn);
        }
    }
}
