using System.Text;
using Engine;
using Engine.Files;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.Notifications;

/// <summary>When the player was last told of each kind, and what was planned as he last left; kept over restarts.</summary>
public sealed class NotificationHistory(ILogger logger)
{
    private const string ShownFile = "notification-history.json";
    private const string ScheduleFile = "notification-schedule.json";

    private readonly string? _folder = Application.Current.Device.DataFolder;
    private readonly List<ScheduledNotification> _scheduledNotifications = [];
    private Dictionary<string, DateTime> _notificationTimestamps = [];

    /// <summary>Gives the notifications that were planned when the player last left.</summary>
    public IReadOnlyList<ScheduledNotification> Load()
    {
        if (_folder is null)
        {
            return [];
        }

        try
        {
            _notificationTimestamps = Read<Dictionary<string, DateTime>>(ShownFile);
        }
        catch (Exception)
        {
            // There is none before the first notification, and without it the next one merely comes earlier.
            _notificationTimestamps = [];
        }

        if (!File.Exists(Path.Combine(_folder, ScheduleFile)))
        {
            logger.LogDebug("Local notifications history file does not exist.");
            return [];
        }

        try
        {
            return [.. Read<ScheduledNotification?[]>(ScheduleFile).OfType<ScheduledNotification>()];
        }
        catch (Exception exception)
        {
            logger.LogWarning(exception, "Could not load local notifications history");
            return [];
        }
    }

    public void Save()
    {
        try
        {
            Write(ShownFile, _notificationTimestamps);
            Write(ScheduleFile, _scheduledNotifications);
            _scheduledNotifications.Clear();
        }
        catch (Exception exception)
        {
            Application.Current.Log.Error($"Error Saving: {exception}");
        }
    }

    public void RecordShownNotification(string classification, DateTime time)
    {
        if (time > GetTimestamp(classification))
        {
            _notificationTimestamps[classification] = time;
        }
    }

    /// <summary>The minimum date if the player was never told of that kind.</summary>
    public DateTime GetTimestamp(string classification) => _notificationTimestamps.GetValueOrDefault(classification);

    public void OnNotificationScheduled(ScheduledNotification notification) =>
        _scheduledNotifications.Add(notification);

    private T Read<T>(string file) =>
        JsonConvert.DeserializeObject<T>(File.ReadAllText(Path.Combine(_folder!, file)))
        ?? throw new InvalidDataException($"{file} is empty.");

    private void Write(string file, object content)
    {
        if (_folder is not null)
        {
            AtomicFile.Write(Path.Combine(_folder, file), Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(content)));
        }
    }
}
