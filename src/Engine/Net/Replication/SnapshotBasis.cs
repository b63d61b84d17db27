namespace Engine.Net;

/// <summary>
/// What a snapshot takes for known: the state at the last tick that the client has acknowledged, and at two shortly
/// before. Words are expected to go on as they went, so that smooth movement costs next to nothing.
/// </summary>
/// <param name="Tick">The snapshot's own.</param>
/// <param name="Baseline">0 for a snapshot that tells everything.</param>
/// <param name="Earlier">0 if there is none.</param>
/// <param name="Earliest">0 if there is none.</param>
internal readonly record struct SnapshotBasis(int Tick, int Baseline, int Earlier, int Earliest)
{
    private readonly Extrapolation _extrapolation =
        Earliest == 0 ? default : new(Earlier - Earliest, Baseline - Earlier, Tick - Baseline);

    public static SnapshotBasis Read(ref BitReader bits, int tick)
    {
        var oldest = Math.Max(1, tick - StateHistory.Window);
        var baseline = ReadBefore(ref bits, tick, oldest);
        var earlier = ReadBefore(ref bits, baseline, oldest);
        return new SnapshotBasis(tick, baseline, earlier, ReadBefore(ref bits, earlier, oldest));
    }

    public void Write(ref BitWriter bits)
    {
        WriteBefore(ref bits, Tick, Baseline);
        WriteBefore(ref bits, Baseline, Earlier);
        WriteBefore(ref bits, Earlier, Earliest);
    }

    /// <summary>What both sides know of an object; false if it is younger than the baseline.</summary>
    public bool TryGetTrend(StateHistory history, out Trend trend)
    {
        var known = Baseline == 0 ? default : history.At(Baseline);
        var earlier = VersionAt(history, Earlier, known);
        trend = new Trend(VersionAt(history, Earliest, earlier), earlier, known, _extrapolation)
        {
            ChangeOfPart = history.ChangeOfPart,
            RestSince = Earlier > 0 ? Earlier : Baseline,
        };
        return !known.IsEmpty;
    }

    private static ReadOnlySpan<int> VersionAt(StateHistory history, int tick, ReadOnlySpan<int> otherwise) =>
        tick > 0 && history.At(tick) is { IsEmpty: false } words ? words : otherwise;

    private static int ReadBefore(ref BitReader bits, int later, int oldest) =>
        later > 0 && bits.ReadCount(later - oldest) is > 0 and var gap ? later - gap : 0;

    private static void WriteBefore(ref BitWriter bits, int later, int tick)
    {
        if (later > 0)
        {
            bits.WriteCount((uint)(tick == 0 ? 0 : later - tick));
        }
    }
}
