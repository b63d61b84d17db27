namespace Engine.Input;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,
    Canceled = 4,
}

/// <summary>A finger in this frame, in pixels from the lower left. A synthetic one is really the mouse.</summary>
public readonly record struct Touch(int FingerId, Vector2 Position, Vector2 Delta, TouchPhase Phase, bool IsSynthetic)
{
    public bool IsOver => Phase >= TouchPhase.Ended;
}
