using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>A colour, or a gradient between two places given as parts of the rectangle from its lower left.</summary>
public readonly record struct Brush(Color From, Color To, Vector2 Start, Vector2 End, bool IsRadial = false)
{
    public bool IsSolid => From == To;
    public bool IsClear => From.A <= 0 && To.A <= 0;

    public static implicit operator Brush(Color color) => new(color, color, default, default);

    public static Brush Vertical(Color top, Color bottom) => new(top, bottom, Anchor.Top, Anchor.Bottom);

    public static Brush Horizontal(Color left, Color right) => new(left, right, Anchor.Left, Anchor.Right);

    /// <summary>An ellipse from the middle; a radius of 0.5 touches the edges.</summary>
    public static Brush Radial(Color inner, Color outer, float radius = 0.5f) =>
        new(inner, outer, Anchor.Center, Anchor.Center + new Vector2(radius, 0), IsRadial: true);
}
