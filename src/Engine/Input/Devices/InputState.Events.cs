/*
 * Once a frame, turns the queued device events into the state that the rest of the frame reads.
 * BeginFrame clears what lasted for one frame, then hands the oldest event to TryApply and removes
 * it only when that returns true. The first refusal ends the loop, so the refused event and those
 * behind it keep their order and are tried again in the next frame. In the helpers false therefore
 * means "wait", not failure, and one event can pass through them more than once.
 */
namespace Engine.Input;

public sealed partial class InputState
{
    /// <summary>A stick at rest wanders less than this, and must not take the prompts from the keyboard.</summary>
    private const float DeliberateTilt = 0.5f;

    private bool _hasMouseButtonChanged;

    private void BeginFrame()
    {
        SwallowPresses();
        _touches.BeginFrame();
        (Mouse.Delta, Mouse.Wheel, _hasMouseButtonChanged, HasLostGamepad) = (default, default, false, false);
        // Peeking first keeps a refused event at the head of the queue. A tapped key, for
        // instance, has its press applied, while its release is refused and left for the next
        // frame.
        while (Feed.Events.TryPeek(out var next) && TryApply(next))
        {
            Feed.Events.Dequeue();
        }

        _mouseFingers.Update(Mouse, _keys);
    }

    /// <summary>False if the event, and so all after it, belongs to the next frame.</summary>
    private bool TryApply(in DeviceEvent happening)
    {
        switch (happening.Kind)
        {
            case DeviceEventKind.Key:
                return TryApplyKey((Key)happening.Number, happening.Label, happening.IsDown);
            case DeviceEventKind.MouseMove:
                return TryMoveMouse(happening.Position, happening.Amount.AsVector2());
            case DeviceEventKind.MouseLeave:
                Mouse.IsInside = false;
                break;
            case DeviceEventKind.Wheel:
                Mouse.Wheel += happening.Amount.AsVector2();
                LastDevice = InputDevice.KeyboardAndMouse;
                break;
            case DeviceEventKind.Touch:
                var isApplied = _touches.TryApply(happening.Number, happening.Position, happening.Phase, false);
                return Note(isApplied, happening.Phase == TouchPhase.Began, InputDevice.Touch);
            case DeviceEventKind.Text:
                _strokes.Add(new KeyStroke(Key.None, Modifiers, Text: happening.Text));
                (Text.Composition, Text.CompositionCaret) = ("", 0);
                break;
            case DeviceEventKind.Composition:
                Text.Composition = happening.Text!;
                Text.CompositionCaret = Math.Clamp(happening.Number, 0, happening.Text!.Length);
                break;
            case DeviceEventKind.Connect:
                Plug(happening.Gamepad!, isConnected: true, GamepadConnected);
                break;
            // A disconnect, button or axis event for a gamepad that is not connected fails its
            // guard, reaches the final true and is dropped instead of blocking the queue.
            case DeviceEventKind.Disconnect when happening.Gamepad is { IsConnected: true } gamepad:
                return TryUnplug(gamepad);
            case DeviceEventKind.GamepadButton when happening.Gamepad is { IsConnected: true } gamepad:
                var isSet = gamepad.Buttons.TrySet(happening.Number, happening.IsDown);
                LastGamepad = happening.IsDown ? gamepad : LastGamepad;
                return Note(isSet, happening.IsDown, InputDevice.Gamepad);
            case DeviceEventKind.GamepadAxis when happening.Gamepad is { IsConnected: true } gamepad:
                return TryTilt(gamepad, (GamepadAxis)happening.Number, happening.Amount.X);
            case DeviceEventKind.Turn:
                Gyroscope.Turn(happening.Amount);
                break;
            case DeviceEventKind.LetGo:
                // The single & asks the gamepads even when the keys have to wait; the event stays
                // queued until both sides return true.
                return _keys.TryReleaseAll() & _gamepads.TrueForAll(static gamepad => gamepad.TryLetGo());
        }

        return true;
    }

    private bool TryTilt(Gamepad gamepad, GamepadAxis axis, float amount)
    {
        var isFar = Math.Abs(amount) > DeliberateTilt;
        // Triggers are buttons as well as axes. If the button cannot change in this frame, the
        // axis is left alone too, so that both change together. At exactly 0.5 the button counts
        // as up, at 0.6 as down.
        if (
            axis >= GamepadAxis.LeftTrigger
            && !gamepad.Buttons.TrySet((int)GamepadButton.LeftTrigger + (axis - GamepadAxis.LeftTrigger), isFar)
        )
        {
            return false;
        }

        gamepad[axis] = Math.Clamp(amount, -1, 1);
        (LastDevice, LastGamepad) = isFar ? (InputDevice.Gamepad, gamepad) : (LastDevice, LastGamepad);
        return true;
    }

    private bool TryApplyKey(Key key, Key label, bool isDown)
    {
        // Read before TrySet changes it; afterwards a repeat could not be told from a first press.
        var wasDown = _keys.IsHeld((int)key);
        if (!_keys.TrySet((int)key, isDown))
        {
            return false;
        }

        if (key >= Key.Mouse0)
        {
            _hasMouseButtonChanged = true;
        }
        else if (isDown)
        {
            // Modifiers is read after the key was set, so the stroke of a Shift key itself already
            // carries Shift.
            _strokes.Add(new KeyStroke(label, Modifiers, IsRepeat: wasDown));
        }

        return Note(isApplied: true, isDown && !wasDown, InputDevice.KeyboardAndMouse);
    }

    private bool TryMoveMouse(Vector2 position, Vector2 delta)
    {
        // A locked mouse keeps its position, so its moves need not wait for a click.
        if (!Mouse.IsLocked)
        {
            // A click lands where the button went down, not where the mouse was by the end of a slow frame.
            if (_hasMouseButtonChanged)
            {
                return false;
            }

            Mouse.Position = position;
        }

        Mouse.Delta += delta;
        Mouse.IsInside = true;
        LastDevice = delta == Vector2.Zero ? LastDevice : InputDevice.KeyboardAndMouse;
        return true;
    }

    private bool Note(bool isApplied, bool isPress, InputDevice device)
    {
        if (isApplied && isPress)
        {
            (WasAnythingPressed, LastDevice) = (true, device);
        }

        return isApplied;
    }

    private bool TryUnplug(Gamepad gamepad)
    {
        // Whoever waits for a held button to come up gets a frame to see that.
        var wasHeld = gamepad.IsAnyButtonHeld;
        gamepad.TryLetGo();
        // While a button is held the event is refused, so the gamepad is unplugged in a later
        // frame, once none is held.
        if (!wasHeld)
        {
            Plug(gamepad, isConnected: false, GamepadDisconnected);
            // The gamepad has left _gamepads, so SwallowPresses no longer reaches it; without this
            // its last changes would stay.
            gamepad.Buttons.ForgetChanges();
        }

        return !wasHeld;
    }

    private void Plug(Gamepad gamepad, bool isConnected, Action<Gamepad>? listeners)
    {
        gamepad.IsConnected = isConnected;
        if (isConnected)
        {
            _gamepads.Add(gamepad);
            LastGamepad ??= gamepad;
        }
        else
        {
            _gamepads.Remove(gamepad);
            if (LastGamepad == gamepad)
            {
                // Has to be read before LastDevice may fall back to the keyboard below.
                HasLostGamepad = LastDevice == InputDevice.Gamepad;
                LastGamepad = _gamepads.FirstOrDefault();
            }

            LastDevice = _gamepads.Count == 0 ? InputDevice.KeyboardAndMouse : LastDevice;
        }

        Gyroscope.IsSupported = _gamepads.Exists(static other => other.HasGyroscope);
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            _log.Guard(() => listener(gamepad));
        }
    }
}
