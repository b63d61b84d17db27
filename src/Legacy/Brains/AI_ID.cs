using Engine;

namespace Legacy.Brains;

/// <summary>Who an agent is. Numbers begin with 1 and are never used again.</summary>
public sealed class AI_ID(TeamAIDefs.Side inSide)
{
    public TeamAIDefs.Side Side { get; set; } = inSide;
    public int ID { get; set; } = ++Application.Current.Facility<Counter>().UNIQUE_ID;

    public override string ToString() => $"[{ID}|{Side}]";

    private sealed class Counter
    {
        public int UNIQUE_ID;
    }
}
