/*
 * Translates a matchmaking region into the relay region under which its sessions are listed, from
 * a table in the title data. Deserialization fills the entries and the default, then builds the
 * lookup that GetRelayRegion reads, so it must come before the first query.
 */
using System.Runtime.Serialization;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Title data that says under which region the sessions of a matchmaking region are listed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PlayFabToRelayRegionMap(ILogger logger) : IRequireData
{
    [JsonProperty("Entries")]
    private Entry[]? _entries = [];

    [JsonProperty("DefaultRelayRegion")]
    private string? _defaultRelayRegion = "";

    private Dictionary<string, string> _lookup = [];

    public DataSource Source => DataSource.PlayFabTitleData;

    public IReadOnlyList<Entry> AllEntries => _entries ?? [];

    public string GetRelayRegion(string? azureRegion)
    {
        // Checked before the table, so an empty default throws even for a region that has an
        // entry.
        if (string.IsNullOrEmpty(_defaultRelayRegion))
        {
            throw new InvalidOperationException("PlayFabToRelayRegionMap has not been deserialized yet");
        }

        if (azureRegion is not null && _lookup.TryGetValue(azureRegion, out var code))
        {
            return code;
        }

        // A null or unlisted region is logged and gets the default, so the caller still has a
        // region to search.
        logger.LogError("Unknown AzureRegion: {0}", azureRegion);
        return _defaultRelayRegion;
    }

    /// <summary>
    /// ToDictionary throws on a repeated AzureRegion, so the regions in the data must be unique.
    /// </summary>
    [OnDeserialized]
    private void OnDeserialized(StreamingContext context) =>
        _lookup = AllEntries.ToDictionary(entry => entry.AzureRegion, entry => entry.RelayRegionCode);

    public readonly record struct Entry(string AzureRegion, string RelayRegionCode, bool EnablePeerToPeer);
}
