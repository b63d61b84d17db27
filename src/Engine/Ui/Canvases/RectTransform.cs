using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>
/// A rectangle held by anchors in its parent's. y is up. Below a screen canvas, world positions are screen pixels from
/// the lower left.
/// </summary>
public sealed partial class RectTransform : Transform
{
    [Serialized]
    internal Vector2 _anchorMin = Anchor.Center;

    [Serialized]
    internal Vector2 _anchorMax = Anchor.Center;

    [Serialized]
    internal Vector2 _pivot = Anchor.Center;

    [Serialized]
    internal Vector2 _anchoredPosition;

    [Serialized]
    internal Vector2 _sizeDelta = new(100);

    [Serialized]
    internal Rect _rect = new(-50, -50, 100, 100);

    /// <summary>Raised when <see cref="Size"/> has changed.</summary>
    public event Action? Resized;

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Change(ref _anchorMin, value);
    }
    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Change(ref _anchorMax, value);
    }
    public Vector2 Pivot
    {
        get => _pivot;
        set => Change(ref _pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Change(ref _anchoredPosition, value);
    }

    public Vector3 AnchoredPosition3D
    {
        get => new(_anchoredPosition, _localPosition.Z);
        set => LocalPosition = value + new Vector3(AnchorPoint(ParentArea), 0);
    }

    /// <summary>How much larger it is than the room between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Change(ref _sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => OffsetMin + _sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>In its own space, whose origin is the pivot.</summary>
    public Rect Rect => _rect;

    /// <summary>Setting it keeps anchors and pivot.</summary>
    public Vector2 Size
    {
        get => _rect.Size;
        set => SizeDelta = value - AnchorSpan(ParentArea);
    }

    /// <summary>The nearest canvas, on this object or above it.</summary>
    public Canvas? Canvas => SceneObject.GetInParents<Canvas>();

    /// <summary>The pixels that it covers, from the lower left; around it, if it is turned.</summary>
    public Rect ScreenRect => LocalToScreen.Bounds(_rect);

    /// <summary><see cref="ScreenRect"/> with its edges on whole pixels.</summary>
    public Rect PixelRect => Rect.Between(Vector2.Round(ScreenRect.Min), Vector2.Round(ScreenRect.Max));

    public Matrix3x2 LocalToScreen => ToScreen(Canvas?.Root);

    private RectTransform? ParentRect => SceneObject?.Parent?.Transform as RectTransform;

    private Rect ParentArea => ParentRect?._rect ?? default;

    /// <summary>Stretches over the parent, less the insets.</summary>
    public RectTransform Fill(Insets insets = default) => Stretch(Vector2.Zero, Vector2.One, insets);

    /// <summary>Stretches between two anchors, less the insets.</summary>
    public RectTransform Stretch(Vector2 anchorMin, Vector2 anchorMax, Insets insets = default)
    {
        (_anchorMin, _anchorMax) = (anchorMin, anchorMax);
        SetOffsets(new Vector2(insets.Left, insets.Bottom), -new Vector2(insets.Right, insets.Top));
        return this;
    }

    /// <summary>Hangs by the same one of the nine places in itself and in its parent.</summary>
    public RectTransform Pin(Vector2 anchor, Vector2 size, Vector2 offset = default)
    {
        (_anchorMin, _anchorMax, _pivot, _sizeDelta, _anchoredPosition) = (anchor, anchor, anchor, size, offset);
        Refit();
        return this;
    }

    public void SetSize(Axis axis, float size) => Size = Size.WithElement((int)axis, size);

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var (min, max) = (_rect.Min, _rect.Max);
        (corners[0], corners[1]) = (new Vector3(min, 0), new Vector3(min.X, max.Y, 0));
        (corners[2], corners[3]) = (new Vector3(max, 0), new Vector3(max.X, min.Y, 0));
    }

    public Vector2 ScreenToLocal(Vector2 screenPoint) => LocalToScreen.Undo(screenPoint);

    /// <summary>The point of this rectangle's plane that is seen at a pixel.</summary>
    public Vector3 ScreenToWorld(Vector2 screenPoint) => TransformPoint(new Vector3(ScreenToLocal(screenPoint), 0));

    public bool Contains(Vector2 screenPoint) => _rect.Contains(ScreenToLocal(screenPoint));

    /// <summary>The upright rectangle around this one, in the space of another.</summary>
    public Rect BoundsIn(RectTransform other)
    {
        var (first, second) = (Corner(_rect.Min), Corner(_rect.Max));
        return Rect.Between(Vector2.Min(first, second), Vector2.Max(first, second));

        Vector2 Corner(Vector2 local) => other.InverseTransformPoint(TransformPoint(new Vector3(local, 0))).AsVector2();
    }

    internal Matrix3x2 ToScreen(Canvas? root)
    {
        var world = LocalToWorld;
        return root is { Space: CanvasSpace.World }
            ? root.Project(world)
            : new Matrix3x2(world.M11, world.M12, world.M21, world.M22, world.M41, world.M42);
    }

    internal override void OnRelinked()
    {
        Invalidate();
        Refit();
    }

    private protected override void OnLocalPoseSet()
    {
        _anchoredPosition = _localPosition.AsVector2() - AnchorPoint(ParentArea);
        OnMoved();
    }

    protected override void Awake() => Refit();

    private Vector2 AnchorSpan(Rect parent) => parent.Size * (_anchorMax - _anchorMin);

    private Vector2 AnchorPoint(Rect parent) => parent.Min + parent.Size * _anchorMin + AnchorSpan(parent) * _pivot;

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        (_sizeDelta, _anchoredPosition) = (max - min, min + (max - min) * _pivot);
        Refit();
    }

    private void Change(ref Vector2 field, Vector2 value)
    {
        field = value;
        Refit();
    }

    private void Refit(bool isPlacedByGroup = false)
    {
        var (parent, before) = (ParentArea, _rect);
        var size = AnchorSpan(parent) + _sizeDelta;
        var position = new Vector3(AnchorPoint(parent) + _anchoredPosition, _localPosition.Z);
        _rect = new Rect(-_pivot * size, size);
        if (position == _localPosition && _rect == before)
        {
            return;
        }

        _localPosition = position;
        OnMoved();
        if (_rect == before || SceneObject is null)
        {
            return;
        }

        foreach (var child in SceneObject.Children)
        {
            (child.Transform as RectTransform)?.Refit();
        }

        if (size != before.Size)
        {
            OnResized(size.X != before.Width, isPlacedByGroup);
            Resized?.Invoke();
        }
    }

    private void OnMoved()
    {
        Invalidate();
        if (IsActiveAndEnabled)
        {
            Application.Ui.MarkChanged();
        }
    }
}
