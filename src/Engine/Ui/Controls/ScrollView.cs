using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Moves its content behind a masked viewport: by wheel, drag, bar and right stick, and after the focus.</summary>
public sealed class ScrollView : UiComponent, IDragHandler, IWheelHandler, ICanvasElement
{
    private const float UnitsPerNotch = 110;
    private const float StickUnitsPerSecond = 1400;
    private const float GlideRate = 16;
    private const float FlingSeconds = 0.2f;

    /// <summary>Kept clear around what is revealed, so that its neighbour shows there is more.</summary>
    private const float RevealMargin = 24;

    private Vector2? _goal;
    private Vector2 _dragVelocity;
    private int _lastDragFrame;
    private int _checkedVersion = -1;
    private Vector2 _lastOffset;

    /// <summary>Raised when the content has moved, whoever moved it.</summary>
    public event Action? Scrolled;

    /// <summary>The content's parent; it needs a <see cref="Mask"/>.</summary>
    [field: Serialized]
    public RectTransform Viewport { get; set; } = null!;

    /// <summary>May be exchanged at any time.</summary>
    [field: Serialized]
    public RectTransform? Content
    {
        get;
        set
        {
            _goal = null;
            SetLook(ref field, value);
        }
    }

    [field: Serialized]
    public bool IsHorizontal { get; set; }

    [field: Serialized]
    public bool IsVertical { get; set; } = true;

    [field: Serialized]
    public Scrollbar? Bar { get; set; }

    /// <summary>How far the content is scrolled from its left and top edge.</summary>
    public Vector2 Offset
    {
        get
        {
            var (content, view) = (ContentBounds, Viewport.Rect);
            return new Vector2(view.X - content.X, content.Max.Y - view.Max.Y) * Axes;
        }
        set
        {
            _goal = null;
            MoveTo(value);
        }
    }

    /// <summary>The largest <see cref="Offset"/>.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, ContentBounds.Size - Viewport.Size) * Axes;

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(Range.X > 0 ? Offset.X / Range.X : 0, Range.Y > 0 ? 1 - Offset.Y / Range.Y : 1);
        set => Offset = new Vector2(value.X, 1 - value.Y) * Range;
    }

    private Vector2 Axes => new(IsHorizontal ? 1 : 0, IsVertical ? 1 : 0);

    private Rect ContentBounds =>
        Content.IsAlive()
            ? new Rect(Content.Rect.Min + Content.LocalPosition.AsVector2(), Content.Size)
            : Viewport.Rect;

    /// <summary>Scrolls as little as brings a rectangle of the content into view.</summary>
    public void Reveal(RectTransform target, bool isInstant = false)
    {
        if (!Content.IsAlive() || !target.SceneObject.IsWithin(Content.SceneObject))
        {
            return;
        }

        var bounds = target.BoundsIn(Content).Expanded(RevealMargin);
        var start = new Vector2(bounds.X - Content.Rect.X, Content.Rect.Max.Y - bounds.Max.Y);
        GlideTo(Vector2.Min(start, Vector2.Max(_goal ?? Offset, start + bounds.Size - Viewport.Size)));
        if (isInstant)
        {
            Offset = _goal!.Value;
        }
    }

    public void OnWheel(PointerEvent pointer)
    {
        var notches = IsVertical
            ? new Vector2(pointer.Delta.X, -pointer.Delta.Y)
            : new Vector2(pointer.Delta.X - pointer.Delta.Y, 0);
        GlideTo((_goal ?? Offset) + notches * UnitsPerNotch);
    }

    public void OnDrag(PointerEvent pointer)
    {
        var moved = Viewport.ScreenToLocal(pointer.Position) - Viewport.ScreenToLocal(pointer.Position - pointer.Delta);
        moved.X = -moved.X;
        Offset += moved;
        (_dragVelocity, _lastDragFrame) = (moved / Math.Max(Clock.UnscaledDeltaTime, 0.001f), Clock.FrameCount);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (Clock.FrameCount - _lastDragFrame <= 2)
        {
            GlideTo(Offset + _dragVelocity * FlingSeconds);
        }
    }

    void ICanvasElement.Rebuild(CanvasStage stage)
    {
        if (stage != CanvasStage.PostLayout)
        {
            return;
        }

        MoveTo(Offset);
        Bar?.Show(this);
        _checkedVersion = Ui.Version;
        if (Replace(ref _lastOffset, Offset))
        {
            Scrolled?.Invoke();
        }
    }

    internal void Steer(Vector2 stick) =>
        Offset += stick with { Y = -stick.Y } * StickUnitsPerSecond * Clock.UnscaledDeltaTime;

    /// <summary>Without a graphic that takes the pointer, the wheel would work only over the entries.</summary>
    protected override void Awake() =>
        (SceneObject.Get<Graphic>() ?? SceneObject.Add(new Image { Color = Color.Clear })).RaycastTarget = true;

    protected override void OnEnable()
    {
        base.OnEnable();
        Ui.Focus.ScrollViews.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Ui.Focus.ScrollViews.Remove(this);
    }

    protected override void LateUpdate()
    {
        if (_goal is { } goal)
        {
            goal = Clamp(goal);
            var hasArrived = Vector2.Distance(Offset, goal) < 0.5f;
            MoveTo(
                hasArrived ? goal : Vector2.Lerp(Offset, goal, Scalars.Approach(GlideRate, Clock.UnscaledDeltaTime))
            );
            _goal = hasArrived ? null : goal;
        }

        if (_checkedVersion != Ui.Version)
        {
            Ui.Rebuilds.Add(this);
        }
    }

    private Vector2 Clamp(Vector2 offset) => Vector2.Clamp(offset, Vector2.Zero, Range);

    private void GlideTo(Vector2 offset) => _goal = Clamp(offset);

    private void MoveTo(Vector2 offset)
    {
        var step = Clamp(offset) - Offset;
        if (Content.IsAlive() && step.Length() > 0.05f)
        {
            Content.AnchoredPosition += step with { X = -step.X };
        }
    }
}
