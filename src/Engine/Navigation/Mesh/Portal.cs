namespace Engine.Navigation;

/// <summary>A stretch of a tile's side through which another tile is reached, in eight bytes.</summary>
internal readonly struct Portal(int target, int from, int to, Side side, bool startsAtBorder, bool endsAtBorder)
{
    private readonly int _bits = target << 4 | (int)side << 2 | (startsAtBorder ? 2 : 0) | (endsAtBorder ? 1 : 0);

    /// <summary>The grid's line at which it starts, counted along its side.</summary>
    public ushort From { get; } = checked((ushort)from);
    public ushort To { get; } = checked((ushort)to);
    public int Target => _bits >> 4;
    public Side Side => (Side)(_bits >> 2 & 3);
    public bool StartsAtBorder => (_bits & 2) != 0;
    public bool EndsAtBorder => (_bits & 1) != 0;

    public Portal LeadingTo(int other) => new(other, From, To, Side, StartsAtBorder, EndsAtBorder);
}
