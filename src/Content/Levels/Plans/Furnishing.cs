using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What is drawn for a solid of a plan, standing on the origin with its front to -z.</summary>
/// <param name="Surface">Of the solid's whole box; null if the piece brings solids of its own.</param>
internal sealed record Furnishing(Surface? Surface, Action<LevelBuilder, Fit> Draw);

/// <summary>The box that a piece has to fill, the style of its room, and its own source of variety.</summary>
internal sealed record Fit(float Width, float Height, float Depth, RoomStyle Style, SeededRandom Random)
{
    public Vector3 Min => new(-Width / 2, 0, -Depth / 2);
    public Vector3 Max => new(Width / 2, Height, Depth / 2);
}
