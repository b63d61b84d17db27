/*
 * Holds four edge distances and tells what they take from a rectangle, at the start of an axis or
 * along all of it; negative distances enlarge the rectangle.
 */
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>Distances inwards from the four edges of a rectangle.</summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public Insets(float horizontal, float vertical)
        : this(horizontal, vertical, horizontal, vertical) { }

    public static implicit operator Insets(float all) => new(all, all);

    /// <summary>Left or top.</summary>
    public float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Along(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;

    /// <summary>
    /// As y is up, Bottom raises the minimum and Top lowers the maximum.
    /// </summary>
    public Rect Shrink(Rect rect) =>
        Rect.Between(rect.Min + new Vector2(Left, Bottom), rect.Max - new Vector2(Right, Top));
}
