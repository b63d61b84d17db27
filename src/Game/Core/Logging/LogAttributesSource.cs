using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The attributes of every remote record. The main thread changes them while the sink's thread reads.</summary>
public sealed class LogAttributesSource
{
    private static readonly JsonSerializerSettings Settings = new() { Converters = [new StringEnumConverter()] };

    private readonly string _operatingSystem = Application.Current.Device.OperatingSystem;
    private readonly OrderedDictionary<string, string> _serialized = new(3);
    private readonly Lock _lock = new();

    public void UpsertPayload(string key, object? value)
    {
        var json = JsonConvert.SerializeObject(value, Settings);
        lock (_lock)
        {
            _serialized[key] = json;
        }
    }

    public void RemovePayload(string key)
    {
        lock (_lock)
        {
            _serialized.Remove(key);
        }
    }

    /// <summary>Drops all attributes but "os".</summary>
    public void ClearPayloads()
    {
        lock (_lock)
        {
            _serialized.Clear();
            UpsertPayload("os", _operatingSystem);
        }
    }

    /// <summary>The present attributes: each key with its value as JSON.</summary>
    public KeyValuePair<string, string>[] GetSerializedLogAttributes()
    {
        lock (_lock)
        {
            return [.. _serialized];
        }
    }
}
