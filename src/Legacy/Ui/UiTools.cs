/*
 * Converts between canvas units, counted from the middle of the canvas, and shares of its size,
 * counted from a corner. The conversions divide or multiply by the size of the canvas's own
 * rectangle.
 */
using Engine;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>Turns places and sizes on a canvas into shares of it, and back.</summary>
public static class UiTools
{
    /// <summary>
    /// On a canvas of 800 by 600 the point (200, -150) becomes (0.75, 0.25), and the middle becomes
    /// (0.5, 0.5). Z is dropped.
    /// </summary>
    public static Vector3 WorldPointToViewportPoint(Canvas inCanvas, Vector3 inPoint) =>
        new(inPoint.AsVector2() / SizeOf(inCanvas) + new Vector2(0.5f), 0);

    public static Vector3 ViewportPointToWorld(Canvas inCanvas, Vector3 inPoint) =>
        new((inPoint.AsVector2() - new Vector2(0.5f)) * SizeOf(inCanvas), 0);

    public static Vector2 ViewportSize(RectTransform inTransform, Canvas inCanvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        inTransform.GetLocalCorners(corners);
        // Both differences start from corner 1, so either may be negative, depending on the order
        // of the corners. Vector2.Abs below removes the sign: 400 by -150 on 800 by 600 gives
        // (0.5, 0.25).
        var size = new Vector2(corners[2].X - corners[1].X, corners[0].Y - corners[1].Y);
        Application.Current.Log.Info($"Unchanged size {size.X}:{size.Y}");
        size = Vector2.Abs(size / SizeOf(inCanvas));
        Application.Current.Log.Info($"Size {size.X}:{size.Y}");
        return size;
    }

    /// <summary>
    /// The graphic must already lie on a canvas.
    /// </summary>
    public static Vector2 ViewportSize(Graphic inGraphic) =>
        ViewportSize(inGraphic.RectTransform, inGraphic.RectTransform.Canvas!);

    /// <summary>Null, with an error, for what lies on no canvas.</summary>
    public static Canvas? CurrentCanvas(Transform inTransform)
    {
        var canvas = inTransform.SceneObject.GetInParents<Canvas>();
        if (canvas is null)
        {
            Application.Current.Log.Error("No canvas!", inTransform);
        }

        return canvas;
    }

    private static Vector2 SizeOf(Canvas canvas) => canvas.SceneObject.RectTransform.Size;
}
