using Engine.Input;

namespace Engine.Ui;

public sealed partial class Focus
{
    private const float FirstRepeatSeconds = 0.4f;
    private const float RepeatSeconds = 0.1f;
    private const float StickThreshold = 0.55f;

    /// <summary>Null also while keys are not taken: the next press in that direction is a new one.</summary>
    private Direction? _held;
    private float _untilRepeat;
    private int _checkedVersion;
    private LastPress _lastPress;

    /// <summary>Whether the focus stands where it does for want of a better place, and not because the player wants it there.</summary>
    private bool _isStopgap;

    /// <summary>
    /// Escape or a gamepad's east button went down in this frame, and no text field or modal took it. A screen's way
    /// back should ask this and not the key.
    /// </summary>
    public bool WasBackPressed { get; private set; }

    internal void Route(InputState input)
    {
        WasBackPressed = false;
        if (!TakesKeys)
        {
            _held = null;
            return;
        }

        var isWanted = IsVisible || (Selected is not null && input.LastDevice == InputDevice.Gamepad);
        IsVisible = isWanted && input.Mouse.Delta == default && !input.Mouse.IsLocked;
        KeepInReach();
        var isTyping = Selected?.HandleTyping(input) == true;
        if (!isTyping && (input.WasPressed(Key.Escape) || input.WasPressed(GamepadButton.East)))
        {
            var modal = TopModal;
            WasBackPressed = _isGoingBack = modal is null;
            modal?.RaiseBackPressed();
        }

        // While the cursor is locked the same keys walk and jump.
        if (input.Mouse.IsLocked)
        {
            _held = null;
        }
        else
        {
            Navigate(input, isTyping);
        }
    }

    private static Direction? HeldDirection(InputState input)
    {
        var tilt = new Vector2(
            Held(Key.RightArrow, GamepadButton.DpadRight) - Held(Key.LeftArrow, GamepadButton.DpadLeft),
            Held(Key.UpArrow, GamepadButton.DpadUp) - Held(Key.DownArrow, GamepadButton.DpadDown)
        );
        foreach (var gamepad in input.Gamepads)
        {
            tilt += gamepad.LeftStick;
        }

        return tilt.Length() < StickThreshold ? null
            : Math.Abs(tilt.X) > Math.Abs(tilt.Y) ? (tilt.X > 0 ? Direction.Right : Direction.Left)
            : (tilt.Y > 0 ? Direction.Up : Direction.Down);

        int Held(Key key, GamepadButton button) => input.IsHeld(key) || input.IsHeld(button) ? 1 : 0;
    }

    private void Navigate(InputState input, bool isTyping)
    {
        var direction = RepeatedDirection(input);
        if (input.WasPressed(Key.Tab) && (input.Modifiers & KeyModifiers.Alt) == 0)
        {
            Selected = InTabOrder(input.Modifiers.HasFlag(KeyModifiers.Shift) ? -1 : 1);
            IsVisible = true;
            (Selected as InputField)?.BeginEditing();
        }
        else if (isTyping)
        {
            return;
        }
        else if (direction is { } way)
        {
            _lastPress = default;
            Move(way);
        }
        else if (TakesPresses && IsSubmitted(input))
        {
            var submitted = Selected ?? TopModal?.FirstSelected ?? Default();
            (IsVisible, _isStopgap, _isGoingBack) = (true, false, false);
            var time = _application.Clock.UnscaledTime;
            if (submitted is not null && IsInReach(submitted) && !_lastPress.Claims(submitted, time))
            {
                _lastPress = new(submitted, time);
                submitted.OnSubmit();
            }

            _checkedVersion = -1;
        }

        foreach (var gamepad in input.Gamepads)
        {
            if (gamepad.RightStick.Length() > StickThreshold / 2)
            {
                ScrollViewFor(gamepad.RightStick)?.Steer(gamepad.RightStick);
            }
        }
    }

    private static bool IsSubmitted(InputState input) =>
        input.WasPressed(GamepadButton.South)
        || (
            (input.Modifiers & KeyModifiers.Alt) == 0
            && (input.WasPressed(Key.Return) || input.WasPressed(Key.KeypadEnter) || input.WasPressed(Key.Space))
        );

    /// <summary>Of those in reach that can move that way: the innermost around the focus, else the largest.</summary>
    private ScrollView? ScrollViewFor(Vector2 stick)
    {
        var axis = Math.Abs(stick.X) > Math.Abs(stick.Y) ? 0 : 1;
        var (best, bestRank) = ((ScrollView?)null, float.MinValue);
        foreach (var view in ScrollViews)
        {
            var area = Math.Max(1, view.Viewport.Size.X * view.Viewport.Size.Y);
            var rank = Selected?.SceneObject.IsWithin(view.SceneObject) == true ? 1 / area : -1 / area;
            if (rank > bestRank && view.Range[axis] > 0 && view.IsOnShow && TopModal?.Admits(view.SceneObject) != false)
            {
                (best, bestRank) = (view, rank);
            }
        }

        return best;
    }

    private Direction? RepeatedDirection(InputState input)
    {
        var direction = HeldDirection(input);
        _untilRepeat -= _application.Clock.UnscaledDeltaTime;
        if (direction == _held && _untilRepeat > 0)
        {
            return null;
        }

        _untilRepeat = direction == _held ? RepeatSeconds : FirstRepeatSeconds;
        return _held = direction;
    }

    private void Move(Direction direction)
    {
        (IsVisible, _isStopgap, _isGoingBack) = (true, false, false);
        if (Selected is not { } from)
        {
            Selected = First();
        }
        else if (!from.OnMove(direction))
        {
            Selected = Neighbour(from, direction) ?? from;
        }
    }

    /// <summary>A player without a mouse always has a focus, also after a screen has gone from under it.</summary>
    private void KeepInReach()
    {
        if (_checkedVersion == _ui.Version)
        {
            return;
        }

        _checkedVersion = _ui.Version;
        if (Selected is not { } selected || !IsInReach(selected))
        {
            Settle(Selected?.RectTransform.ScreenRect.Center ?? _lostAt);
        }
        else if (_isStopgap)
        {
            // The screen may still have been coming in, or loading what it offers.
            Settle(_lostAt);
        }
    }

    private void Settle(Vector2? near)
    {
        if (IsVisible && ReturnToLeft())
        {
            return;
        }

        Selected = IsVisible ? First(near) : null;
        _isStopgap = Selected is { IsDefault: false } && TopModal?.FirstSelected is null;
        _lostAt = near;
    }
}
