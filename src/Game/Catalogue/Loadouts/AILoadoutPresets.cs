using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What the bots carry that stand in for players.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AILoadoutPresets : IRequireData
{
    /// <summary>So many after one another go out together.</summary>
    private const int CrewSize = 4;

    [JsonProperty]
    public LoadoutModel[] AIPresets
    {
        get => field ?? [];
        set;
    }

    public DataSource Source => DataSource.PlayFabTitleData;

    /// <summary>All presets, of which another crew comes first from evening to evening.</summary>
    public LoadoutModel[] ForEvening(int seed)
    {
        var crews = Math.Max(1, AIPresets.Length / CrewSize);
        var first = (int)((uint)seed % crews) * CrewSize;
        return [.. AIPresets[first..], .. AIPresets[..first]];
    }
}
