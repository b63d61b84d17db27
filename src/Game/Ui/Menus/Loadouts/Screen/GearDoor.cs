using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Makes its button lead to where the player puts on what he has just got, with that in view.</summary>
public sealed class GearDoor : Component
{
    [AutoGet]
    internal SmartButton _button = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private PlayFabInventoryFacade _inventory = null!;

    private InventoryConfig? _gear;

    /// <summary>Of several things, to the first of the rarest.</summary>
    public void LeadTo(IEnumerable<InventoryConfig> things)
    {
        _gear = things.Where(thing => GearDoors.ScreenOf(thing) is not null).MaxBy(thing => thing.Rarity);
        _button.Button.GameEvent = $"GoTo {(_gear is null ? "Loadout" : GearDoors.ScreenOf(_gear))}";
    }

    protected override void Start() => _button.OnClickAsObservable().Subscribe(_ => View()).AddTo(this);

    private void View()
    {
        if (_gear is not null && _inventory.FindOwned(_gear.Id.Value!) is { } item)
        {
            _globalModel.LoadoutPresetsModel.ViewedInventoryInstance.SetValueAndForceNotify(item);
        }
    }
}
