using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.SideJobs;

/// <summary>Every definition of a side job, in the order of its file.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SideJobConfigCatalogue : IRequireData
{
    [JsonProperty("Entries")]
    private SideJobConfig[]? _entries = [];

    private Dictionary<string, SideJobConfig> _lookup = [];

    public DataSource Source => DataSource.S3;

    public IReadOnlyList<SideJobConfig> Entries => _entries ?? [];

    public int NumEntries => Entries.Count;

    public bool TryGetSideJob(string? id, out SideJobConfig config) => _lookup.TryGetValue(id ?? "", out config);

    public bool TryGetSideJob(int index, out SideJobConfig config)
    {
        config = Entries.ElementAtOrDefault(index);
        return (uint)index < (uint)NumEntries;
    }

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context) => _lookup = Entries.ToDictionary(entry => entry.Id);
}
