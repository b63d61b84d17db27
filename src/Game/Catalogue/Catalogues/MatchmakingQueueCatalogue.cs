/*
 * Reads the matchmaking queues from title data and indexes them by name and by district.
 * Deserialisation fills the entry array, then OnDeserialized builds both indexes and the list for
 * screens from it. Until that has run, lookups find nothing and the lists are empty. The indexes
 * hold debug queues in every build; only ReactiveEntries leaves them out.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.Serialization;
using Engine;
using Engine.Reactive;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The queues in which matches are found, in the order in which they are shown.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MatchmakingQueueCatalogue : IRequireData
{
    private readonly ReactiveCollection<Entry> _reactiveEntries = [];
    private Dictionary<string, Entry> _lookup = [];
    private Dictionary<District, IReadOnlyList<Entry>> _districtMap = [];

    [JsonProperty("Entries")]
    private Entry[]? _entries;

    public DataSource Source => DataSource.PlayFabTitleData;
    public IReadOnlyList<Entry> Entries => _entries ?? [];

    /// <summary>Those that screens may show: queues for testing only in a development build.</summary>
    public IReadOnlyReactiveCollection<Entry> ReactiveEntries => _reactiveEntries;

    /// <summary>
    /// A null name is swapped because the dictionary would throw on a null key. On a miss the entry
    /// is a default struct, so check the result before using it.
    /// </summary>
    public bool TryGetMatchmakingQueue(string? name, out Entry entry) => _lookup.TryGetValue(name ?? "", out entry);

    /// <summary>
    /// False for a district without queues, so a list that is returned has at least one entry, in
    /// title data order.
    /// </summary>
    public bool TryGetMatchmakingQueues(District district, [NotNullWhen(true)] out IReadOnlyList<Entry>? entries) =>
        _districtMap.TryGetValue(district, out entries);

    /// <summary>
    /// Called by the JSON serializer once the entries are set. Two queues with the same name, or
    /// one without a name, make ToDictionary throw, and loading fails.
    /// </summary>
    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        _lookup = Entries.ToDictionary(entry => entry.MatchmakingQueueName);
        _districtMap = Entries
            .GroupBy(entry => entry.District)
            .ToDictionary(group => group.Key, IReadOnlyList<Entry> (group) => [.. group]);
        // The collection is refilled in place, so whoever is bound to it sees the new queues.
        _reactiveEntries.Clear();
        foreach (var entry in Entries.Where(entry => !entry.IsDebug || Application.Current.Device.IsDevelopmentBuild))
        {
            _reactiveEntries.Add(entry);
        }
    }

    /// <summary>
    /// Equality compares PossibleMatchConfigIds by array reference, so two entries read separately
    /// with the same ids differ unless neither has an array.
    /// </summary>
    public readonly record struct Entry
    {
        public NodeType NodeType { get; init; }
        public District District { get; init; }
        public string MatchmakingQueueName { get; init; }

        /// <summary>Where its node stands on the world map.</summary>
        public Vector3 Location { get; init; }
        public bool IsDebug { get; init; }
        public int MaxPlayers { get; init; }
        public ShortId[] PossibleMatchConfigIds
        {
            // A default entry, or one whose data leaves the ids out, has no array; readers get an
            // empty one and can loop without a null check.
            get => field ?? [];
            init;
        }

        /// <summary>Whether a party of one that finds nobody may play alone.</summary>
        public bool AllowSinglePlayerServer { get; init; }
        public int GiveUpAfterSeconds { get; init; }

        public override string ToString() =>
            $"District: {District}, MatchmakingQueueName: {MatchmakingQueueName}, MaxPlayers: {MaxPlayers}, "
            + $"PossibleMatchConfigIds: [{string.Join(',', PossibleMatchConfigIds)}]";
    }
}
