using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>On or off, with a word for each.</summary>
public abstract class SwitchSetting : Setting<bool>
{
    public LocalisationKey EnabledKey { get; init; } = "SETTING_TRUE";
    public LocalisationKey DisabledKey { get; init; } = "SETTING_FALSE";
}

public sealed class BoolSetting : SwitchSetting;
