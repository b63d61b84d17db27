namespace RadazUvodarIderezi.Scripts.UI.HUD;

public record struct HUDLayoutElement
{
    /// <summary>From the anchor, in canvas units.</summary>
    public Vector2 AnchoredPosition;

    /// <summary>As shares of the parent's width and height.</summary>
    public Vector2 Anchors;
    public float Scale;
    public float Opacity;
}
