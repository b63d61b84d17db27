using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Analytics;

// Each event carries up to four named values. The time is when it happened by the device's clock, for callers that write
// it later.
public sealed partial class AnalyticsFacade
{
    /// <summary>An event about the player who is signed in.</summary>
    public void WriteLocalPlayerEventAsync(
        string eventName,
        string? name0 = null,
        object? value0 = null,
        string? name1 = null,
        object? value1 = null,
        string? name2 = null,
        object? value2 = null,
        string? name3 = null,
        object? value3 = null,
        DateTime? localTimeUtc = null
    ) => WriteLocal(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2), (name3, value3));

    /// <summary>Written only if that player is the one who is signed in here.</summary>
    public void WritePlayerEventAsync(
        string playFabId,
        string eventName,
        string? name0 = null,
        object? value0 = null,
        string? name1 = null,
        object? value1 = null,
        DateTime? localTimeUtc = null
    ) => WriteFor(playFabId, eventName, localTimeUtc, (name0, value0), (name1, value1)).Forget();

    /// <summary>An event about the game's world; written only while title events are switched on.</summary>
    public void WriteTitleEventAsync(
        string eventName,
        string? name0 = null,
        object? value0 = null,
        string? name1 = null,
        object? value1 = null,
        string? name2 = null,
        object? value2 = null,
        string? name3 = null,
        object? value3 = null,
        DateTime? localTimeUtc = null
    ) => WriteTitle(eventName, localTimeUtc, (name0, value0), (name1, value1), (name2, value2), (name3, value3));
}
