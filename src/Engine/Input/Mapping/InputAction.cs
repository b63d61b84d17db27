namespace Engine.Input;

public enum ActionKind
{
    Button,

    /// <summary>A stick or keys give -1 to 1; the mouse and on-screen pads give what they moved in the frame.</summary>
    Axis,

    /// <summary>
    /// A stick as a speed of turning: finer near its centre, and 1 for each sixtieth of a second at full tilt, so that
    /// adding it up every frame turns alike at any frame rate.
    /// </summary>
    Turning,
}

/// <summary>Something that the player can want. Its descriptive name is the key of the text that players read.</summary>
public sealed record InputAction(int Id, string Name, string DescriptiveName, ActionKind Kind = ActionKind.Button);
