namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>What stands for an empty and for a full bar. Where less is better, the empty end is the higher one.</summary>
public readonly record struct StatScale(float Empty, float Full)
{
    /// <summary>Where a value lies between the two, from 0 to 1.</summary>
    public float ShareOf(float value) => Empty == Full ? 0 : Math.Clamp((value - Empty) / (Full - Empty), 0, 1);

    /// <summary>A row of what would tell players nothing by itself: they read how far up the scale it lies, of a hundred.</summary>
    public StatModel RowOfHundred(string nameKey, float compared, float @base) =>
        new StatScale(0, 100).Row(nameKey, 100 * ShareOf(compared), 100 * ShareOf(@base));

    /// <summary>A row of the value of three records.</summary>
    public StatModel Row(string nameKey, float compared, float @base, float potential = 0) =>
        new()
        {
            NameKey = nameKey,
            FormatKey = $"{nameKey}_FORMAT",
            CompareValue = compared,
            ComparePercentage = ShareOf(compared),
            BaseValue = @base,
            BasePercentage = ShareOf(@base),
            MaxPotentialValue = potential,
            MaxPotentialPercentage = potential == 0 ? 0 : ShareOf(potential),
        };
}
