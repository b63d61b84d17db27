using Engine.Content;

namespace Engine.Ui;

public enum SizeFit
{
    None,
    Min,
    Preferred,
}

/// <summary>Makes its rectangle as large as its text or group asks, growing from the pivot.</summary>
public sealed class ContentSizeFitter : UiComponent, ILayoutController
{
    [field: Serialized]
    public SizeFit Width
    {
        get;
        set => SetLayout(ref field, value);
    }

    [field: Serialized]
    public SizeFit Height
    {
        get;
        set => SetLayout(ref field, value);
    }

    public void Arrange(Axis axis)
    {
        var fit = axis == Axis.Horizontal ? Width : Height;
        if (fit != SizeFit.None)
        {
            var wish = RectTransform.Measure(axis);
            RectTransform.SetSize(axis, fit == SizeFit.Min ? wish.Min : wish.Preferred);
        }
    }
}
