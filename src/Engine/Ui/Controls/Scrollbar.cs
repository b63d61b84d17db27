using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>The track of a scroll view, which names it as its bar. It is inactive while there is nothing to scroll.</summary>
public sealed class Scrollbar : Selectable, IDragHandler
{
    private const float ShortestHandle = 0.08f;

    private ScrollView? _view;
    private float _grip;

    public Scrollbar() => IsFocusable = false;

    /// <summary>A child whose anchors are set along the track.</summary>
    [field: Serialized]
    public RectTransform Handle { get; set; } = null!;

    private int Along => _view!.IsVertical ? 1 : 0;

    private float HandleLength => Handle.AnchorMax[Along] - Handle.AnchorMin[Along];

    public void OnDrag(PointerEvent pointer)
    {
        if (_view is not null && HandleLength < 1)
        {
            var position = (PlaceOf(pointer) - _grip) / (1 - HandleLength);
            _view.NormalizedPosition = _view.NormalizedPosition.WithElement(Along, position);
        }
    }

    internal void Show(ScrollView view)
    {
        _view = view;
        var (range, seen) = (view.Range[Along], view.Viewport.Size[Along]);
        var isNeeded = range > 0.5f;
        SceneObject.IsActive = isNeeded;
        if (isNeeded)
        {
            var length = Math.Max(ShortestHandle, seen / (seen + range));
            var start = Scalars.Clamp01(view.NormalizedPosition[Along]) * (1 - length);
            Handle.AnchorMin = Handle.AnchorMin.WithElement(Along, start);
            Handle.AnchorMax = Handle.AnchorMax.WithElement(Along, start + length);
        }
    }

    protected override void OnPress(PointerEvent pointer)
    {
        if (_view is not null)
        {
            var withinHandle = PlaceOf(pointer) - Handle.AnchorMin[Along];
            _grip = withinHandle >= 0 && withinHandle <= HandleLength ? withinHandle : HandleLength / 2;
            OnDrag(pointer);
        }
    }

    private float PlaceOf(PointerEvent pointer) =>
        ((RectTransform.ScreenToLocal(pointer.Position) - RectTransform.Rect.Min) / RectTransform.Size)[Along];
}
