using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Binds the badges below it to the sum of a place in the menus, such as "Inventory".</summary>
public sealed class StaticNotificationPipBinder : GetComponentsBinder<NotificationPip>
{
    [Serialized]
    internal string _path = "";

    [Inject]
    private NotificationPipsFacade _notificationPipsFacade = null!;

    protected override NotificationPip GetModel() => _notificationPipsFacade.GetNotificationPip(_path);
}
