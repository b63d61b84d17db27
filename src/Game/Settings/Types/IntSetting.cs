/*
 * Keeps an int preference within an inclusive range, 0 to 1 by default.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class IntSetting : Setting<int>
{
    public int MinValue { get; init; }
    public int MaxValue { get; init; } = 1;

    public override int ValidateValue(int value) => Math.Clamp(value, MinValue, MaxValue);
}
