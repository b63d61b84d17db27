using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

[JsonObject(MemberSerialization.OptIn)]
public sealed class AppReviewConfigTitleData : IRequireData
{
    [JsonProperty]
    public int MainMenuPromptLevel { get; set; }

    /// <summary>Between two prompts, on every platform but the other phone's.</summary>
    [JsonProperty]
    public float MinIntervalHoursAndroid { get; set; }

    [JsonProperty]
    public float MinIntervalHoursIOS { get; set; }

    public DataSource Source => DataSource.PlayFabTitleData;
}
