/*
 * Holds a float preference in an inclusive range, 0 to 1 unless the initialiser sets another.
 */
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class FloatSetting(float defaultValue) : Setting<float>(defaultValue)
{
    public static readonly LocalisationKey PercentageValueFormatKey = "SETTING_PERCENTAGE";

    public FloatSetting()
        : this(0) { }

    public LocalisationKey ValueFormatKey { get; init; } = PercentageValueFormatKey;
    public float MinValue { get; init; }
    public float MaxValue { get; init; } = 1;

    /// <summary>
    /// Math.Clamp lets NaN through, so NaN becomes MinValue first; under the default range 1.4
    /// becomes 1.
    /// </summary>
    public override float ValidateValue(float value) =>
        float.IsNaN(value) ? MinValue : Math.Clamp(value, MinValue, MaxValue);
}
