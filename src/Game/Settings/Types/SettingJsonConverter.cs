using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Stores a setting as its bare value, validated both ways, and reads into the setting that is there.</summary>
public sealed class SettingJsonConverter<TSetting, TValue> : JsonConverter<TSetting>
    where TSetting : Setting<TValue>, new()
{
    public override void WriteJson(JsonWriter writer, TSetting? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value!.ValidateValue(value.Value.Value));

    public override TSetting ReadJson(
        JsonReader reader,
        Type objectType,
        TSetting? existingValue,
        bool hasExistingValue,
        JsonSerializer serializer
    )
    {
        var setting = existingValue ?? new TSetting();
        setting.Value.Value = setting.ValidateValue(serializer.Deserialize<TValue>(reader)!);
        return setting;
    }
}
