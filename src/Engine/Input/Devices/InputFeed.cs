namespace Engine.Input;

/// <summary>
/// The hands on the controls: a window's devices and a test act through this alike. The next frame sees what was
/// done, in order; a second change of one button waits a frame, so that even the shortest click is held for one.
/// </summary>
public sealed class InputFeed
{
    private int _gamepadsSoFar;
    private Vector2 _mousePosition;

    internal InputFeed() { }

    internal Queue<DeviceEvent> Events { get; } = new(256);

    /// <summary>Pressing a key that is held repeats it.</summary>
    /// <param name="key">Where the key is.</param>
    /// <param name="label">What the player's layout prints on it, if that is something else.</param>
    public void Press(Key key, Key? label = null) =>
        Add(
            new(DeviceEventKind.Key)
            {
                Number = (int)key,
                Label = label ?? key,
                IsDown = true,
            }
        );

    public void Release(Key key) => Add(new(DeviceEventKind.Key) { Number = (int)key });

    /// <summary>Down in the next frame, up in the one after.</summary>
    public void Tap(Key key)
    {
        Press(key);
        Release(key);
    }

    /// <summary>To a place in pixels from the lower left.</summary>
    public void MoveMouseTo(Vector2 position) => MoveMouse(position, position - _mousePosition);

    public void MoveMouseBy(Vector2 delta) => MoveMouse(_mousePosition + delta, delta);

    public void MoveMouse(Vector2 position, Vector2 delta)
    {
        _mousePosition = position;
        Add(new(DeviceEventKind.MouseMove) { Position = position, Amount = new Vector3(delta, 0) });
    }

    public void LeaveWindow() => Add(new(DeviceEventKind.MouseLeave));

    /// <summary>Takes two frames.</summary>
    public void Click(Vector2 position)
    {
        MoveMouseTo(position);
        Tap(Key.Mouse0);
    }

    public void TurnWheel(float notches, float sideways = 0) =>
        Add(new(DeviceEventKind.Wheel) { Amount = new Vector3(sideways, notches, 0) });

    public void Touch(int finger, Vector2 position, TouchPhase phase) =>
        Add(
            new(DeviceEventKind.Touch)
            {
                Number = finger,
                Position = position,
                Phase = phase,
            }
        );

    /// <summary>Writes text, which ends a composition.</summary>
    public void Type(string text) => Add(new(DeviceEventKind.Text) { Text = text });

    public void Compose(string text, int caret) =>
        Add(new(DeviceEventKind.Composition) { Text = text, Number = caret });

    public Gamepad Connect(
        string name = "Gamepad",
        Guid hardwareGuid = default,
        bool hasGyroscope = false,
        GamepadLabels labels = GamepadLabels.Letters
    )
    {
        var gamepad = new Gamepad(_gamepadsSoFar++, name, hardwareGuid, hasGyroscope, labels);
        Add(new(DeviceEventKind.Connect) { Gamepad = gamepad });
        return gamepad;
    }

    public void Disconnect(Gamepad gamepad) => Add(new(DeviceEventKind.Disconnect) { Gamepad = gamepad });

    public void Press(Gamepad gamepad, GamepadButton button) =>
        Add(
            new(DeviceEventKind.GamepadButton)
            {
                Gamepad = gamepad,
                Number = (int)button,
                IsDown = true,
            }
        );

    public void Release(Gamepad gamepad, GamepadButton button) =>
        Add(new(DeviceEventKind.GamepadButton) { Gamepad = gamepad, Number = (int)button });

    /// <inheritdoc cref="Tap(Key)"/>
    public void Tap(Gamepad gamepad, GamepadButton button)
    {
        Press(gamepad, button);
        Release(gamepad, button);
    }

    public void Tilt(Gamepad gamepad, GamepadAxis axis, float value) =>
        Add(
            new(DeviceEventKind.GamepadAxis)
            {
                Gamepad = gamepad,
                Number = (int)axis,
                Amount = new Vector3(value),
            }
        );

    /// <summary>Turns the gyroscope by so many radians about each of its axes.</summary>
    public void Turn(Vector3 radians) => Add(new(DeviceEventKind.Turn) { Amount = radians });

    /// <summary>Lets go of every key, button and stick, as when another window takes the focus.</summary>
    public void LetGo() => Add(new(DeviceEventKind.LetGo));

    private void Add(in DeviceEvent happening) => Events.Enqueue(happening);
}
