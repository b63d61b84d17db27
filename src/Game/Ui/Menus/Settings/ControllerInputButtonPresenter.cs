using System.Reactive;
using Engine.Content;
using Engine.Input;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>One of the places for a control that an action has.</summary>
public sealed class ControllerInputButtonPresenter : Component
{
    [Serialized]
    internal SmartButton _smartButton = null!;

    [Serialized]
    internal LocaliseText _buttonText = null!;

    [Serialized]
    internal int _actionId;

    /// <summary>What its controls add to the action. The two directions of an axis have a row each.</summary>
    [Serialized]
    internal float _scale = 1;

    [Serialized]
    internal LocalisationKey _actionName;

    /// <summary>Which of the action's controls the button shows, from 0.</summary>
    [Serialized]
    internal int _place;

    public IObservable<Unit> Clicks => _smartButton.OnClickAsObservable();

    /// <summary>Shows the control that the map has for the action. An action without any stands out.</summary>
    public void Show(ControlMap map)
    {
        var (text, color) = BindingIn(map) switch
        {
            { } binding => (binding.Control.Localise(), UiColors.Text),
            null when _place == 0 => ("CONTROL_NOT_SET".Localise(), UiColors.Gold),
            null => (Localiser.Verbatim("+"), UiColors.Faint),
        };
        _buttonText.SetLocaliser(text);
        _buttonText.Text.Color = color;
    }

    public AsyncControllerInputPopup.Input Request(ControlMap map) =>
        new(_actionId, map.Definition.Device, BindingIn(map)) { AddedScale = _scale, ActionName = _actionName };

    private Binding? BindingIn(ControlMap map) =>
        map.BindingsOf(_actionId)
            .Where(binding => binding.Scale * _scale > 0)
            .Cast<Binding?>()
            .ElementAtOrDefault(_place);
}
