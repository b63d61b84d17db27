namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>An id is a bare string, or null when it has no text.</summary>
public sealed class ShortIdJsonConverter : JsonConverter<ShortId>
{
    public override void WriteJson(JsonWriter writer, ShortId value, JsonSerializer serializer) =>
        writer.WriteValue(value.Value);

    public override ShortId ReadJson(
        JsonReader reader,
        Type objectType,
        ShortId existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    ) =>
        reader.TokenType is JsonToken.String or JsonToken.Null
            ? new((string?)reader.Value)
            : throw new JsonSerializationException($"Expected an id at '{reader.Path}', found {reader.TokenType}.");
}
