using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>All that may be placed in one level, and the bags from which a match draws its share.</summary>
public sealed class SetPieceConfigData
{
    private static JsonSerializerSettings Settings =>
        new()
        {
            NullValueHandling = NullValueHandling.Ignore,
            Converters =
            [
                new AxesJsonConverter<Vector3>(),
                new AxesJsonConverter<Quaternion>(),
                new AssetReferenceJsonConverter(),
                new OverrideCountsJsonConverter(),
            ],
        };

    /// <summary>The level that it was written for; only for the reader.</summary>
    public string? Scene { get; init; }

    /// <summary>Each stands at its <see cref="SetPieceConfig.Index"/>.</summary>
    public SetPieceConfig[] SetPieceConfigs { get; init; } = [];
    public SetPieceGrabBagConfig[] SetPieceGrabBagConfigs { get; init; } = [];
    public SetPieceSpawnParentConfig[] SpawnPointParentConfigs { get; init; } = [];

    /// <summary>Unknown keys are passed over, and missing ones take their defaults.</summary>
    public static SetPieceConfigData FromJson(string json) =>
        JsonConvert.DeserializeObject<SetPieceConfigData>(json, Settings)
        ?? throw new JsonSerializationException("Expected a level's set pieces, but the text is empty.");

    public string ToJson() => JsonConvert.SerializeObject(this, Settings);
}
