using Engine.Mathematics;

namespace Legacy.Arcade;

/// <summary>A way through a wall or a floor, from one face to the other.</summary>
public sealed record ArcadeDoorway(string Name, Bounds Bounds);
