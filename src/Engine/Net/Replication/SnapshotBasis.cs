namespace Engine.Net;

/// <summary>
/// What a snapshot takes for known: the state at a tick that the client has acknowledged, and at that snapshot's own
/// baseline. Words are expected to go on as they went between the two, so that steady movement costs next to nothing.
/// </summary>
/// <param name="Tick">The snapshot's own.</param>
/// <param name="Baseline">0 for a snapshot that tells everything.</param>
/// <param name="Earlier">0 if there is none.</param>
internal readonly record struct SnapshotBasis(int Tick, int Baseline, int Earlier)
{
    private readonly float _stride = Earlier == 0 ? 0 : (Tick - Baseline) / (float)(Baseline - Earlier);

    public static SnapshotBasis Read(ref BitReader bits, int tick)
    {
        var oldest = Math.Max(1, tick - StateHistory.Window);
        var baseline = bits.ReadCount(tick - oldest) is > 0 and var age ? tick - age : 0;
        var earlier = baseline > 0 && bits.ReadCount(baseline - oldest) is > 0 and var gap ? baseline - gap : 0;
        return new SnapshotBasis(tick, baseline, earlier);
    }

    public void Write(ref BitWriter bits)
    {
        bits.WriteCount((uint)(Baseline == 0 ? 0 : Tick - Baseline));
        if (Baseline > 0)
        {
            bits.WriteCount((uint)(Earlier == 0 ? 0 : Baseline - Earlier));
        }
    }

    /// <summary>Works out the words that both sides expect; false if the object is younger than the baseline.</summary>
    public bool TryExpect(StateHistory history, Span<int> expected)
    {
        if (Baseline == 0 || history.At(Baseline) is not { IsEmpty: false } known)
        {
            return false;
        }

        var earlier = Earlier == 0 ? default : history.At(Earlier);
        WordDelta.Extrapolate(earlier.IsEmpty ? known : earlier, known, _stride, expected);
        return true;
    }
}
