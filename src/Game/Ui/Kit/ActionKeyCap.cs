using Engine;
using Engine.Content;
using Engine.Input;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Has a key cap show what the player has bound to an action, on the device that he used last.</summary>
public sealed class ActionKeyCap : Component
{
    [Serialized]
    internal KeyCap _cap = null!;

    /// <summary>Of the game's controls; either axis of movement stands for both.</summary>
    [Serialized]
    internal int _action;
    private InputDevice _device;

    protected override void OnEnable() => Show();

    protected override void Update()
    {
        if (_device != Application.Input.LastDevice)
        {
            Show();
        }
    }

    private void Show()
    {
        _device = Application.Input.LastDevice;
        var (controls, isGamepad) = (Application.Controls, _device == InputDevice.Gamepad);
        if (!isGamepad && (_action is InputActionId.Action.MoveX or InputActionId.Action.MoveY))
        {
            (int Axis, int Sign)[] ways =
            [
                (InputActionId.Action.MoveY, 1),
                (InputActionId.Action.MoveX, -1),
                (InputActionId.Action.MoveY, -1),
                (InputActionId.Action.MoveX, 1),
            ];
            _cap.Show([
                .. ways.SelectMany(way =>
                        controls.KeyboardMap.BindingsOf(way.Axis).Where(binding => binding.Scale * way.Sign > 0).Take(1)
                    )
                    .Select(binding => binding.Control),
            ]);
            return;
        }

        _cap.Show(
            controls.ControlFor(_action, isGamepad ? _device : InputDevice.KeyboardAndMouse) is { } control
                ? [control]
                : []
        );
    }
}
