using System.Text.Json;

namespace Legacy.Data;

public static class JsonUtilities
{
    public static string JsonSerialize(object? inObj) => JsonSerializer.Serialize(inObj);

    /// <summary>A <see cref="JsonElement"/>, or null for a JSON null.</summary>
    public static object? JsonDeserialize(string inStr) => JsonSerializer.Deserialize<object>(inStr);
}
