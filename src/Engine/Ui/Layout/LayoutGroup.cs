using Engine.Content;

namespace Engine.Ui;

/// <summary>Places the active children of its rectangle. Disabled, it leaves them where they are.</summary>
public abstract class LayoutGroup : UiComponent, ILayoutElement, ILayoutController
{
    private readonly List<RectTransform> _children = [];

    [field: Serialized]
    public Insets Padding
    {
        get;
        set => SetLayout(ref field, value);
    }

    /// <summary>Where the children go when there is room to spare; see <see cref="Anchor"/>.</summary>
    [field: Serialized]
    public Vector2 Alignment
    {
        get;
        set => SetLayout(ref field, value);
    } = Anchor.TopLeft;

    public virtual LayoutSize Measure(Axis axis) => LayoutSize.Open;

    public abstract void Arrange(Axis axis);

    /// <summary>Sets a child's place, from the left or top edge, and its size.</summary>
    protected static void Place(RectTransform child, Axis axis, float start, float size) =>
        child.Place(axis, start, size);

    /// <summary>The children that take part, in a list that the next call fills anew.</summary>
    protected List<RectTransform> CollectChildren()
    {
        _children.Clear();
        foreach (var child in SceneObject.Children)
        {
            if (
                child is { IsActive: true, Transform: RectTransform rect }
                && child.Get<LayoutElement>() is not { Enabled: true, IgnoreLayout: true }
            )
            {
                _children.Add(rect);
            }
        }

        return _children;
    }

    /// <summary>The rectangle's size within the padding.</summary>
    protected float Room(Axis axis) => RectTransform.Size[(int)axis] - Padding.Along(axis);

    /// <summary>Where something of that size starts when it is aligned within the padding.</summary>
    protected float AlignedStart(Axis axis, float size) =>
        Padding.Before(axis) + (Room(axis) - size) * (axis == Axis.Horizontal ? Alignment.X : 1 - Alignment.Y);

    protected override void OnEnable()
    {
        RectTransform.Group = this;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        RectTransform.Group = null;
        base.OnDisable();
    }
}
