using Engine.Content;
using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>What all controls share: their states, and their place in the way of the focus.</summary>
public class Selectable : UiComponent, IHoverHandler, IPressHandler
{
    private bool _isHovered;
    private bool _isPressed;

    public event Action<ControlState>? StateChanged;

    [field: Serialized]
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            RefreshState();
            Repaint();
        }
    } = true;

    /// <summary>Takes the pointer and is tinted by <see cref="Colors"/>; without one, the graphic beside the control.</summary>
    [field: Serialized]
    public Graphic? TargetGraphic { get; set; }

    [field: Serialized]
    public ColorBlock Colors
    {
        get;
        set
        {
            field = value;
            ShowState(isInstant: true);
        }
    } = ColorBlock.Default;

    /// <summary>Active while the control is focused.</summary>
    [field: Serialized]
    public SceneObject? FocusIndicator { get; set; }

    /// <summary>Whether keyboard and gamepad can reach it.</summary>
    [field: Serialized]
    public bool IsFocusable { get; set; } = true;

    /// <summary>Gets the focus when nothing has it.</summary>
    [field: Serialized]
    public bool IsDefault { get; set; }

    /// <summary>It spends or destroys something, so the focus comes to it by itself only where there is nothing else.</summary>
    [field: Serialized]
    public bool IsCostly { get; set; }

    /// <summary>Whether the focus goes to the nearest control in a direction that has no neighbour named.</summary>
    [field: Serialized]
    public bool FindsNeighbours { get; set; } = true;

    [field: Serialized]
    public Selectable? Left { get; set; }

    [field: Serialized]
    public Selectable? Right { get; set; }

    [field: Serialized]
    public Selectable? Up { get; set; }

    [field: Serialized]
    public Selectable? Down { get; set; }

    public ControlState State { get; private set; }

    /// <summary><see cref="Interactable"/>, and no group above it says otherwise.</summary>
    public bool IsInteractable =>
        Interactable && !IsBelow(static above => above is CanvasGroup { Enabled: true, Interactable: false });

    public bool IsSelected => IsAwake && Ui.Focus.Selected == this;

    internal virtual CursorShape Cursor => CursorShape.Hand;

    /// <summary>Whether a view that it is on has been left.</summary>
    internal bool HasGoneWithView =>
        IsBelow(static above => above is UiView { IsHiding: true } or UiView { IsHidden: true });

    private protected virtual bool ShowsFocus => IsSelected && Ui.Focus.IsVisible;

    public void Select() => Ui.Focus.Selected = this;

    public void OnPointerEnter(PointerEvent pointer) => Note(ref _isHovered, true);

    public void OnPointerExit(PointerEvent pointer) => Note(ref _isHovered, false);

    public void OnPointerUp(PointerEvent pointer) => Note(ref _isPressed, false);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (Accepts(pointer))
        {
            Note(ref _isPressed, true);
            OnPress(pointer);
        }
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Accepts(pointer))
        {
            OnClick();
        }
    }

    /// <summary>Enter, space or the south button while it has the focus.</summary>
    protected internal virtual void OnSubmit() => OnClick();

    /// <summary>True if the control uses the direction itself, so that the focus stays.</summary>
    protected internal virtual bool OnMove(Direction direction) => false;

    /// <summary>True if the control has taken this frame's keys.</summary>
    internal virtual bool HandleTyping(InputState input) => false;

    internal virtual void OnFocusChanged() => RefreshState();

    internal Selectable? Neighbour(Direction direction) =>
        direction switch
        {
            Direction.Left => Left,
            Direction.Right => Right,
            Direction.Up => Up,
            _ => Down,
        };

    internal void RefreshState(bool isInstant = false)
    {
        if (!IsActiveAndEnabled)
        {
            return;
        }

        var before = State;
        State =
            !IsInteractable ? ControlState.Disabled
            : _isPressed ? ControlState.Pressed
            : ShowsFocus ? ControlState.Focused
            : _isHovered ? ControlState.Highlighted
            : ControlState.Normal;
        if (State != before || isInstant)
        {
            ShowState(isInstant);
            StateChanged?.Invoke(State);
        }
    }

    protected virtual void OnPress(PointerEvent pointer) { }

    protected virtual void OnClick() { }

    protected override void OnEnable()
    {
        TargetGraphic ??= SceneObject.Get<Graphic>();
        TargetGraphic?.RaycastTarget = true;
        Ui.Focus.Controls.Add(this);
        RefreshState(isInstant: true);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        (_isHovered, _isPressed) = (false, false);
        Ui.Focus.Controls.Remove(this);
        if (IsSelected)
        {
            Ui.Focus.Selected = null;
        }

        base.OnDisable();
    }

    protected override void OnDestroy() => Ui.Focus.Forget(this);

    protected override void OnParentChanged() => RefreshState();

    private bool Accepts(PointerEvent pointer) => pointer.Button == PointerButton.Left && IsInteractable;

    private void Note(ref bool field, bool value)
    {
        field = value;
        RefreshState();
    }

    private void ShowState(bool isInstant)
    {
        if (IsActiveAndEnabled)
        {
            TargetGraphic?.CrossFadeColor(Colors[State], isInstant ? 0 : Colors.FadeSeconds);
            FocusIndicator?.IsActive = State != ControlState.Disabled && ShowsFocus;
        }
    }
}
