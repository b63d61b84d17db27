namespace Engine.Net;

/// <summary>The ticks of the recent snapshots that a client has applied.</summary>
internal sealed class AppliedTicks
{
    private const int Length = 128;

    private readonly int[] _ticks = new int[Length];

    /// <summary>0 before the first.</summary>
    public int Newest { get; private set; }

    public void Add(int tick) => _ticks[tick & (Length - 1)] = Newest = tick;

    public bool Contains(int tick) => tick > 0 && _ticks[tick & (Length - 1)] == tick;

    /// <summary>The newest that is no later than <paramref name="tick"/> and within the window; else 0.</summary>
    public int NewestUpTo(int tick)
    {
        for (; tick >= Math.Max(1, Newest - StateHistory.Window); tick--)
        {
            if (Contains(tick))
            {
                return tick;
            }
        }

        return 0;
    }

    /// <summary>The two around a moment, which bridges those that were lost.</summary>
    public RenderSpan Around(double time)
    {
        if (time >= Newest)
        {
            return new RenderSpan(Newest, Newest, 0);
        }

        var oldest = Newest - StateHistory.Window;
        var from = Math.Max((int)Math.Floor(time), oldest);
        var to = from + 1;
        while (to < Newest && !Contains(to))
        {
            to++;
        }

        while (from >= oldest && !Contains(from))
        {
            from--;
        }

        return from < oldest
            ? new RenderSpan(to, to, 0)
            : new RenderSpan(from, to, (float)Math.Max(0, (time - from) / (to - from)));
    }
}
