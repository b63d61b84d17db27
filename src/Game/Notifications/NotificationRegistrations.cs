/*
 * Registers what the notifications need: the token source for NotificationFacade, the window as
 * the platform, and the two sources from which LocalNotificationManager gathers its proposals, the
 * last three by their interfaces.
 */
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Notifications;

public static class NotificationRegistrations
{
    /// <summary>What calls a player back who has left the window.</summary>
    public static void RegisterNotifications(this ScopeBuilder builder)
    {
        builder.Register<NoPushTokenSource>().AsInterfaces();
        builder.Register<NotificationFacade>();
        builder.Register<LocalNotificationManager>();
        builder.Register<WindowNotifications>().AsInterfaces();
        builder.Register<SafeDrillingSource>().AsInterfaces();
        builder.Register<StaticConfigNotificationSource>().AsInterfaces();
    }
}
