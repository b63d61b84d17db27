using System.Globalization;
using System.Text.Json;

namespace Legacy.Online.Titles;

/// <summary>Reads members as title data has them: numbers also as texts, texts also as numbers.</summary>
internal static class TitleJson
{
    /// <summary>Null for what is no JSON.</summary>
    public static JsonElement? Parse(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return document.RootElement.Clone();
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static float? ReadFloat(this JsonElement owner, string name) =>
        owner.TryGetProperty(name, out var member)
        && float.TryParse(member.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : null;

    /// <summary>Rounded; a half goes to the even neighbour.</summary>
    public static int? ReadInt(this JsonElement owner, string name) =>
        owner.TryGetProperty(name, out var member)
        && double.TryParse(member.ToString(), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
        && Math.Round(value) is >= int.MinValue and <= int.MaxValue and var rounded
            ? (int)rounded
            : null;

    /// <summary>Null only if there is no such member.</summary>
    public static string? ReadText(this JsonElement owner, string name) =>
        owner.TryGetProperty(name, out var member) ? member.ToString() : null;
}
