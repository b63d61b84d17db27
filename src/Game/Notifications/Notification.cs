namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>Something to tell a player who is away: a source proposes it, the manager gives it its words and its time.</summary>
public sealed class Notification(string classification)
{
    public string Classification { get; } = classification;

    public string? TitleKey { get; set; }

    /// <summary>The text that stands in the title's place for one.</summary>
    public string? TitleParamKey { get; init; }

    public string? TextKey { get; set; }
    public string? TextParamKey { get; init; }

    /// <summary>From now on; null leaves it to the constraint.</summary>
    public TimeSpan? Delay { get; init; }

    public string Title { get; set; } = "";
    public string Text { get; set; } = "";
    public string? AndroidNotificationChannel { get; set; }
}

/// <summary>What the platform gives back of a notification that brought the player here.</summary>
public sealed record NotificationCustomData(string Classification, DateTime ScheduledTime);

/// <summary>A notification that the platform was given when the player left.</summary>
public sealed record ScheduledNotification(int Id, string Classification, DateTime ScheduledTime);

public readonly record struct DisplayedNotification(string Classification, DateTime Timestamp);
