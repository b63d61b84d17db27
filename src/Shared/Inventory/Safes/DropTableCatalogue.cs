/*
 * Finds drop tables by id and tells whether an item belongs to a filler table. JSON fills the
 * array, then the callback builds from it the two indexes that the queries read; until then both
 * are empty.
 */
using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.Inventory;

[JsonObject(MemberSerialization.OptIn)]
public sealed class DropTableCatalogue : IRequireData
{
    [JsonProperty("DropTables")]
    private DropTable[]? _dropTables;

    private Dictionary<string, DropTable> _lookup = [];
    private HashSet<string> _fillers = [];

    public DataSource Source => DataSource.PlayFabTitleData;

    public bool TryGetDropTable(string id, [NotNullWhen(true)] out DropTable? table) =>
        _lookup.TryGetValue(id, out table);

    /// <summary>Whether a filler table lists this item.</summary>
    public bool IsFiller(string id) => _fillers.Contains(id);

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context)
    {
        // ToDictionary throws if two tables share an id.
        _lookup = (_dropTables ?? []).ToDictionary(table => table.Id);
        _fillers = [.. _lookup.Values.Where(table => table.IsFiller).SelectMany(table => table.ItemIds)];
    }
}
