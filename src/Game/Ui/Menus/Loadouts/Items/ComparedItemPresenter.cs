/*
 * Shows the name of the item worn in the same place as the bound one, and hides the text when they
 * are the same. Select picks the slot from the equipped preset and Switch drops the slot of the
 * former preset, so the text follows a change of preset as well as a change of item.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Names what the numbers of an item are compared with. The one that is worn is compared with nothing.</summary>
public sealed class ComparedItemPresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal LocaliseText _text = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model) =>
        [
            _globalModel
                .LoadoutPresetsModel.EquippedLoadoutModel.Select(loadout => loadout.SlotOf(model))
                .Switch()
                .Subscribe(worn =>
                {
                    _text.SceneObject.IsActive = worn != model.Config.Id;
                    // The id of the worn item serves as its text key and is put into the format
                    // text.
                    _text.SetLocaliser("GEAR_AGAINST_WORN".LocaliseFormat(new LocalisationKey(worn.Value)));
                }),
        ];
}
