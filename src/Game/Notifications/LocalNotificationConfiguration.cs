using System.ComponentModel;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>What a player who is away may be told of, and how often.</summary>
public sealed class LocalNotificationConfiguration : IRequireData
{
    public NotificationChannel[] AndroidNotificationChannels
    {
        get;
        set => field = value ?? [];
    } = [];

    public NotificationConstraint[] NotificationConstraints
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonIgnore]
    public DataSource Source => DataSource.PlayFabTitleData;
}

/// <summary>How loudly notifications of a kind call.</summary>
public sealed class NotificationChannel
{
    public string? Id { get; set; }
    public string? Name { get; set; }
    public string? Description { get; set; }

    /// <summary>The name of a <see cref="NotificationImportance"/>; anything else means the default one.</summary>
    public string? Importance { get; set; }

    public NotificationImportance GetImportance() =>
        Enum.TryParse<NotificationImportance>(Importance, ignoreCase: true, out var importance)
        && Enum.IsDefined(importance)
            ? importance
            : NotificationImportance.Default;
}

public enum NotificationImportance
{
    None = 0,
    Low = 2,
    Default = 3,
    High = 4,
}

/// <summary>The rules for one kind of notification. A kind without any is never shown.</summary>
public sealed class NotificationConstraint
{
    public string Classification { get; set; } = "";
    public string? AndroidNotificationChannel { get; set; }

    [DefaultValue(true)]
    public bool Allowed { get; set; } = true;

    /// <summary>Whether a source may say when it is due.</summary>
    [DefaultValue(true)]
    public bool AllowCustomDelay { get; set; } = true;

    /// <summary>The least time between two of the kind.</summary>
    public float CooldownSeconds { get; set; }

    /// <summary>How long the player has been away, where no source says it.</summary>
    public float DelaySeconds { get; set; }

    /// <summary>Takes the place of the source's own title.</summary>
    public string? StaticTitleKey { get; set; }

    public string? StaticTextKey { get; set; }

    /// <summary>Due each time that the player leaves, with the static texts.</summary>
    public bool AlwaysSchedule { get; set; }

    [JsonIgnore]
    public TimeSpan Cooldown => TimeSpan.FromSeconds(CooldownSeconds);

    [JsonIgnore]
    public TimeSpan Delay => TimeSpan.FromSeconds(DelaySeconds);
}
