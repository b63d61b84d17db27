/*
 * Declares what a stick component must report and a setup step, and leaves the workings to its
 * subclasses.
 */
using Engine.Scenes;

namespace Legacy.Input.TouchControls;

/// <summary>A stick on the screen.</summary>
public abstract class JoyStickBase : Component
{
    public abstract Vector2 Position { get; }
    public abstract Vector2 DeltaPosition { get; }
    public abstract bool IsDoingSpecialAction { get; }

    public abstract void SetupJoystick();
}
