namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where one target is, for one seer.</summary>
/// <param name="Angle">Degrees off the direction in which it looks.</param>
/// <param name="Distance2">Square metres.</param>
public readonly record struct DistanceInfo(
    Seer Seer,
    Perceived Perceived,
    float Angle,
    float Distance2,
    SensorType SensorType
)
{
    public override string ToString() => $"SensorType: {SensorType} Angle: {Angle}, Distance2: {Distance2}";
}

/// <summary>The nearest first.</summary>
public sealed class DistanceInfoComparer : IComparer<DistanceInfo>
{
    public static readonly DistanceInfoComparer Instance = new();

    // Kept, since sorting with a comparer would make one each time.
    private static readonly Comparison<DistanceInfo> Comparison = Instance.Compare;

    public static void Sort(List<DistanceInfo> infos) => infos.Sort(Comparison);

    public int Compare(DistanceInfo x, DistanceInfo y) =>
        x.Distance2 < y.Distance2 ? -1
        : x.Distance2 > y.Distance2 ? 1
        : 0;
}
