/*
 * Holds the look sensitivities as ranged settings, all built by Between, which SettingsModel finds
 * by reflection.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class FloatControlSettingsModel
{
    public FloatSetting AimSensitivityNew { get; } = Between("AIM_SENSITIVITY", 0.1f, 2);
    public FloatSetting AimDownSightsSensitivity { get; } = Between("AIM_DOWN_SIGHTS_SENSITIVITY", 0.1f, 1);
    public FloatSetting GyroScopeVerticalSensitivity { get; } =
        Between("GYROSCOPE_VERTICAL_SENSITIVITY", 0.01f, 5, needsGyroscope: true);
    public FloatSetting GyroScopeHorizontalSensitivity { get; } =
        Between("GYROSCOPE_HORIZONTAL_SENSITIVITY", 0.01f, 5, needsGyroscope: true);

    /// <summary>
    /// Passes no starting value, so a new setting starts at FloatSetting's own. The least value is
    /// above zero in each call, 0.1 for aiming and 0.01 for the gyroscope.
    /// </summary>
    private static FloatSetting Between(string nameKey, float min, float max, bool needsGyroscope = false) =>
        new()
        {
            NameKey = nameKey,
            MinValue = min,
            MaxValue = max,
            NeedsGyroscope = needsGyroscope,
        };
}
