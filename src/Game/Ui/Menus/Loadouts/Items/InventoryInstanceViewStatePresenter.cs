/*
 * Follows the item in view and switches the highlight of the tile on or off.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Marks the tile whose item is in view.</summary>
public sealed class InventoryInstanceViewStatePresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal SceneObject _highlight = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _globalModel.LoadoutPresetsModel.ViewedInventoryInstance.Subscribe(viewed =>
            {
                // Only an item of the same configuration type moves the highlight. Viewing an
                // attachment therefore leaves the tile of the firearm marked, and so does a null,
                // which has no type to match.
                if (viewed?.Config.GetType() == model.Config.GetType())
                {
                    SetViewed(viewed == model);
                }
            }),
        ];

    public void SetViewed(bool isViewed) => _highlight.IsActive = isViewed;
}
