/*
 * Proposes one notification for each constraint marked AlwaysSchedule, with that constraint's own
 * texts and delay.
 */
namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>The reminders that depend on nothing but time.</summary>
public sealed class StaticConfigNotificationSource(LocalNotificationConfiguration configuration)
    : IBackgroundNotificationSource
{
    /// <summary>
    /// Builds new objects at each call, because the manager writes the finished words into them.
    /// Kinds that are not allowed are dropped there, not here.
    /// </summary>
    public Notification[] GetNotifications() =>
        [
            .. configuration
                .NotificationConstraints.Where(constraint => constraint.AlwaysSchedule)
                .Select(constraint => new Notification(constraint.Classification)
                {
                    TitleKey = constraint.StaticTitleKey,
                    TextKey = constraint.StaticTextKey,
                    Delay = constraint.Delay,
                }),
        ];
}
