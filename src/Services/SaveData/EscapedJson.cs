using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Services.SaveData;

/// <summary>Records carry JSON either as it is or escaped in a text; it is stored as the text.</summary>
internal static class EscapedJson
{
    public static string? Join(object? data, string? escaped) =>
        escaped ?? (data is null ? null : WireJson.Write(data));

    /// <summary>A text that is no JSON comes back as a JSON string.</summary>
    public static JToken? Unescape(string text)
    {
        try
        {
            return WireJson.Read<JToken>(text);
        }
        catch (JsonException)
        {
            return text;
        }
    }
}
