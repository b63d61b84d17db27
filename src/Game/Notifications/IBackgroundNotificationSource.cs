namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Proposes what to tell a player who is just leaving the window.</summary>
public interface IBackgroundNotificationSource
{
    Notification[] GetNotifications();
}
