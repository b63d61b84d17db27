namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A weighted choice of items. The three arrays have one element for each entry.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DropTable : IComparable<DropTable>
{
    [JsonProperty]
    public string Id { get; set; } = "";

    /// <summary>Where each entry's share of [0, 1) begins; the first is 0.</summary>
    [JsonProperty]
    public float[] CumulativeWeights
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public string[] ItemIds
    {
        get;
        set => field = value ?? [];
    } = [];

    [JsonProperty]
    public float[] DropRates
    {
        get;
        set => field = value ?? [];
    } = [];

    /// <summary>Its items take up the drops that a safe's other commands leave.</summary>
    [JsonProperty]
    public bool IsFiller { get; set; }

    [JsonProperty]
    public District District { get; set; }

    [JsonProperty]
    public InventoryRarity Rarity { get; set; }

    /// <summary>The entry in whose share a value of [0, 1) falls.</summary>
    public Drop Evaluate(double value)
    {
        if (CumulativeWeights.Length == 0)
        {
            throw new InvalidOperationException($"The drop table {Id} is empty.");
        }

        var (low, high) = (0, CumulativeWeights.Length - 1);
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            (low, high) = CumulativeWeights[middle] < value ? (middle, high) : (low, middle - 1);
        }

        return new(ItemIds[low], DropRates[low]);
    }

    public int CompareTo(DropTable? other) => string.CompareOrdinal(Id, other?.Id);

    public readonly record struct Drop(string Id, float DropRate);
}
