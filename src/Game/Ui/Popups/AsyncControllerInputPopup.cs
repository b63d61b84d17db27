using Engine.Content;
using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Gives an action the control that the player presses. Ending it in any way but by confirming undoes that.</summary>
public sealed class AsyncControllerInputPopup
    : AsyncUIPopup<AsyncControllerInputPopup.Input, AsyncControllerInputPopup.Output>
{
    [Serialized]
    internal SmartButton _confirmButton = null!;

    [Serialized]
    internal SmartButton _cancelButton = null!;

    [Serialized]
    internal LocaliseText _description = null!;

    [Serialized]
    internal LocaliseText _noGamepadText = null!;

    private InputPlayer _controls = null!;
    private InputMapper? _inputMapper;
    private Input _input;
    private Binding? _replaced;
    private Output _output;
    private bool _hasConflict;
    private bool _isUnsaved;
    private bool _hasTakenKeys;

    private ControlMap Map => _input.Device == InputDevice.Gamepad ? _controls.GamepadMap : _controls.KeyboardMap;

    protected override void OnConfigure(Input input)
    {
        (_input, _controls) = (input, Application.Controls);
        _replaced =
            input.Replaced
            ?? (input.AddedScale is null ? Map.BindingsOf(input.ActionId).Cast<Binding?>().FirstOrDefault() : null);
        _output = new Output("", _replaced?.Control.Name, "", "");
        var action = input.ActionName.IsValid ? input.ActionName : NameOf(input.ActionId);
        _description.SetLocaliser(
            (_replaced is null ? "NOTHING_TO_REPLACE_PROMPT" : "REPLACE_ACTION_PROMPT").LocaliseFormat(action)
        );

        // There is nothing to confirm until a key has been pressed.
        _confirmButton.Button.Interactable = false;
        _inputMapper = new InputMapper(_controls);
        _inputMapper.Mapped += OnMapped;
        _inputMapper.ConflictFound += OnConflictFound;
        _inputMapper.Canceled += Cancel;
        Subscriptions.Add(_cancelButton.OnClickAsObservable().Subscribe(_ => Cancel()));
        Subscriptions.Add(_confirmButton.OnClickAsObservable().Subscribe(_ => Confirm()));
    }

    /// <summary>It listens only while it is the one on screen, or it would swallow presses meant for another popup.</summary>
    protected override void OnVisibilityChanged(Visibility visibility)
    {
        base.OnVisibilityChanged(visibility);
        if (visibility == Visibility.Visible && _output.ElementSet == "")
        {
            _inputMapper!.Start(Map, _input.ActionId, _replaced, _input.AddedScale ?? 1);
            _hasTakenKeys = true;
            Application.Ui.Focus.TakesKeys = false;
        }
        else
        {
            StopListening();
        }
    }

    protected override void Update()
    {
        _noGamepadText.SceneObject.IsActive =
            _input.Device == InputDevice.Gamepad && Application.Input.Gamepads.IsEmpty;

        // While a key is waited for the canvas takes no buttons, and a player with only a gamepad has no Escape.
        if (_hasTakenKeys && _input.Device != InputDevice.Gamepad && Application.Input.WasPressed(GamepadButton.East))
        {
            Cancel();
        }
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StopListening();
        if (_isUnsaved)
        {
            _controls.Load();
        }
    }

    /// <summary>Hears no more keys. A conflict that has been found stays open for the player's answer.</summary>
    private void StopListening()
    {
        if (_inputMapper is { IsListening: true })
        {
            _inputMapper.Stop();
        }

        Application.Ui.Focus.TakesKeys |= _hasTakenKeys;
        _hasTakenKeys = false;
    }

    private string NameOf(int actionId) => _controls.Actions[actionId].DescriptiveName;

    private void OnMapped(Binding binding)
    {
        StopListening();
        _isUnsaved = true;
        OfferToConfirm();
        _output = _output with { ElementSet = binding.Control.Name, ActionName = NameOf(binding.ActionId) };
        _description.SetLocaliser("BUTTON_SET_PROMPT".LocaliseFormat(binding.Control.Localise()));
    }

    private void OnConflictFound(BindingConflict conflict)
    {
        StopListening();
        _hasConflict = true;
        OfferToConfirm();
        _output = _output with
        {
            ElementSet = conflict.Wanted.Control.Name,
            ActionName = NameOf(conflict.Wanted.ActionId),
            ConflictedAction = NameOf(conflict.Others[0].ActionId),
        };
        var direction = _input.Device == InputDevice.Gamepad ? default : DirectionNames.Of(conflict.Others[0]);
        _description.SetLocaliser(
            "CONFLICT_SET_PROMPT".LocaliseFormat(
                conflict.Wanted.Control.Localise(),
                direction.IsValid ? direction : (LocalisationKey)_output.ConflictedAction
            )
        );
    }

    private void OfferToConfirm()
    {
        _confirmButton.Button.Interactable = true;
        Application.Ui.Focus.Selected = _confirmButton.Button;
    }

    private void Cancel() => Close(default);

    private void Confirm()
    {
        if (_hasConflict)
        {
            _inputMapper!.Replace();
        }

        _controls.Save();
        (_hasConflict, _isUnsaved) = (false, false);
        Close(_output);
    }

    /// <param name="Replaced">For an action with several controls, which of them; otherwise its first.</param>
    public readonly record struct Input(
        int ActionId,
        InputDevice Device = InputDevice.Gamepad,
        Binding? Replaced = null
    ) : IHaveAnalyticsId
    {
        /// <summary>If set and nothing is named as replaced, the action gets one more control, of this scale.</summary>
        public float? AddedScale { get; init; }

        /// <summary>For the prompt, where the action's own name says too little, as for one direction of an axis.</summary>
        public LocalisationKey ActionName { get; init; }

        public string Id => $"AsyncControllerInputPopup_{ActionId}";
    }

    /// <summary>All null when cancelled. The actions are given by the keys of their names.</summary>
    /// <param name="ElementSet">The control that the action has now.</param>
    /// <param name="ConflictedElement">The one that it had.</param>
    /// <param name="ConflictedAction">The action that has lost the control.</param>
    public readonly record struct Output(
        string? ElementSet,
        string? ConflictedElement,
        string? ActionName,
        string? ConflictedAction
    );
}
