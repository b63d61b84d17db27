using Content.Geometry;
using Content.Materials;

namespace Content.Levels;

/// <summary>The piece for each kind of solid.</summary>
internal static class Furnishings
{
    private static readonly Furnishing Plain = new(
        Surface.Wood,
        (level, fit) => level.Use(Palette.Oak).Block(fit.Min, fit.Max, 0.02f)
    );

    public static Furnishing For(string kind) => Plain;
}
