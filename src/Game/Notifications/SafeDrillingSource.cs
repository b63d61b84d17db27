/*
 * Proposes notifications from the state of the player's safes, sorting those that have a
 * DrillableComponent into drilling, finished and idle. Drilling safes give one notification each,
 * timed to the end of the drill; otherwise a single reminder is given, or none if there are no
 * such safes.
 */
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Tells of each safe as its drill ends; while none is drilled, that one could be drilled, or else opened.</summary>
public sealed class SafeDrillingSource(SafeCatalogue safes, PlayFabTimeFacade time) : IBackgroundNotificationSource
{
    /// <summary>
    /// These kinds need a constraint of the same name, or the manager passes them over.
    /// </summary>
    public const string DrillingFinished = "DrillingFinished";
    public const string ForgotDrilling = "ForgotDrilling";
    public const string ForgotToOpen = "ForgotToOpen";

    public Notification[] GetNotifications()
    {
        // Read once, so that all safes are judged by the same moment.
        var now = time.CurrentTime.Value;
        var drilling = new List<Notification>();
        InventoryInstance? finished = null;
        var hasIdle = false;
        foreach (var safe in safes.AllInstances)
        {
            if (!safe.TryGetComponent<DrillableComponent>(out var drill))
            {
                continue;
            }

            if (drill.IsDrilling(now))
            {
                // A drill ending at 14:00, seen at 12:30, gives a delay of 90 minutes.
                drilling.Add(
                    About(safe, DrillingFinished, "LOCAL_NOTIFICATION_SAFE_UNLOCKED", drill.DrillEndTime.Value - now)
                );
            }
            else if (drill.IsFinishedDrilling(now))
            {
                // Keeps the first finished safe, the one the reminder will name.
                finished ??= safe;
            }
            else
            {
                hasIdle = true;
            }
        }

        // One idle and two finished safes give only the reminder to drill, which names no safe and
        // leaves its delay to the constraint.
        return drilling.Count > 0 ? [.. drilling]
            : hasIdle ? [About(null, ForgotDrilling, "LOCAL_NOTIFICATION_SAFE_FORGOT_TO_DRILL")]
            : finished is not null ? [About(finished, ForgotToOpen, "LOCAL_NOTIFICATION_SAFE_FORGOT_TO_OPEN")]
            : [];
    }

    private static Notification About(
        InventoryInstance? safe,
        string classification,
        string texts,
        TimeSpan? delay = null
    ) =>
        new(classification)
        {
            TitleKey = $"{texts}_TITLE",
            TitleParamKey = safe?.Config.Id.Value,
            TextKey = $"{texts}_TEXT",
            TextParamKey = safe?.Config.Id.Value,
            Delay = delay,
        };
}
