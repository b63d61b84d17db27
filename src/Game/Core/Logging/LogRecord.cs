/*
 * Builds a record as two byte arrays that form valid JSON only when the end follows the start. The
 * start leaves the "attributes" object open after a comma, and the end adds its last members and
 * closes both objects. Time, count and hash stay in the end because they differ between duplicates
 * or are known only after the start is hashed.
 */
using System.Text;
using Engine.Scenes;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The JSON of one remote record, in two parts: what the head holds makes two records duplicates.</summary>
internal static class LogRecord
{
    private const string ServiceId = "vkts-client";

    public static byte[] StartLogContent(LogEntry entry, IEnumerable<KeyValuePair<string, string>> attributes)
    {
        var head = new StringBuilder(
            $"{{\"service\":\"{ServiceId}\",\"message\":{JsonConvert.ToString(entry.Message)},"
        );
        head.Append($"\"attributes\": {{\"log-level\":\"{entry.Level}\",");
        if (entry.Payload is { } payload)
        {
            head.Append($"\"payload\":{PayloadJson(payload)},");
        }

        // The values are JSON already and go in as they are; only the keys need quoting.
        foreach (var (key, json) in attributes)
        {
            head.Append($"{JsonConvert.ToString(key)}:{json},");
        }

        return Encoding.UTF8.GetBytes(head.ToString());
    }

    /// <summary>
    /// The hash can be negative, and the invariant culture keeps its minus sign valid JSON. The
    /// doubled braces at the close come out as two.
    /// </summary>
    public static byte[] EndLogContent(DateTimeOffset timestamp, int count, long hash) =>
        Encoding.UTF8.GetBytes(
            FormattableString.Invariant(
                $"\"timestamp\":{timestamp.ToUnixTimeMilliseconds()},\"count\":{count},\"hash\":{hash}}}}}"
            )
        );

    private static string PayloadJson(object payload)
    {
        try
        {
            // Engine objects and their exceptions are written as text, not member by member.
            return JsonConvert.SerializeObject(
                payload is EngineObject or EngineContextException ? payload.ToString() : payload
            );
        }
        catch (JsonException)
        {
            // A payload that refers to itself must not cost the message.
            return JsonConvert.ToString(payload.ToString());
        }
    }
}
