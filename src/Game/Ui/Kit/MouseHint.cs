using Engine.Content;
using Engine.Input;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Takes away what only the mouse can do while the player uses a gamepad.</summary>
public sealed class MouseHint : Component
{
    [Serialized]
    internal SceneObject _hint = null!;

    protected override void Update() => _hint.IsActive = Application.Input.LastDevice != InputDevice.Gamepad;
}
