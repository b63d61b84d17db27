using Engine.Mathematics;

namespace Engine.Ui;

internal static class Geometry
{
    /// <summary>The upright rectangle around a turned one.</summary>
    public static Rect Bounds(this in Matrix3x2 matrix, Rect rect)
    {
        var center = Vector2.Transform(rect.Center, matrix);
        var reach = (Vector2.Abs(matrix.X) * rect.Width + Vector2.Abs(matrix.Y) * rect.Height) / 2;
        return new Rect(center - reach, 2 * reach);
    }

    /// <summary>What is scaled to nothing has no way back, and gives a point that lies in no rectangle.</summary>
    public static Vector2 Undo(this in Matrix3x2 matrix, Vector2 point) =>
        Matrix3x2.Invert(matrix, out var inverse) ? Vector2.Transform(point, inverse) : new Vector2(float.MaxValue);
}
