using Engine.Content;

namespace Engine.Ui;

/// <summary>Tells a group how large to make this rectangle, over what its text, image or own group asks for.</summary>
public sealed class LayoutElement : UiComponent, ILayoutElement
{
    [field: Serialized]
    public LayoutSize Width
    {
        get;
        set => SetLayout(ref field, value);
    } = LayoutSize.Open;

    [field: Serialized]
    public LayoutSize Height
    {
        get;
        set => SetLayout(ref field, value);
    } = LayoutSize.Open;

    [field: Serialized]
    public int LayoutPriority
    {
        get;
        set => SetLayout(ref field, value);
    } = 1;

    /// <summary>The group leaves this rectangle to its anchors: a background, a badge.</summary>
    [field: Serialized]
    public bool IgnoreLayout
    {
        get;
        set => SetLayout(ref field, value);
    }

    public LayoutSize Measure(Axis axis) => axis == Axis.Horizontal ? Width : Height;
}
