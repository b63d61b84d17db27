using Engine.Scenes;

namespace Legacy.Input.TouchControls;

/// <summary>A button on the screen. While it is disabled, nothing works its action.</summary>
public abstract class ButtonBase : Component
{
    public abstract bool IsPressed { get; }

    public abstract void SetupTouchZone();
}
