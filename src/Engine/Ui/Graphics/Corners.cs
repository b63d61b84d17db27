namespace Engine.Ui;

/// <summary>A positive corner is rounded by that radius, a negative one cut off by that length; at most by half the shorter side.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    /// <summary>A pill or a circle.</summary>
    public static Corners Round => 10_000;

    public static implicit operator Corners(float all) => new(all, all, all, all);

    /// <summary>Clockwise from the upper left, as far as a rectangle has room for them.</summary>
    internal Vector4 Within(Vector2 size)
    {
        var most = new Vector4(Math.Max(0, Math.Min(size.X, size.Y) / 2));
        return Vector4.Clamp(new Vector4(TopLeft, TopRight, BottomRight, BottomLeft), -most, most);
    }
}
