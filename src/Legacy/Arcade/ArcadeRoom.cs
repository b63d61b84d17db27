using Engine.Mathematics;

namespace Legacy.Arcade;

/// <summary>A room from wall to wall and floor to ceiling.</summary>
public sealed record ArcadeRoom(string Name, Bounds Bounds)
{
    public bool IsOutside { get; init; }
}
