using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a new player's save data holds, and what completes anybody's where it has gaps.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DefaultPlayerData : IRequireData
{
    [JsonProperty]
    public LoadoutPresetsModel DefaultLoadoutPresetsModel { get; } = new();

    [JsonProperty]
    public SettingsModel DefaultSettingsModel { get; } = new();

    public DataSource Source => DataSource.PlayFabTitleData;
}
