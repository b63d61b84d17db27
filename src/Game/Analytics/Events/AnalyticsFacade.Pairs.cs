using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Analytics;

// The optional time is when it happened by the device's clock, for callers that write an event later.
public sealed partial class AnalyticsFacade
{
    /// <summary>An event about the player who is signed in.</summary>
    public void WriteLocalPlayerEventAsync(string eventName, DateTime? localTimeUtc = null) =>
        WriteLocal(eventName, localTimeUtc);

    public void WriteLocalPlayerEventAsync(
        string eventName,
        string name0,
        object? value0,
        DateTime? localTimeUtc = null
    ) => WriteLocal(eventName, localTimeUtc, (name0, value0));

    public void WriteLocalPlayerEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        DateTime? localTimeUtc = null
    ) => WriteLocal(eventName, localTimeUtc, (name0, value0), (name1, value1));

    public void WriteLocalPlayerEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        string name2,
        object? value2,
        DateTime? localTimeUtc = null
    ) => WriteLocal(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2));

    public void WriteLocalPlayerEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        string name2,
        object? value2,
        string name3,
        object? value3,
        DateTime? localTimeUtc = null
    ) => WriteLocal(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2), (name3, value3));

    /// <summary>Written only if that player is the one who is signed in here.</summary>
    public void WritePlayerEventAsync(string playFabId, string eventName, DateTime? localTimeUtc = null) =>
        WriteFor(playFabId, eventName, localTimeUtc).Forget();

    public void WritePlayerEventAsync(
        string playFabId,
        string eventName,
        string name0,
        object? value0,
        DateTime? localTimeUtc = null
    ) => WriteFor(playFabId, eventName, localTimeUtc, (name0, value0)).Forget();

    public void WritePlayerEventAsync(
        string playFabId,
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        DateTime? localTimeUtc = null
    ) => WriteFor(playFabId, eventName, localTimeUtc, (name0, value0), (name1, value1)).Forget();

    /// <summary>An event about the game's world; written only while title events are switched on.</summary>
    public void WriteTitleEventAsync(string eventName, DateTime? localTimeUtc = null) =>
        WriteTitle(eventName, localTimeUtc);

    public void WriteTitleEventAsync(string eventName, string name0, object? value0, DateTime? localTimeUtc = null) =>
        WriteTitle(eventName, localTimeUtc, (name0, value0));

    public void WriteTitleEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        DateTime? localTimeUtc = null
    ) => WriteTitle(eventName, localTimeUtc, (name0, value0), (name1, value1));

    public void WriteTitleEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        string name2,
        object? value2,
        DateTime? localTimeUtc = null
    ) => WriteTitle(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2));

    public void WriteTitleEventAsync(
        string eventName,
        string name0,
        object? value0,
        string name1,
        object? value1,
        string name2,
        object? value2,
        string name3,
        object? value3,
        DateTime? localTimeUtc = null
    ) => WriteTitle(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2), (name3, value3));
}
