/*
 * Holds the graphics options; GraphicsSetter subscribes to the first four and applies them to the
 * engine.
 */
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>
/// Numbering runs on across the groups of SettingsModel: 23 settings come before these, so they
/// take 24 to 30, and a new one shifts those declared after it.
/// </summary>
public sealed class GraphicsSettingsModel
{
    public EnumSetting GraphicsSettingsV2 { get; } =
        new() { NameKey = "GRAPHICS_SETTING", Enumerable = GraphicsEnumSettings.GraphicSetting.Low };
    public EnumSetting FpsSettings { get; } =
        new() { NameKey = "FPS_LIMIT_SETTING", Enumerable = GraphicsEnumSettings.FpsSetting.FPS60 };

    /// <summary>
    /// Saves use this name, while SettingsModel reports changes under the property's own, so
    /// renaming the property alters only the latter.
    /// </summary>
    [JsonProperty("AntiAliasingSettingV2")]
    public EnumSetting AntiAliasingSetting { get; } =
        new() { NameKey = "ANTI_ALIASING_SETTING", Enumerable = GraphicsEnumSettings.AntiAliasingSetting.Off };

    /// <summary>Anisotropic filtering. The name is spelled as saves have it.</summary>
    public BoolSetting AnsiotropicSetting { get; } = new() { NameKey = "ANISOTROPIC_SETTING" };
    public BoolSetting RagdollSetting { get; } = new() { NameKey = "RAGDOLL_SETTING" };
    public BoolSetting ParticleSettings { get; } = new() { NameKey = "PARTICLE_SETTING" };
    public FloatSetting FieldOfView { get; } =
        new()
        {
            NameKey = "VERTICAL_FIELD_OF_VIEW",
            ValueFormatKey = "SETTING_DEGREES",
            MinValue = 40,
            MaxValue = 120,
        };
}
