using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.App;

public static class EngineJsonSerializerFactory
{
    /// <summary>The shared serializer, taught what only the game stores: settings, vectors and rotations.</summary>
    public static JsonSerializer ConstructJsonSerializer(Formatting formatting, NullValueHandling nullValueHandling) =>
        JsonSerializerFactory.ConstructJsonSerializer(
            formatting,
            nullValueHandling,
            [
                new SettingJsonConverter<FloatSetting, float>(),
                new SettingJsonConverter<BoolSetting, bool>(),
                new AxesJsonConverter<Vector2>(),
                new AxesJsonConverter<Vector3>(),
                new AxesJsonConverter<Vector4>(),
                new AxesJsonConverter<Quaternion>(),
            ]
        );
}
