/*
 * Acts as the notification platform with timers inside the running game. Scheduling starts a
 * timer; when it fires, Show puts the notice on the window and remembers its id, by which the
 * manager later learns what was displayed. Cancelling stops the pending timers but forgets nothing
 * already shown.
 */
using System.Reactive.Disposables;
using Engine;
using Engine.Device;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Tells the player by the window that he has left: by its title, and by its flashing in the taskbar.</summary>
public sealed class WindowNotifications(LocalNotificationConfiguration configuration) : IPlatform, IDisposable
{
    private readonly AppWindow _window = Application.Current.Window;
    private readonly CompositeDisposable _scheduled = [];
    private readonly HashSet<int> _displayed = [];
    private NotificationCustomData? _lastDisplayed;
    private int _lastId;

    /// <summary>
    /// Clear disposes the timers yet leaves the collection usable; after Dispose, a timer added
    /// would be disposed at once.
    /// </summary>
    public void CancelAllScheduledNotifications() => _scheduled.Clear();

    public int ScheduleNotification(Notification notification, DateTime scheduledTime)
    {
        var id = ++_lastId;
        // Both sides in UTC, as subtraction ignores the kind of a DateTime.
        var delay = scheduledTime.ToUniversalTime() - Application.Current.Clock.UtcNow;
        _scheduled.Add(Streams.Timer(delay).Subscribe(_ => Show(id, notification, scheduledTime)));
        return id;
    }

    /// <summary>
    /// Reports the planned time, not the moment at which the timer fired.
    /// </summary>
    public IEnumerable<DisplayedNotification> GetDisplayedNotifications(IEnumerable<ScheduledNotification> scheduled) =>
        scheduled
            .Where(notification => _displayed.Contains(notification.Id))
            .Select(notification => new DisplayedNotification(notification.Classification, notification.ScheduledTime));

    /// <summary>
    /// The notice shown last counts as the one opened.
    /// </summary>
    public NotificationCustomData? GetLastOpenedNotification() => _lastDisplayed;

    public void Dispose() => _scheduled.Dispose();

    private void Show(int id, Notification notification, DateTime scheduledTime)
    {
        // A notification with no matching channel gets Default.
        var importance =
            configuration
                .AndroidNotificationChannels.FirstOrDefault(channel =>
                    channel.Id == notification.AndroidNotificationChannel
                )
                ?.GetImportance()
            ?? NotificationImportance.Default;
        // Leaves before the id is noted, so a silenced notification does not count as shown and
        // starts no cooldown.
        if (importance == NotificationImportance.None)
        {
            return;
        }

        // True for Default and High, false for Low.
        _window.ShowNotice($"{notification.Title} {notification.Text}".Trim(), importance > NotificationImportance.Low);
        _displayed.Add(id);
        _lastDisplayed = new(notification.Classification, scheduledTime);
    }
}
