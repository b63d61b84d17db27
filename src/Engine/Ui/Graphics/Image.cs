using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

public enum FillMethod
{
    /// <summary>From the left; reversed, from the right.</summary>
    Horizontal,

    /// <summary>From the bottom; reversed, from the top.</summary>
    Vertical,

    /// <summary>Clockwise from the top; reversed, the other way round.</summary>
    Radial,
}

/// <summary>A sprite stretched over its rectangle, or without one a plain colour.</summary>
public class Image : Graphic, ILayoutElement
{
    [field: Serialized]
    public Sprite? Sprite
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Fits a picture in without distorting it. Vector sprites are never distorted.</summary>
    [field: Serialized]
    public bool PreserveAspect
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>How much of it is shown, 0 to 1.</summary>
    [field: Serialized]
    public float FillAmount
    {
        get;
        set => SetLook(ref field, float.IsNaN(value) ? 0 : Scalars.Clamp01(value));
    } = 1;

    [field: Serialized]
    public FillMethod FillMethod
    {
        get;
        set => SetLook(ref field, value);
    }

    [field: Serialized]
    public bool IsFillReversed
    {
        get;
        set => SetLook(ref field, value);
    }

    internal override Rect Extent => RectTransform.Rect.Expanded(Sprite?.Reach ?? 0);

    public LayoutSize Measure(Axis axis) => new(Preferred: Sprite?.Size[(int)axis] ?? 0);
}
