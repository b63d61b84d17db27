using System.Runtime.Serialization;

namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>The features that are switched on. One that was on stays on until the game starts anew.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class FeatureFacade : IRequireData
{
    private readonly HashSet<Feature> _enabled = [];

    [JsonProperty]
    public Feature[] Whitelist
    {
        get;
        set => field = value ?? [];
    } = [];

    public DataSource Source => DataSource.PlayFabTitleData;

    public bool IsEnabled(Feature feature) => _enabled.Contains(feature);

    [OnDeserialized]
    private void OnDeserialized(StreamingContext context) => _enabled.UnionWith(Whitelist);
}
