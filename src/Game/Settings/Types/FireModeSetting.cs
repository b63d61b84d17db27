using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>True for auto-fire, false for the advanced mode.</summary>
public sealed class FireModeSetting : Setting<bool>;

/// <summary>A switch that belongs to one of the fire modes.</summary>
public sealed class FireModeInternalBoolSetting : Setting<bool>
{
    public LocalisationKey EnabledKey { get; init; } = "SETTING_TRUE";
    public LocalisationKey DisabledKey { get; init; } = "SETTING_FALSE";
}
