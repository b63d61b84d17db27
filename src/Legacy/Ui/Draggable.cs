/*
 * Moves a rectangle with the pointer. The start of a drag takes the root canvas as the plane, and
 * each drag step turns the screen point into a world point on it. Limit then pulls that point back
 * inside the limiter, if there is one.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>Follows the pointer that drags it, if told so within the bounds of its parent or of another rectangle.</summary>
public sealed class Draggable : Component, IDragHandler
{
    [Serialized]
    internal bool m_LimitInParentRect;

    [Serialized]
    internal RectTransform? m_LimiterRect;

    private RectTransform? m_DraggingPlane;

    private RectTransform Rect => SceneObject.RectTransform;

    /// <summary>
    /// A rectangle set by hand wins over the parent, and null means no limit.
    /// </summary>
    private RectTransform? Limiter =>
        m_LimiterRect.OrNull() ?? (m_LimitInParentRect ? SceneObject.Parent?.RectTransform : null);

    public void OnBeginDrag(PointerEvent pointer) =>
        m_DraggingPlane = SceneObject.GetInParents<Canvas>()?.Root.SceneObject.RectTransform;

    public void OnDrag(PointerEvent pointer)
    {
        if (m_DraggingPlane.IsAlive())
        {
            Rect.Position = Limit(m_DraggingPlane.ScreenToWorld(pointer.Position));
            Rect.Rotation = m_DraggingPlane.Rotation;
        }
    }

    /// <summary>Comes back inside its limits, as after a change of the screen.</summary>
    public void SetScaledPosition() => Rect.Position = Limit(Rect.Position);

    private Vector3 Limit(Vector3 world)
    {
        if (Limiter is not { } limiter)
        {
            return world;
        }

        // Half the size stays free at each edge: a limiter from -200 to 200 leaves a width of 100
        // the range -150 to 150.
        var (place, half) = (limiter.InverseTransformPoint(world), Rect.SizeDelta / 2);
        var (low, high) = (limiter.Rect.Min + half, limiter.Rect.Max - half);
        // If the rectangle is larger than its limiter, high falls below low and Math.Clamp would
        // throw, so Math.Max narrows the range to low alone.
        return limiter.TransformPoint(
            new(
                Math.Clamp(place.X, low.X, Math.Max(low.X, high.X)),
                Math.Clamp(place.Y, low.Y, Math.Max(low.Y, high.Y)),
                place.Z
            )
        );
    }
}
