using Engine.Content;
using Engine.Input;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Shows one thing while a gamepad is plugged in, and another while none is.</summary>
public sealed class ControllerButtonEnabler : Component
{
    [Serialized]
    internal SceneObject _withGamepad = null!;

    [Serialized]
    internal SceneObject _withoutGamepad = null!;

    protected override void OnEnable() => Update();

    protected override void Update()
    {
        _withoutGamepad.IsActive = Application.Input.Gamepads.IsEmpty;
        _withGamepad.IsActive = !_withoutGamepad.IsActive;
    }
}
