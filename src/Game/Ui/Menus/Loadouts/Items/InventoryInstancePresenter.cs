/*
 * Spreads one item over its tile: each step binds one aspect of it, under an explicit type, to the
 * components on the tile's scene object. Presenters for an id or a rarity can thus work without
 * knowing the whole item. The bindings are handed to the caller one by one, and disposing of them
 * releases the tile.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Lobby;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>An item as a whole: hands its components, configuration, rarity and id to the presenters below.</summary>
public class InventoryInstancePresenter : ComponentPresenter<InventoryInstance>
{
    [Serialized]
    internal NotificationPipPresenter? _notificationPipPresenter;

    /// <summary>
    /// Optional, so a tile also works in a scope that has no such service; it then shows no pip.
    /// </summary>
    [Inject(Optional = true)]
    private NotificationPipsFacade? _notificationPipsFacade;

    /// <summary>
    /// Holds the default value before the first bind, and is not cleared when the bindings are
    /// disposed.
    /// </summary>
    private ShortId _inventoryId;

    /// <summary>The short id of the item that the tile showed last.</summary>
    public ShortId GetInventoryShortId() => _inventoryId;

    public override IEnumerable<IDisposable> BindInternal(InventoryInstance model)
    {
        _inventoryId = model.Config.Id;
        yield return GetComponentsBinder<IHaveComponents>.BindComponents(SceneObject, model);
        yield return GetComponentsBinder<InventoryConfig>.BindComponents(SceneObject, model.Config);
        yield return GetComponentsBinder<InventoryRarity>.BindComponents(SceneObject, model.Config.Rarity);
        yield return GetComponentsBinder<ShortId>.BindComponents(SceneObject, model.Config.Id);
        if (_notificationPipPresenter.IsAlive() && _notificationPipsFacade is { } pips)
        {
            yield return _notificationPipPresenter.Bind(pips.GetNotificationPip(model));
        }
    }
}
