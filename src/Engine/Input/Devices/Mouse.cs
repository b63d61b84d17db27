namespace Engine.Input;

public enum CursorShape
{
    Arrow,
    Hand,
    Text,
    Move,
    Hidden,
}

/// <summary>Where the mouse is and how it moved in this frame. Its buttons are keys, from <see cref="Key.Mouse0"/> on.</summary>
public sealed class Mouse
{
    internal Mouse() { }

    /// <summary>Pixels from the picture's lower left corner.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Pixels, y up; while the cursor is locked, the mouse's own counts.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Notches; y is positive away from the player.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>False until the mouse has first moved, and after it has left the window.</summary>
    public bool IsInside { get; internal set; }

    /// <summary>Hides the cursor and holds it in the window while that has the focus: only <see cref="Delta"/> moves.</summary>
    public bool IsLocked { get; set; }

    public CursorShape Shape { get; set; }
}
