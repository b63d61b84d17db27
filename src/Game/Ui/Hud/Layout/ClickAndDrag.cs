using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lets the pointer move its rectangle within the screen, and hangs it at the nearest of nine places.</summary>
public sealed class ClickAndDrag : UiComponent, IDragHandler
{
    private const double FirstThird = 0.33;
    private const double LastThird = 0.66;

    public bool IsDraggable { get; set; }

    void IDragHandler.OnBeginDrag(PointerEvent pointer)
    {
        if (IsDraggable)
        {
            SetAnchorsWithoutChangingLocalPosition(Anchor.Center);
        }
    }

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        if (IsDraggable)
        {
            RectTransform.AnchoredPosition = GetNewAnchoredPosition(pointer.Delta);
        }
    }

    void IDragHandler.OnEndDrag(PointerEvent pointer)
    {
        if (IsDraggable)
        {
            SetPositionWithinScreenBounds(pointer.Delta);
        }
    }

    /// <summary>Moves it by so many pixels, but not beyond the edges, and hangs it in the third of the screen where it then stands.</summary>
    public void SetPositionWithinScreenBounds(Vector2 delta)
    {
        SetAnchorsWithoutChangingLocalPosition(Anchor.Center);
        var half = Canvas.PixelRect.Size / 2 / Canvas.ScaleFactor;
        var room = half - RectTransform.SizeDelta / 2 * Transform.LocalScale.X;
        var place = GetNewAnchoredPosition(delta);
        RectTransform.AnchoredPosition = new(Clamp(place.X, room.X), Clamp(place.Y, room.Y));
        var share = (RectTransform.AnchoredPosition + half) / (2 * half);
        SetAnchorsWithoutChangingLocalPosition(new(ThirdOf(share.X), ThirdOf(share.Y)));
    }

    private Canvas Canvas => RectTransform.Canvas!.Root;

    /// <summary>What is larger than the screen has less than no room, and lies against one edge or the other.</summary>
    private static float Clamp(float place, float room) =>
        place < -room ? -room
        : place > room ? room
        : place;

    private static float ThirdOf(double share) =>
        share <= FirstThird ? 0
        : share >= LastThird ? 1
        : 0.5f;

    private Vector2 GetNewAnchoredPosition(Vector2 pixels) =>
        RectTransform.AnchoredPosition + pixels / Canvas.ScaleFactor;

    private void SetAnchorsWithoutChangingLocalPosition(Vector2 anchor)
    {
        var place = Transform.LocalPosition;
        RectTransform.AnchorMin = RectTransform.AnchorMax = anchor;
        Transform.LocalPosition = place;
    }
}
