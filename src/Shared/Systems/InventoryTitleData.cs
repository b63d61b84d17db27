namespace RadazUvodarIderezi.Shared.Systems;

[JsonObject(MemberSerialization.OptIn)]
public sealed class InventoryTitleData : IRequireData
{
    /// <summary>The ids of the items that every player must own.</summary>
    [JsonProperty]
    public string[] RequiredInventoryItems
    {
        get;
        set => field = value ?? [];
    } = [];

    public DataSource Source => DataSource.PlayFabTitleData;
}
