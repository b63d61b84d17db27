using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>Which analytics events are written by only a share of all runs, or by none.</summary>
public sealed class AnalyticsConfigTitleData : IRequireData
{
    private readonly Dictionary<string, Entry> _lookup = [];

    public Entry?[]? Entries { get; set; }

    [JsonIgnore]
    public DataSource Source => DataSource.PlayFabTitleData;

    /// <summary>The answer depends on the session's id alone, so it holds for a whole run.</summary>
    public bool CanFireEvent(string eventId, IReadOnlyDictionary<string, string>? customTags)
    {
        if (!_lookup.TryGetValue(eventId, out var entry))
        {
            return true;
        }

        if (entry.WriteInterleave < 2)
        {
            return false;
        }

        return customTags?.GetValueOrDefault("session-id") is not { } session
            || Hash(session) % entry.WriteInterleave == 0;
    }

    /// <summary>The same on every machine and in every run, which a string's own hash is not.</summary>
    private static int Hash(string text)
    {
        Span<int> lanes = [5381, 5381];
        for (var i = 0; i < text.Length && text[i] != '\0'; i++)
        {
            lanes[i % 2] = unchecked(lanes[i % 2] * 33) ^ text[i];
        }

        return unchecked(lanes[0] + (lanes[1] * 0x5D588B65));
    }

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        _lookup.Clear();
        foreach (var entry in Entries ?? [])
        {
            if (entry is { EventName.Length: > 0 })
            {
                _lookup.TryAdd(entry.EventName, entry);
            }
        }
    }

    public sealed class Entry
    {
        public string? EventName { get; set; }

        /// <summary>One run in so many writes the event; below 2, none does.</summary>
        public int WriteInterleave { get; set; }
    }
}
