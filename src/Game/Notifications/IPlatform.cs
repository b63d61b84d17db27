namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Shows notifications at their time, by the device's own clock.</summary>
public interface IPlatform
{
    void CancelAllScheduledNotifications();

    /// <summary>The number by which it can be found among the displayed ones.</summary>
    int ScheduleNotification(Notification notification, DateTime scheduledTime);

    /// <summary>Those of the given ones that have been shown.</summary>
    IEnumerable<DisplayedNotification> GetDisplayedNotifications(IEnumerable<ScheduledNotification> scheduled);

    /// <summary>The one that last brought the player here.</summary>
    NotificationCustomData? GetLastOpenedNotification();
}
