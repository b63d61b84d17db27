namespace Engine.Input;

internal enum DeviceEventKind
{
    Key,
    MouseMove,
    MouseLeave,
    Wheel,
    Touch,
    Text,
    Composition,
    Connect,
    Disconnect,
    GamepadButton,
    GamepadAxis,
    Turn,
    LetGo,
}

/// <summary>Something that a device did and the next frame will see. The kind says which members count.</summary>
internal readonly record struct DeviceEvent(DeviceEventKind Kind)
{
    /// <summary>A key, button, axis, finger or caret.</summary>
    public int Number { get; init; }

    public Key Label { get; init; }
    public bool IsDown { get; init; }
    public TouchPhase Phase { get; init; }
    public Vector2 Position { get; init; }
    public Vector3 Amount { get; init; }
    public string? Text { get; init; }
    public Gamepad? Gamepad { get; init; }
}
