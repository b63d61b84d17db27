namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>Writes a reactive property as its bare value, and reads into the one that the record already holds.</summary>
public sealed class ReactivePropertyJsonConverter<T> : JsonConverter<ReactiveProperty<T>>
{
    public override void WriteJson(JsonWriter writer, ReactiveProperty<T>? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value!.Value);

    public override ReactiveProperty<T> ReadJson(
        JsonReader reader,
        Type objectType,
        ReactiveProperty<T>? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        var property = existingValue ?? (ReactiveProperty<T>)Activator.CreateInstance(objectType)!;
        property.Value = reader.TokenType == JsonToken.Null ? default! : serializer.Deserialize<T>(reader)!;
        return property;
    }
}
