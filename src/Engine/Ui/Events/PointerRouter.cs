using Engine.Input;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Turns the mouse and fingers into events for the objects under them.</summary>
public sealed class PointerRouter
{
    private const int MouseId = -1;

    /// <summary>Pixels that a press may wander and still be a click.</summary>
    private const float DragThreshold = 10;

    private readonly UserInterface _ui;
    private readonly Application _application;
    private readonly Dictionary<(int Pointer, PointerButton Button), Press> _presses = [];
    private readonly List<SceneObject> _hovered = [];
    private (Vector2? Position, int Version) _hoverBasis;
    private SceneObject? _underMouse;
    private CursorShape _shape;
    private LastPress _lastClick;
    private Vector2 _clickedAt;

    internal PointerRouter(UserInterface ui, Application application) => (_ui, _application) = (ui, application);

    internal void Route(InputState input)
    {
        RouteMouse(input);
        foreach (var touch in input.Touches)
        {
            if (touch.IsSynthetic)
            {
                continue;
            }

            var hit = touch.Phase == TouchPhase.Canceled ? null : HitAt(touch.Position);
            var pointer = new PointerEvent(
                touch.FingerId,
                PointerButton.Left,
                touch.Position,
                default,
                touch.Position,
                hit
            );
            Follow(pointer, touch.Phase == TouchPhase.Began, !touch.IsOver);
        }
    }

    private static SceneObject? Nearest<T>(SceneObject? start)
    {
        for (var candidate = start; candidate is not null; candidate = candidate.Parent)
        {
            foreach (var component in candidate.Components)
            {
                if (component is T && component.IsActiveAndEnabled)
                {
                    return candidate;
                }
            }
        }

        return null;
    }

    private void RouteMouse(InputState input)
    {
        var mouse = input.Mouse;
        var isFree = mouse is { IsInside: true, IsLocked: false };

        // A mouse that lies idle must not light up a second control beside the focused one.
        var isInUse =
            isFree
            && (
                !_ui.Focus.IsVisible || mouse.Delta != default || mouse.Wheel != default || input.WasPressed(Key.Mouse0)
            );
        var basis = (isInUse ? mouse.Position : (Vector2?)null, _ui.Version);
        var pointer = new PointerEvent(
            MouseId,
            PointerButton.Left,
            mouse.Position,
            default,
            mouse.Position,
            _underMouse
        );
        if (!basis.Equals(_hoverBasis))
        {
            _hoverBasis = basis;
            _underMouse = isInUse ? HitAt(mouse.Position) : null;
            pointer = pointer with { Hit = _underMouse };
            Hover(pointer, mouse);
        }

        for (var button = PointerButton.Left; button <= PointerButton.Middle; button++)
        {
            var key = Key.Mouse0 + (int)button;
            Follow(pointer with { Button = button }, isFree && input.WasPressed(key), input.IsHeld(key));
        }

        if (mouse.Wheel != default)
        {
            Tell<IWheelHandler>(
                Nearest<IWheelHandler>(_underMouse),
                pointer with
                {
                    Delta = mouse.Wheel,
                },
                static (to, it) => to.OnWheel(it)
            );
        }
    }

    private SceneObject? HitAt(Vector2 position) =>
        _ui.Raycast(position)?.SceneObject is { } hit && _ui.Focus.TopModal?.Admits(hit) != false ? hit : null;

    private void Hover(PointerEvent pointer, Mouse mouse)
    {
        for (var i = _hovered.Count - 1; i >= 0; i--)
        {
            if (_hovered[i] is var left && pointer.Hit?.IsWithin(left) != true)
            {
                _hovered.RemoveAt(i);
                Tell<IHoverHandler>(left, pointer, static (to, it) => to.OnPointerExit(it));
            }
        }

        for (var entered = pointer.Hit; entered is not null; entered = entered.Parent)
        {
            if (!_hovered.Contains(entered))
            {
                _hovered.Add(entered);
                Tell<IHoverHandler>(entered, pointer, static (to, it) => to.OnPointerEnter(it));
            }
        }

        var shape = pointer.Hit?.GetInParents<Selectable>() is { IsInteractable: true } control
            ? control.Cursor
            : CursorShape.Arrow;
        if (shape != _shape)
        {
            mouse.Shape = _shape = shape;
        }
    }

    private void Follow(PointerEvent pointer, bool hasBegun, bool isHeld)
    {
        var key = (pointer.PointerId, pointer.Button);
        if (hasBegun && _ui.Focus.TakesPresses && !IsSecondOfTwo(pointer))
        {
            _presses[key] = Begin(pointer);
        }
        else if (_presses.TryGetValue(key, out var press))
        {
            pointer = pointer with { Delta = pointer.Position - press.Last, PressPosition = press.Start };
            _presses[key] = press = Move(press, pointer);
            if (!isHeld)
            {
                _presses.Remove(key);
                End(press, pointer);
            }
        }
    }

    private bool IsSecondOfTwo(PointerEvent pointer) =>
        Vector2.Distance(_clickedAt, pointer.Position) < DragThreshold
        && _lastClick.Claims(pointer.Hit?.GetInParents<Selectable>(), _application.Clock.UnscaledTime);

    private Press Begin(PointerEvent pointer)
    {
        var isLeft = pointer.Button == PointerButton.Left;
        if (isLeft)
        {
            _ui.Focus.OnPointerDown(pointer.Hit);
        }

        var pressed = Nearest<IPressHandler>(pointer.Hit);
        Tell<IPressHandler>(pressed, pointer, static (to, it) => to.OnPointerDown(it));
        return new Press(
            pressed,
            isLeft ? Nearest<IDragHandler>(pointer.Hit) : null,
            pointer.Position,
            pointer.Position,
            false
        );
    }

    private Press Move(Press press, PointerEvent pointer)
    {
        if (
            press is { IsDragging: false, Dragged: not null }
            && Vector2.Distance(press.Start, pointer.Position) >= DragThreshold
        )
        {
            press.IsDragging = true;
            if (press.Pressed != press.Dragged)
            {
                Tell<IPressHandler>(press.Pressed, pointer, static (to, it) => to.OnPointerUp(it));
                press.Pressed = null;
            }

            Tell<IDragHandler>(press.Dragged, pointer, static (to, it) => to.OnBeginDrag(it));
        }

        if (press.IsDragging && pointer.Delta != default)
        {
            press.Last = pointer.Position;
            Tell<IDragHandler>(press.Dragged, pointer, static (to, it) => to.OnDrag(it));
        }

        return press;
    }

    private void End(Press press, PointerEvent pointer)
    {
        Tell<IPressHandler>(press.Pressed, pointer, static (to, it) => to.OnPointerUp(it));
        if (press.IsDragging)
        {
            Tell<IDragHandler>(press.Dragged, pointer, static (to, it) => to.OnEndDrag(it));
        }
        else if (Nearest<IPressHandler>(pointer.Hit) == press.Pressed)
        {
            _clickedAt = pointer.Position;
            _lastClick = new(press.Pressed?.GetInParents<Selectable>(), _application.Clock.UnscaledTime);
            Tell<IPressHandler>(press.Pressed, pointer, static (to, it) => to.OnPointerClick(it));
        }
    }

    /// <summary>Tells those that were running when the event began, so that a button that hides itself still clicks audibly.</summary>
    private void Tell<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> tell)
    {
        if (target is not { IsActiveInHierarchy: true })
        {
            return;
        }

        foreach (var component in target.Components)
        {
            try
            {
                if (component is T handler && component is { Enabled: true, IsDestroyed: false })
                {
                    tell(handler, pointer);
                }
            }
            catch (Exception exception)
            {
                _application.Log.Exception(exception, component);
            }
        }
    }

    private record struct Press(
        SceneObject? Pressed,
        SceneObject? Dragged,
        Vector2 Start,
        Vector2 Last,
        bool IsDragging
    );
}
