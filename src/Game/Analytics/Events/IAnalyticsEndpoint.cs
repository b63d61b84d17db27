namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Somewhere that events are written to. The body is only lent until the task ends.</summary>
public interface IAnalyticsEndpoint
{
    Task WriteLocalPlayerEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body);

    Task WriteTitleEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body);
}
