using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>How many fittings a firearm has; nothing if it has none.</summary>
public sealed class FittingCountPresenter : InventoryComponentPresenter<AttachmentFlagsComponent>
{
    [Serialized]
    internal LocaliseText _text = null!;

    protected override IEnumerable<IDisposable> BindComponent(AttachmentFlagsComponent component) =>
        [
            component.Value.Subscribe(fitted =>
            {
                var count = BitOperations.PopCount(fitted);
                _text.SceneObject.IsActive = count > 0;
                _text.SetLocaliser("GEAR_FITTED_COUNT".LocaliseFormat(count));
            }),
        ];
}
