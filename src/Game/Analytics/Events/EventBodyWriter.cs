/*
 * Decides for one payload at a time whether it enters an event's body as it is or as JSON text.
 * AddToBody asks ShouldConvertToJson first, then serializes into a text buffer that its calls
 * share, so two calls on one instance must not overlap. The nested converter cuts the walk short
 * at live objects by writing a name in their place.
 */
using System.Globalization;
using System.Text;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Purchases;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Puts values into an event's body: numbers, texts and flags as they are, all else as its JSON text.</summary>
internal sealed class EventBodyWriter(JsonSerializer shared, ILogger logger)
{
    private readonly JsonSerializer _serializer = JsonSerializerFactory.ConstructJsonSerializer(
        Formatting.None,
        NullValueHandling.Ignore,
        [.. shared.Converters, new LiveObjectConverter()]
    );
    private readonly StringWriter _text = new(new StringBuilder(), CultureInfo.InvariantCulture);

    /// <summary>A value that cannot be converted is logged and left out.</summary>
    public void AddToBody(Dictionary<string, object?> body, string payloadName, object? payload)
    {
        // Stands outside the try, so the exception for an engine object reaches the caller instead
        // of the log.
        if (!ShouldConvertToJson(payload))
        {
            body.Add(payloadName, payload);
            return;
        }

        try
        {
            // Cleared before use, not after, so that the half-written text of a payload that
            // failed cannot lead the next one.
            _text.GetStringBuilder().Clear();
            _serializer.Serialize(_text, payload);
            body.Add(payloadName, _text.ToString());
        }
        catch (Exception exception)
        {
            logger.LogError(exception, "Caught exception serializing payload: {0}", payloadName);
        }
    }

    /// <summary>
    /// Null, enums, chars and dates fall to the last arm: null becomes the text "null", and an enum
    /// does not match int even if int is its underlying type.
    /// </summary>
    private static bool ShouldConvertToJson(object? obj) =>
        obj switch
        {
            sbyte or byte or short or ushort or int or uint or long or ulong => false,
            float or double or decimal or string or bool => false,
            EngineObject => throw new InvalidOperationException(
                $"{obj} is an engine object and cannot be converted to JSON."
            ),
            _ => true,
        };

    /// <summary>A popup's input holds templates, callbacks, tasks and the player's things: they are named, since walking them never ends or blocks.</summary>
    private sealed class LiveObjectConverter : JsonConverter
    {
        private static readonly Type[] Kinds =
        [
            typeof(EngineObject),
            typeof(ILocaliser),
            typeof(Delegate),
            typeof(Task),
            typeof(StoreInventoryInstance),
            typeof(InventoryInstance),
            typeof(InventoryComponent),
        ];

        /// <summary>
        /// With false here, Json.NET does not call ReadJson, which can therefore throw.
        /// </summary>
        public override bool CanRead => false;

        /// <summary>
        /// Derived and implementing types match too: a Task with an int result passes as a Task,
        /// and WriteJson then writes its type name, Task`1.
        /// </summary>
        public override bool CanConvert(Type objectType) => Kinds.Any(objectType.IsAssignableTo);

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
            writer.WriteValue(value is IHaveAnalyticsId named ? named.Id : value?.GetType().Name);

        public override object ReadJson(
            JsonReader reader,
            Type objectType,
            object? existingValue,
            JsonSerializer serializer
        ) => throw new NotSupportedException();
    }
}
