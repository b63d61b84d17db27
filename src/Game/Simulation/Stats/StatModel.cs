using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One row of an item's stats: a base value beside the one that it is compared with.</summary>
public sealed class StatModel : IComparable<StatModel>
{
    /// <summary>The text key of the stat's name. Rows are matched and ordered by it.</summary>
    public LocalisationKey NameKey { get; set; }
    public LocalisationKey FormatKey { get; set; }
    public float CompareValue { get; set; }
    public float ComparePercentage { get; set; }

    /// <summary>The row is a line of text without a number.</summary>
    public bool descriptionOnly { get; set; }

    /// <summary>The value of the item that this one is compared with; -1 stands for infinite.</summary>
    public float BaseValue { get; set; }
    public float BasePercentage { get; set; }
    public float MaxPotentialValue { get; set; }
    public float MaxPotentialPercentage { get; set; }

    /// <summary>Makes a row in the number format that belongs to its name.</summary>
    public static StatModel Of(string nameKey, float compareValue, float comparePercentage = 1) =>
        new()
        {
            NameKey = nameKey,
            FormatKey = $"{nameKey}_FORMAT",
            CompareValue = compareValue,
            ComparePercentage = comparePercentage,
        };

    public int CompareTo(StatModel? other) => string.CompareOrdinal(NameKey.Value, other?.NameKey.Value);
}
