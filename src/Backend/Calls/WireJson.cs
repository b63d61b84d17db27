using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Backend;

/// <summary>JSON as it travels: no nulls, enums by name, times in UTC, and text that looks like a date left alone.</summary>
public static class WireJson
{
    private static readonly JsonSerializer Serializer = new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        DateTimeZoneHandling = DateTimeZoneHandling.Utc,
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        CheckAdditionalContent = true,
        MaxDepth = 64,
        ContractResolver = new ReflectionContractResolver(),
        Converters = { new StringEnumConverter() },
    };

    public static string Write(object? value)
    {
        using var text = new StringWriter(new StringBuilder(256));
        Serializer.Serialize(text, value);
        return text.ToString();
    }

    /// <exception cref="JsonException">The text is no <typeparamref name="T"/>.</exception>
    public static T? Read<T>(string json) => (T?)Read(json, typeof(T));

    /// <exception cref="JsonException">The text is not of this type.</exception>
    public static object? Read(string json, Type type)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        return Serializer.Deserialize(reader, type);
    }
}
