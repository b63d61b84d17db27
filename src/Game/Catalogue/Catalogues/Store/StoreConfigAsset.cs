/*
 * Maps a store, its marketing texts and its items to JSON. StoreConfigAsset writes only members
 * marked with JsonProperty, whereas MarketingData and StoreItem write their public members unless
 * told not to. The names Store, Metadata and ItemId belong to the JSON, so a change to them
 * changes the format, while the C# names beside them are free.
 */
using Engine.Content;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Serialization;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>One store, whose JSON is the backend's form of it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class StoreConfigAsset : DataAsset, IHaveShortId
{
    [Serialized, JsonProperty]
    public MarketingData MarketingData = new();

    [Serialized, JsonProperty]
    public string CatalogVersion = PlayFabStoreConfig.PlayFabDefaultCatalog;

    [Serialized, JsonProperty]
    public Dictionary<string, string> CustomTags = [];

    [Serialized, JsonProperty("Store")]
    public List<StoreItem> StoreItems = [];

    public ShortId ShortId => Name;
}

[Serializable]
public sealed class MarketingData
{
    public string? DisplayName;
    public string? Description;

    [JsonProperty("Metadata")]
    public string? CustomData;
}

[Serializable]
public sealed class StoreItem : IHaveShortId
{
    [JsonProperty("ItemId")]
    public string? name;
    public int DisplayPosition;
    public Dictionary<string, uint> VirtualCurrencyPrices = [];
    public Dictionary<string, uint> RealCurrencyPrices = [];
    public string? CustomData;

    /// <summary>
    /// Derived from name, so it stays out of the JSON, where ItemId already carries the same value.
    /// </summary>
    [JsonIgnore]
    public ShortId ShortId => name;
}
