/*
 * Views the value's own memory as a span of floats, so that one loop serves any number of axes.
 * Names go by position, so the fields of T must lie in memory in the order x, y, z, w.
 */
using System.Runtime.InteropServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Stores a value that consists of two to four floats as an object with the members x, y, z and w.</summary>
internal sealed class AxesJsonConverter<T> : JsonConverter<T>
    where T : unmanaged
{
    private static readonly string[] Names = ["x", "y", "z", "w"];

    public override void WriteJson(JsonWriter writer, T value, JsonSerializer serializer)
    {
        var axes = AxesOf(ref value);
        writer.WriteStartObject();
        for (var i = 0; i < axes.Length; i++)
        {
            writer.WritePropertyName(Names[i]);
            writer.WriteValue(axes[i]);
        }

        writer.WriteEndObject();
    }

    public override T ReadJson(
        JsonReader reader,
        Type objectType,
        T existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        var stored = JObject.Load(reader);
        var value = default(T);
        var axes = AxesOf(ref value);
        for (var i = 0; i < axes.Length; i++)
        {
            // A member that is absent or null reads as 0: {"x":1} gives (1, 0) for two floats.
            axes[i] = (float?)stored[Names[i]] ?? 0;
        }

        return value;
    }

    /// <summary>
    /// A view, not a copy: what is written to it lands in the caller's variable. 12 bytes give
    /// three axes.
    /// </summary>
    private static Span<float> AxesOf(ref T value) => MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
}
