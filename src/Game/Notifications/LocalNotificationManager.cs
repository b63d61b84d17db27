/*
 * Plans notifications when the window loses focus and cancels them when it regains it. On leaving,
 * the sources' proposals are matched with the constraint of their kind, given their words, moved
 * past the kind's cooldown, handed to the platform and noted in the history. On return, those that
 * were shown are recorded, which is what later cooldowns count from. Init must run first: it fills
 * the constraints, subscribes to focus changes and loads the history.
 */
using Engine;
using Engine.Device;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Plans, whenever the player leaves the window, what should call him back, and takes it back once he comes.</summary>
public sealed class LocalNotificationManager(
    LocalNotificationConfiguration configuration,
    IReadOnlyList<IBackgroundNotificationSource> sources,
    IPlatform platform,
    LocalisationFacade localisation,
    GlobalModel globalModel,
    AnalyticsFacade analytics,
    ILogger logger
) : IDisposable
{
    private readonly AppWindow _window = Application.Current.Window;
    private readonly NotificationHistory _history = new(logger);
    private readonly Dictionary<string, NotificationConstraint> _constraints = [];
    private NotificationCustomData? _previouslyOpened;

    public bool Initialized { get; private set; }

    /// <summary>
    /// Local time throughout: DateTime comparisons ignore the kind, so due times and recorded times
    /// must share one zone.
    /// </summary>
    private static DateTime Now => Application.Current.Clock.UtcNow.ToLocalTime();

    /// <summary>Begins, once the configuration has been loaded.</summary>
    public void Init()
    {
        // Further calls neither subscribe twice nor reread the constraints, but still do the work
        // of a return to the window.
        if (!Initialized)
        {
            Initialized = true;
            foreach (var constraint in configuration.NotificationConstraints)
            {
                // Of two constraints for one kind, the later wins.
                _constraints[constraint.Classification] = constraint;
            }

            _window.FocusChanged += OnFocusChanged;
        }

        OnForeground();
    }

    /// <summary>Who closes the game from the taskbar may have been told of something, and never came back for it.</summary>
    public void Dispose()
    {
        if (Initialized)
        {
            _window.FocusChanged -= OnFocusChanged;
            RecordShown();
        }
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            OnForeground();
        }
        else
        {
            OnBackground();
        }
    }

    private void OnForeground()
    {
        // Records compare by value, so the same kind and time is reported only once in a row.
        if (platform.GetLastOpenedNotification() is { } opened && opened != _previouslyOpened)
        {
            analytics.WriteLocalPlayerEventAsync("LocalNotificationOpened", "classification", opened.Classification);
            _previouslyOpened = opened;
        }

        platform.CancelAllScheduledNotifications();
        RecordShown();
    }

    /// <summary>On the disk at once, since the player may not leave the window again before he quits.</summary>
    private void RecordShown()
    {
        // Load also refreshes the timestamps that RecordShownNotification compares with and
        // OnBackground reads, so it has to come before both.
        var shown = platform.GetDisplayedNotifications(_history.Load()).ToList();
        foreach (var (classification, time) in shown)
        {
            logger.LogInformation("Recording shown notification: {0} : {1}", classification, time);
            _history.RecordShownNotification(classification, time);
        }

        if (shown.Count > 0)
        {
            // Save writes the pending schedule as well. That list was emptied by a successful save
            // on leaving, so what has just been recorded also goes from the schedule file.
            _history.Save();
        }
    }

    private void OnBackground()
    {
        if (!globalModel.SettingsModel.GeneralSettings.NotificationsEnabled.Value.Value)
        {
            return;
        }

        // The earliest time for the next of each kind: last shown at 12:00 with a cooldown of 3600
        // seconds gives 13:00. A kind never shown starts from the minimum date and so does not
        // hold anything back.
        var projected = _constraints.Values.ToDictionary(
            constraint => constraint.Classification,
            constraint => _history.GetTimestamp(constraint.Classification) + constraint.Cooldown
        );
        Trace("Projected Cooldowns: ", projected);
        foreach (var notification in sources.SelectMany(source => source.GetNotifications()))
        {
            // Schedule looks the kind up in the projection without a check, so unknown kinds have
            // to drop out here.
            if (!_constraints.TryGetValue(notification.Classification, out var constraint))
            {
                continue;
            }

            Trace("Scheduling Notification: ", notification);
            if (constraint.Allowed)
            {
                Complete(notification, constraint);
                Schedule(notification, constraint, projected);
            }
        }

        // Runs even if nothing was planned, so that an older schedule is replaced.
        _history.Save();
    }

    /// <summary>
    /// Keys first, since the words are made from them. A static key replaces only the key; the
    /// source's parameter is still put into the text.
    /// </summary>
    private void Complete(Notification notification, NotificationConstraint constraint)
    {
        notification.TitleKey = Prefer(constraint.StaticTitleKey, notification.TitleKey);
        notification.TextKey = Prefer(constraint.StaticTextKey, notification.TextKey);
        notification.Title = Write(notification.TitleKey, notification.TitleParamKey);
        notification.Text = Write(notification.TextKey, notification.TextParamKey);
        notification.AndroidNotificationChannel = constraint.AndroidNotificationChannel;
    }

    /// <summary>At its own time, or as soon after the last of its kind as another may come.</summary>
    private void Schedule(
        Notification notification,
        NotificationConstraint constraint,
        Dictionary<string, DateTime> projected
    )
    {
        // Say it is 12:00, the delay 10 minutes, the cooldown an hour and the last one shown at
        // 11:30. Due is 12:10 but the earliest is 12:30, so it comes at 12:30 and the projection
        // moves to 13:30, where a second of the kind would go.
        var delay = constraint.AllowCustomDelay ? notification.Delay ?? constraint.Delay : constraint.Delay;
        var due = Now + delay;
        var earliest = projected[notification.Classification];
        var time = due > earliest ? due : earliest;
        projected[notification.Classification] = time + constraint.Cooldown;
        Trace("Projected Cooldowns: ", projected);
        var id = platform.ScheduleNotification(notification, time);
        // The id is kept with the kind and time so that a later RecordShown can ask the platform
        // whether it was displayed.
        _history.OnNotificationScheduled(new(id, notification.Classification, time));
    }

    /// <summary>
    /// The parameter is itself a key, localised before it goes into the outer text. Without a key
    /// the result is empty.
    /// </summary>
    private string Write(string? key, string? parameter) =>
        string.IsNullOrEmpty(key)
            ? ""
            : localisation.Localise(
                key.LocaliseFormat(parameter is null ? "" : localisation.Localise(parameter.Localise()))
            );

    private static string? Prefer(string? fixedKey, string? key) => string.IsNullOrEmpty(fixedKey) ? key : fixedKey;

    private void Trace(string words, object content)
    {
        // Spares the serialisation when tracing is off.
        if (logger.IsEnabled(LogLevel.Trace))
        {
            logger.LogTrace("{0}{1}", words, JsonConvert.SerializeObject(content));
        }
    }
}
