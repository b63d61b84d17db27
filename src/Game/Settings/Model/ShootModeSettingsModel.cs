/*
 * Holds the firing and aiming options, which SettingsModel files under the group
 * "ShootModeSettings".
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>
/// The property names serve as keys in saves and in change reports, so renaming one loses its saved
/// value; NameKey can change without that.
/// </summary>
public sealed class ShootModeSettingsModel
{
    public FireModeSetting AutoFireModeEnabled { get; } = new() { NameKey = "AUTOFIRE_MODE", NeedsTouchScreen = true };
    public FireModeInternalBoolSetting LimitAutoFireDistanceEnabled { get; } =
        new() { NameKey = "LIMIT_AUTO_FIRE_DISTANCE" };
    public EnumSelectionSetting ShootMode { get; } =
        new()
        {
            NameKey = "SHOOT_MODE",
            Enumerable = ShootOptions.Hipfire,
            Descriptions = ["SHOOT_MODE_1", "SHOOT_MODE_2"],
        };
    public EnumSelectionSetting AimOptions { get; } =
        new()
        {
            NameKey = "AIM_OPTIONS",
            Enumerable = SightOptions.Tap,
            Descriptions = ["AIM_OPTION_1", "AIM_OPTION_2", "AIM_OPTION_3"],
        };
}
