namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One value of an enumeration, by its number. A stored number may lie outside it.</summary>
public sealed class EnumSetting : Setting<int>
{
    /// <summary>Any value of the enumeration whose values are offered.</summary>
    public required Enum Enumerable { get; init; }
}
