namespace Engine.Input;

/// <summary>A gamepad's buttons by their place, whatever is printed on them.</summary>
public enum GamepadButton
{
    South,
    East,
    West,
    North,
    LeftShoulder,
    RightShoulder,
    Back,
    Start,
    LeftStick,
    RightStick,
    Guide,
    DpadUp,
    DpadDown,
    DpadLeft,
    DpadRight,

    /// <summary>A trigger counts as a button once it is halfway down.</summary>
    LeftTrigger,
    RightTrigger,
}

/// <summary>Sticks go from -1 to 1, right and up positive; triggers from 0 to 1.</summary>
public enum GamepadAxis
{
    LeftX,
    LeftY,
    RightX,
    RightY,
    LeftTrigger,
    RightTrigger,
}
