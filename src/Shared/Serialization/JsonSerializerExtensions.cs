using System.Globalization;
using System.Reflection;
using System.Runtime.ExceptionServices;

namespace RadazUvodarIderezi.Shared.Serialization;

public static class JsonSerializerExtensions
{
    public static string SerializeToString(this JsonSerializer serializer, object? value)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture);
        serializer.Serialize(text, value);
        return text.ToString();
    }

    public static T DeserializeFromString<T>(this JsonSerializer serializer, string json) =>
        (T)serializer.DeserializeFromString(typeof(T), json);

    /// <summary>A new record of the type. A text that holds none, such as the empty one, is an error.</summary>
    public static object DeserializeFromString(this JsonSerializer serializer, Type type, string json) =>
        Unwrapped(() => serializer.Deserialize(new StringReader(json), type))
        ?? throw new JsonSerializationException($"Expected a {type.Name}, found no value.");

    /// <summary>Fills a record in place: what the text lacks is reset, reactive members keep their subscribers.</summary>
    public static void PopulateFromString(this JsonSerializer serializer, string json, object target) =>
        Unwrapped<object?>(() =>
        {
            serializer.Populate(new StringReader(json), target);
            return null;
        });

    /// <summary>What a record says of itself after reading is the error, not that it was called by reflection.</summary>
    private static T Unwrapped<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (TargetInvocationException wrapper) when (wrapper.InnerException is { } error)
        {
            ExceptionDispatchInfo.Throw(error);
            throw;
        }
    }
}
