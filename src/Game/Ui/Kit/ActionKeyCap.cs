using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Input;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Has a key cap show what the player has bound to an action, on the device that he used last.</summary>
public sealed class ActionKeyCap : Component
{
    /// <summary>The player may change his keys and his language meanwhile, but nobody sees at once that he did.</summary>
    private const int FramesBetweenLooks = 30;

    private static readonly (int Axis, int Sign)[] Ways =
    [
        (InputActionId.Action.MoveY, 1),
        (InputActionId.Action.MoveX, -1),
        (InputActionId.Action.MoveY, -1),
        (InputActionId.Action.MoveX, 1),
    ];

    /// <summary>The cap that shows the action's key. It is disabled, so that it does not write one of its own.</summary>
    [Serialized]
    internal KeyCap _cap = null!;

    /// <summary>Of the game's controls; moving forward stands for all four ways, and turning for all looking.</summary>
    [Serialized]
    internal int _action;

    [Inject]
    private LocalisationFacade _localisation = null!;

    private (InputDevice Device, string? Language, int Keys)? _shown;

    protected override void OnEnable() => _shown = null;

    protected override void LateUpdate()
    {
        var isGamepad = Application.Input.LastDevice == InputDevice.Gamepad;
        var device = isGamepad ? InputDevice.Gamepad : InputDevice.KeyboardAndMouse;
        if (_shown?.Device == device && Clock.FrameCount % FramesBetweenLooks != 0)
        {
            return;
        }

        var now = (device, _localisation.CurrentLanguage.Value, HashKeys());
        if (_shown != now)
        {
            _shown = now;
            _cap._plate.Sprite = isGamepad ? _cap._buttonShape : _cap._keyShape;
            _cap._text.Value = _action switch
            {
                InputActionId.Action.MoveY => isGamepad ? "L" : MovingKeys(),
                InputActionId.Action.LookX => isGamepad ? "R" : Mouse(),
                _ => NameOf(Application.Controls.PromptFor(_action, device)),
            };
        }
    }

    private int HashKeys()
    {
        var (hash, maps) = (new HashCode(), Application.Controls.Maps);
        hash.Add(Application.Input.LastGamepad?.Labels);
        for (var index = 0; index < maps.Count; index++)
        {
            foreach (var binding in maps[index].Bindings)
            {
                hash.Add(binding);
            }
        }

        return hash.ToHashCode();
    }

    private string Mouse() => _localisation.Localise("CONTROL_MOUSE".Localise());

    private string MovingKeys() =>
        string.Join(
            ' ',
            Ways.Select(way =>
                NameOf(
                    Application
                        .Controls.KeyboardMap.BindingsOf(way.Axis)
                        .Where(binding => binding.Scale * way.Sign > 0)
                        .Select(Control? (binding) => binding.Control)
                        .FirstOrDefault()
                )
            )
        );

    private string NameOf(Control? control) => control is { } bound ? _localisation.Localise(bound.Localise()) : "–";
}
