/*
 * Carries the token endpoint's JSON answer; deserialising throws if either property is missing or
 * null.
 */
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed class FeldquistTokenResponse
{
    [JsonProperty("access_token", Required = Required.Always)]
    public string AccessToken { get; set; } = "";

    [JsonProperty("user_id", Required = Required.Always)]
    public string UserId { get; set; } = "";
}
