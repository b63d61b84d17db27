namespace BackendData;

/// <summary>Records that only the game declares, and that say how it is run, not how it is played.</summary>
internal static class OperatingSettings
{
    /// <summary>The one region of services on one machine.</summary>
    private const string Region = "Local";

    public static object RegionMap =>
        new
        {
            Entries = new[]
            {
                new
                {
                    AzureRegion = Region,
                    RelayRegionCode = Region,
                    EnablePeerToPeer = true,
                },
            },
            DefaultRelayRegion = Region,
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

    /// <summary>A finished drill is worth telling; nobody is nagged to come back.</summary>
    public static object Notifications =>
        new
        {
            AndroidNotificationChannels = new[]
            {
                new
                {
                    Id = "Safes",
                    Name = "Safes",
                    Description = "A safe is drilled.",
                    Importance = "Default",
                },
            },
            NotificationConstraints = new[]
            {
                Constraint("DrillingFinished", true),
                Constraint("ForgotDrilling", false),
                Constraint("ForgotToOpen", false),
            },
        };

    private static object Constraint(string classification, bool allowed) =>
        new
        {
            Classification = classification,
            AndroidNotificationChannel = "Safes",
            Allowed = allowed,
            AllowCustomDelay = true,
        };
}
