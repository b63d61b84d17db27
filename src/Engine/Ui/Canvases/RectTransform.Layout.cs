namespace Engine.Ui;

// Sizes are measured when they are asked for and kept until something below changes. Widths are settled before
// heights, since the height of a text depends on its width.
public sealed partial class RectTransform : ICanvasElement
{
    private LayoutSize? _width;
    private LayoutSize? _height;
    private bool _mustArrangeWidths;
    private bool _mustArrangeHeights;

    /// <summary>The enabled group that places this rectangle's children.</summary>
    internal LayoutGroup? Group { get; set; }

    /// <summary>What its layout elements ask for: of each figure, the largest of the highest priority that has one.</summary>
    public LayoutSize Measure(Axis axis)
    {
        ref var known = ref axis == Axis.Horizontal ? ref _width : ref _height;
        return IsActiveAndEnabled ? known ??= LayoutSize.Of(SceneObject, axis) : LayoutSize.Of(SceneObject, axis);
    }

    /// <summary>Has this rectangle, and the groups around it, measured and arranged before the next picture.</summary>
    public void InvalidateLayout() => InvalidateLayout(widthsToo: true);

    /// <summary>Measures and arranges this rectangle and all below it now.</summary>
    public void RebuildLayout()
    {
        ForgetLayout();
        ArrangeAll(Axis.Horizontal);
        ArrangeAll(Axis.Vertical);
        InvalidateLayout();
    }

    void ICanvasElement.Rebuild(CanvasStage stage)
    {
        if (stage == CanvasStage.Layout && IsActiveAndEnabled)
        {
            Arrange(Axis.Horizontal);
            Arrange(Axis.Vertical);
        }
    }

    /// <summary>Sets one axis for a group; <paramref name="start"/> counts from the parent's left or top edge.</summary>
    internal void Place(Axis axis, float start, float size)
    {
        var index = (int)axis;
        _anchorMin[index] = _anchorMax[index] = Anchor.TopLeft[index];
        _sizeDelta[index] = size;
        _anchoredPosition[index] = axis == Axis.Horizontal ? start + size * _pivot.X : -start - size * (1 - _pivot.Y);
        Refit(isPlacedByGroup: true);
    }

    protected override void OnEnable() => OnPresenceChanged();

    protected override void OnDisable() => OnPresenceChanged();

    protected override void OnChildrenChanged()
    {
        Application.Ui.MarkChanged();
        if (Group is not null)
        {
            InvalidateLayout();
        }
    }

    private void OnPresenceChanged()
    {
        Application.Ui.MarkChanged();
        InvalidateLayout();
    }

    private void InvalidateLayout(bool widthsToo)
    {
        (_height, _mustArrangeHeights) = (null, true);
        if (widthsToo)
        {
            (_width, _mustArrangeWidths) = (null, true);
        }

        if (ParentRect is { Group: not null } parent)
        {
            parent.InvalidateLayout(widthsToo);
        }

        QueueIfControlled();
    }

    private void OnResized(bool hasWidthChanged, bool isPlacedByGroup)
    {
        if (!isPlacedByGroup && ParentRect is { Group: not null } parent)
        {
            parent.InvalidateLayout(hasWidthChanged);
        }

        (_mustArrangeWidths, _mustArrangeHeights) = (true, true);
        if (hasWidthChanged)
        {
            InvalidateLayout(widthsToo: false);
        }
        else
        {
            QueueIfControlled();
        }
    }

    private void QueueIfControlled()
    {
        if (IsActiveAndEnabled && SceneObject.Get<ILayoutController>() is not null)
        {
            Application.Ui.Rebuilds.Add(this);
        }
    }

    private void ForgetLayout()
    {
        (_width, _height) = (null, null);
        foreach (var child in SceneObject.Children)
        {
            (child.Transform as RectTransform)?.ForgetLayout();
        }
    }

    private void ArrangeAll(Axis axis)
    {
        RunControllers(axis);
        foreach (var child in SceneObject.Children)
        {
            (child.Transform as RectTransform)?.ArrangeAll(axis);
        }
    }

    private void Arrange(Axis axis)
    {
        ref var isDue = ref axis == Axis.Horizontal ? ref _mustArrangeWidths : ref _mustArrangeHeights;
        if (!isDue || !IsActiveAndEnabled)
        {
            return;
        }

        RunControllers(axis);
        isDue = false;
        foreach (var child in SceneObject.Children)
        {
            (child.Transform as RectTransform)?.Arrange(axis);
        }
    }

    private void RunControllers(Axis axis)
    {
        // A fitter gives the size that the group then shares out.
        foreach (var component in SceneObject.Components)
        {
            if (component is ILayoutController fitter and not LayoutGroup && component.IsActiveAndEnabled)
            {
                fitter.Arrange(axis);
            }
        }

        Group?.Arrange(axis);
    }
}
