namespace BackendData;

/// <summary>Records that only the game declares, and that say how it is run, not how it is played.</summary>
internal static class OperatingSettings
{
    public static object RegionMap =>
        new
        {
            Entries = new[]
            {
                new
                {
                    AzureRegion = TitleFiles.Region,
                    RelayRegionCode = TitleFiles.Region,
                    EnablePeerToPeer = true,
                },
            },
            DefaultRelayRegion = TitleFiles.Region,
        };

    /// <summary>No log leaves the player's machine.</summary>
    public static object Logging
    {
        get
        {
            var local = new
            {
                LocalMinimumLogLevel = "Information",
                RemoteMinimumLogLevel = "Error",
                RemoteErrorsOnlyChance = 0,
                RemoteDisableLogsChance = 1,
            };
            return new { ClientLoggerConfig = local, ServerLoggerConfig = local };
        }
    }

    public static object Analytics => new { Entries = Array.Empty<object>() };

    public static object AppReview =>
        new
        {
            MainMenuPromptLevel = 10,
            MinIntervalHoursAndroid = 24 * 90,
            MinIntervalHoursIOS = 24 * 90,
        };

    /// <summary>A finished drill flashes in the taskbar. What merely waits changes the title, and once a day at most.</summary>
    public static object Notifications
    {
        get
        {
            var (minute, day) = (60, 24 * 60 * 60);
            return new
            {
                AndroidNotificationChannels = new[]
                {
                    Channel("Safes", "A safe is drilled.", "Default"),
                    Channel("Reminders", "Something waits for the player.", "Low"),
                },
                NotificationConstraints = new[]
                {
                    Constraint("DrillingFinished", "Safes", minute, 0),
                    Constraint("ForgotDrilling", "Reminders", day, 10 * minute),
                    Constraint("ForgotToOpen", "Reminders", day, 10 * minute),
                    Constraint("LeftOpen", "Reminders", day, 90 * minute, "LOCAL_NOTIFICATION_LEFT_OPEN"),
                },
            };
        }
    }

    private static object Channel(string id, string description, string importance) =>
        new
        {
            Id = id,
            Name = id,
            Description = description,
            Importance = importance,
        };

    /// <param name="texts">Those of a reminder that depends on nothing else.</param>
    private static object Constraint(string kind, string channel, int cooldown, int delay, string? texts = null) =>
        new
        {
            Classification = kind,
            AndroidNotificationChannel = channel,
            Allowed = true,
            AllowCustomDelay = true,
            CooldownSeconds = cooldown,
            DelaySeconds = delay,
            StaticTitleKey = texts is null ? "" : $"{texts}_TITLE",
            StaticTextKey = texts is null ? "" : $"{texts}_TEXT",
            AlwaysSchedule = texts is not null,
        };
}
