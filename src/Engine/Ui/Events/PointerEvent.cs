using Engine.Scenes;

namespace Engine.Ui;

public enum PointerButton
{
    Left,
    Right,
    Middle,
}

/// <summary>The mouse or a finger at one moment, in pixels from the lower left.</summary>
/// <param name="PointerId">-1 for the mouse, else the finger's.</param>
/// <param name="Delta">Since the last event of a drag; for the wheel, notches.</param>
/// <param name="Hit">What is under it now.</param>
public readonly record struct PointerEvent(
    int PointerId,
    PointerButton Button,
    Vector2 Position,
    Vector2 Delta,
    Vector2 PressPosition,
    SceneObject? Hit
);
