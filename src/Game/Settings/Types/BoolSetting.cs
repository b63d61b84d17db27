using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class BoolSetting : Setting<bool>
{
    public LocalisationKey EnabledKey { get; init; } = "SETTING_TRUE";
    public LocalisationKey DisabledKey { get; init; } = "SETTING_FALSE";
}
