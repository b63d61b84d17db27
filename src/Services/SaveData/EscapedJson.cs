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

    /// <summary>
    /// The same for an answer, read only while that is written: on the database's thread, a few long texts would keep
    /// everybody waiting for seconds.
    /// </summary>
    public static object UnescapeLater(string text) => new Escaped(text);

    [JsonConverter(typeof(Unescaper))]
    private sealed record Escaped(string Text);

    private sealed class Unescaper : JsonConverter<Escaped>
    {
        public override bool CanRead => false;

        public override void WriteJson(JsonWriter writer, Escaped? value, JsonSerializer serializer)
        {
            if (IsJson(value!.Text))
            {
                using var reader = Read(value.Text);
                writer.WriteToken(reader);
            }
            else
            {
                writer.WriteValue(value.Text);
            }
        }

        public override Escaped ReadJson(
            JsonReader reader,
            Type objectType,
            Escaped? existingValue,
            bool hasExistingValue,
            JsonSerializer serializer
        ) => throw new NotSupportedException();

        private static JsonTextReader Read(string text) =>
            new(new StringReader(text)) { DateParseHandling = DateParseHandling.None };

        private static bool IsJson(string text)
        {
            try
            {
                using var reader = Read(text);
                var isAny = false;
                while (reader.Read())
                {
                    if (reader.TokenType == JsonToken.Comment)
                    {
                        return false;
                    }

                    isAny = true;
                }

                return isAny;
            }
            catch (JsonException)
            {
                return false;
            }
        }
    }
}
