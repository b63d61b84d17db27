namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One value of an enumeration, by its number. A stored number may lie outside it.</summary>
public sealed class EnumSetting : Setting<int>
{
    /// <summary>Names the enumeration whose values are offered, by any one of them.</summary>
    public required Enum Enumerable { get; init; }
}
