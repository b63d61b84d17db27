/*
 * Follows the lock of an item and switches the locked and owned objects and the tint of the
 * picture with it, so a tile on display changes as soon as its item is unlocked.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows what is not the player's yet as a silhouette.</summary>
public sealed class ItemLockPresenter : ComponentPresenter<InventoryInstance>
{
    internal static readonly Color Silhouette = new(0.05f, 0.07f, 0.1f, 0.9f);

    [Serialized]
    internal SceneObject? _lockedParent;

    [Serialized]
    internal SceneObject? _ownedParent;

    [Serialized]
    internal Graphic? _picture;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        yield return model.IsLocked.Subscribe(isLocked =>
        {
            _lockedParent?.IsActive = isLocked;
            _ownedParent?.IsActive = !isLocked;
            // Both cases set the colour, because an earlier state may have darkened the picture.
            _picture?.Color = isLocked ? Silhouette : Color.White;
        });
    }
}
