/*
 * Decides whether an event's metadata satisfies a set of comparisons. MeetsConstraints looks up
 * each required type and passes its value to Holds; all of them must hold.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

public enum MetaDataComparison
{
    LessThan = 0,
    LessThanOrEqual = 1,
    Equal = 2,
    GreaterThanOrEqual = 3,
    GreaterThan = 4,
}

/// <summary>What an event has to be like to count. The three arrays run in parallel.</summary>
public readonly record struct MetaDataConstraints(
    MetaDataType[] MetaDataTypes,
    MetaDataComparison[] MetaDataComparisons,
    int[] ComparisonValues
)
{
    /// <summary>
    /// The event's value stands on the left: GreaterThanOrEqual with a constant of 3 accepts 3 and
    /// rejects 2.
    /// </summary>
    public static bool Holds(int value, MetaDataComparison comparison, int constant) =>
        comparison switch
        {
            MetaDataComparison.LessThan => value < constant,
            MetaDataComparison.LessThanOrEqual => value <= constant,
            MetaDataComparison.Equal => value == constant,
            MetaDataComparison.GreaterThanOrEqual => value >= constant,
            MetaDataComparison.GreaterThan => value > constant,
            _ => throw new ArgumentOutOfRangeException(nameof(comparison), comparison, null),
        };

    /// <summary>A value that is missing fails every comparison.</summary>
    public bool MeetsConstraints(Dictionary<MetaDataType, int> metaData)
    {
        // One index picks the type, comparison and constant that belong together, so the arrays
        // must have equal lengths. With empty arrays the loop is skipped and every event passes.
        for (var index = 0; index < MetaDataTypes.Length; index++)
        {
            if (
                !metaData.TryGetValue(MetaDataTypes[index], out var value)
                || !Holds(value, MetaDataComparisons[index], ComparisonValues[index])
            )
            {
                return false;
            }
        }

        return true;
    }
}
