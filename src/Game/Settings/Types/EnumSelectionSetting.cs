using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One value of an enumeration, each of which is offered with a description.</summary>
public sealed class EnumSelectionSetting : Setting<int>
{
    private int? _count;

    /// <summary>Names the enumeration whose values are offered, by any one of them.</summary>
    public required Enum Enumerable { get; init; }
    public required LocalisationKey[] Descriptions { get; init; }

    public override int ValidateValue(int value) =>
        Math.Clamp(value, 0, (_count ??= Enum.GetValuesAsUnderlyingType(Enumerable.GetType()).Length) - 1);
}
