namespace RadazUvodarIderezi.Scripts.UI.HUD;

public record struct HUDLayoutElement
{
    /// <summary>Where the element lies from its anchor, in canvas units.</summary>
    public Vector2 AnchoredPosition;

    /// <summary>Where the anchor lies, as shares of the parent's width and height.</summary>
    public Vector2 Anchors;
    public float Scale;
    public float Opacity;
}
