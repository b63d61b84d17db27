namespace RadazUvodarIderezi.Scripts.Ai;

public static class PositionUtils
{
    /// <summary>A score at or below it strikes a place out.</summary>
    public const float InvalidValue = -1.0e30f;

    public static bool IsValueValid(float value) => value > InvalidValue;

    /// <summary>The tags of ground with a clear view over it: what lies under a shut door has another.</summary>
    public const int OpenGround = 1 << 0;

    /// <summary>Also for what is not a number.</summary>
    public static bool IsValueInvalid(float value) => !IsValueValid(value);
}
