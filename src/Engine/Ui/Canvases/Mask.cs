using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>
/// Shows what is below it only within its rectangle, or within the shape or vector sprite of the image beside it.
/// </summary>
public sealed class Mask : UiComponent
{
    /// <summary>Negative insets leave room for glows and focus rings.</summary>
    [field: Serialized]
    public Insets Padding
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Whether the graphic on the same object is drawn too.</summary>
    [field: Serialized]
    public bool ShowsGraphic
    {
        get;
        set => SetLook(ref field, value);
    } = true;

    /// <summary>Shows what is below it only outside.</summary>
    [field: Serialized]
    public bool IsInverted
    {
        get;
        set => SetLook(ref field, value);
    }

    internal Rect Area => Padding.Shrink(RectTransform.Rect);

    internal Sprite? Outline =>
        SceneObject.Get<Image>() is { Enabled: true, Sprite: Shape or VectorSprite } image ? image.Sprite : null;
}
