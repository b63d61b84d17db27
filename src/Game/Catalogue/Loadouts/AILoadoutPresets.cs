using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What the bots carry that stand in for players.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AILoadoutPresets : IRequireData
{
    [JsonProperty]
    public LoadoutModel[] AIPresets
    {
        get => field ?? [];
        set;
    }

    public DataSource Source => DataSource.PlayFabTitleData;
}
