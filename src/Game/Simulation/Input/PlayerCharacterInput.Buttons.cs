using Engine.Content;
using Engine.Input;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace RadazUvodarIderezi.Scripts.Simulation;

public sealed partial class PlayerCharacterInput
{
    private const float FullPushSquared = 0.99f;

    /// <summary>Whether pressing aim or fire breaks off a reload.</summary>
    [Serialized]
    internal bool _aimFireCancelEnabled;

    [Serialized]
    internal float _minForwardMovementToSprint = 0.5f;

    [AutoGet]
    internal IAutoFire? _autoFire;

    private bool _isAimToggled;
    private bool _isCrouchToggled;
    private bool _doubleTapToggled;
    private SightOptions _adsOption;
    private CharacterState? _heldOverRequest;

    private static bool IsAskedForByAPress(CharacterState state) =>
        state is CharacterState.Reloading or CharacterState.UnequippingFirearm;

    /// <summary>Without a mask a stick at its rim is a customer's walk, and only the sprint control would give him away.</summary>
    private bool PushesForSprint(Vector2 stick) =>
        stick.LengthSquared() > FullPushSquared
        && stick.Y > _minForwardMovementToSprint
        && (!_characterStateMachine.CasingModeActive || _player[Sprint].IsHeld);

    /// <summary>A gamepad has no buttons to spare for masking up and giving up, so nearly any does both.</summary>
    private bool ReadGamepadShortcut(ref NetworkCharacterInput input)
    {
        var state = _characterStateMachine.CurrentState;
        if (
            state is not (CharacterState.Casing or CharacterState.BleedingOut)
            || Application.Input.Gamepads.IsEmpty
            || _player[Settings].IsHeld
            || _player[Scoreboard].IsHeld
            || !_player["AnyButton"].IsHeld
        )
        {
            return false;
        }

        input.DesiresSkipBleedOut |= state == CharacterState.BleedingOut;
        input.DesiresMaskEquip |= _characterStateMachine.CasingModeActive;
        return true;
    }

    private void ReadButtons(ref NetworkCharacterInput input, bool pushesForSprint)
    {
        var pending = _heldOverRequest ?? input.DesiredCharacterState;
        var state = _characterStateMachine.CurrentState;
        input.DesiresCastClassAbility = _player[Ability].IsHeld;
        input.DesiresCastThrowableAbility = _player[Special].IsHeld;
        if (_player[Jump].WasPressed)
        {
            (input.DesiresJump, _isCrouchToggled) = (true, false);
        }

        if (Application.Device.IsDevelopmentBuild && Application.Input.IsHeld(Key.Backspace))
        {
            input.DesiredCharacterState = CharacterState.Dead;
        }

        var aimsToFire = (ShootOptions)_settings.ShootModeSettings.ShootMode.Value.Value == ShootOptions.Ads;
        ReadStance(ref input, isCasing: state == CharacterState.Casing, aimsToFire);
        _model.DesiresSprint.Value = pushesForSprint;
        input.DesiresSkipBleedOut |= _player[SkipBleedOut].IsHeld && state == CharacterState.BleedingOut;
        ReadRequest(ref input, pushesForSprint, aimsToFire);
        ReadCancelling(ref input, pushesForSprint);
        if (_player[AimReset].IsHeld)
        {
            _characterStance.ResetAim(ref input);
        }

        _isCrouchToggled |= _characterStance.IsCrouching && !_characterStance.CanStand;

        // With more frames than ticks, what is held in the next frame would wipe out what was pressed in this one.
        if (IsAskedForByAPress(pending))
        {
            input.DesiredCharacterState = pending;
        }

        // Nothing is granted while he comes out of a sprint, which is just when players reload.
        var mustWait = state == CharacterState.SprintingRecovery && IsAskedForByAPress(input.DesiredCharacterState);
        _heldOverRequest = mustWait ? input.DesiredCharacterState : null;
    }

    private void ReadStance(ref NetworkCharacterInput input, bool isCasing, bool aimsToFire)
    {
        // Whoever has the game fire for him finds his sights up when the crosshair gets there.
        var aimsByItself =
            aimsToFire
            && (
                _player[Fire].IsHeld
                || _autoFire is { AutoAdsActivated: true }
                || (_isNearTarget && _autoFire is { IsReady: true })
            );
        input.DesiresAimDownSights = aimsByItself || (!isCasing && ReadAimOption());

        var isPressed = _player[Crouch].WasPressed;
        _isCrouchToggled ^= isPressed && !isCasing;

        // Whoever lies there is helped up from his side, and not from above.
        input.DesiresCrouching = isCasing ? isPressed : _isCrouchToggled || _interactor?.IsHelpingUp == true;
    }

    private bool ReadAimOption()
    {
        var setting = _settings.ShootModeSettings.AimOptions;
        var option = (SightOptions)setting.ValidateValue(setting.Value.Value);
        if (option != _adsOption)
        {
            (_adsOption, _doubleTapToggled, _isAimToggled) = (option, false, false);
        }

        return option switch
        {
            SightOptions.Tap => _isAimToggled ^= _player[Aim].WasPressed,
            SightOptions.Hold => _player[Aim].IsHeld,
            SightOptions.DoubleTap => _doubleTapToggled ^= _player[Aim].WasDoublePressed,
            _ => throw new InvalidOperationException(
                $"Result is {option} - Shouldn't have ADS Option chosen beyond what is available"
            ),
        };
    }

    /// <summary>One request in a frame: the first of these that applies.</summary>
    private void ReadRequest(ref NetworkCharacterInput input, bool pushesForSprint, bool aimsToFire)
    {
        var fires = _player[Fire].IsHeld || _autoFire is { AutoFireActivated: true };
        if (_player[Reload].WasPressed)
        {
            input.DesiredCharacterState = CharacterState.Reloading;
        }
        else if (_player[MaskEquip].IsHeld)
        {
            input.DesiresMaskEquip = true;
        }
        else if (HeldInteraction() is { } slot)
        {
            (input.InteractionIndex, input.DesiredCharacterState) = (slot, CharacterState.Interacting);
        }
        else if (_player[SwitchWeapon].WasPressed || AsksForTheOtherFirearm())
        {
            (input.DesiredCharacterState, _isAimToggled) = (CharacterState.UnequippingFirearm, false);
        }
        else if (fires || _player[Aim].IsHeld || _isAimToggled)
        {
            input.DesiresFiring |= fires;
            if (input.DesiresFiring && aimsToFire && !_characterStance.IsAimingDownSights)
            {
                (input.DesiresFiring, input.DesiresAimDownSights) = (false, true);
            }

            input.DesiredCharacterState = CharacterState.Ready;
        }
        else if (pushesForSprint)
        {
            input.DesiredCharacterState = _characterStance.IsCrouching
                ? input.DesiredCharacterState
                : CharacterState.Sprinting;
            _isCrouchToggled = false;
        }
    }

    private bool AsksForTheOtherFirearm() =>
        _loadout?.EquippedFirearmIndex switch
        {
            0 => _player[GameControls.SecondFirearm].WasPressed,
            1 => _player[GameControls.FirstFirearm].WasPressed,
            _ => false,
        };

    private int? HeldInteraction() =>
        _player[InteractUp].IsHeld ? 0
        : _player[InteractLeft].IsHeld ? 1
        : _player[InteractRight].IsHeld ? 2
        : _player[InteractDown].IsHeld ? 3
        : null;

    private void ReadCancelling(ref NetworkCharacterInput input, bool pushesForSprint)
    {
        if (_player[Aim].WasPressed || _player[Fire].WasPressed)
        {
            input.DesiresInputCancel = _aimFireCancelEnabled;
        }

        if (_player[SkipBleedOut].WasReleased)
        {
            input.DesiresSkipBleedOut = false;
        }

        if (!pushesForSprint || !_settings.ControlSettings.SprintReloadCancel.Value.Value)
        {
            return;
        }

        _isCrouchToggled = false;
        if (!_characterStance.IsCrouching)
        {
            (input.DesiresInputCancel, input.DesiredCharacterState, _isAimToggled) = (
                true,
                CharacterState.Sprinting,
                false
            );
        }
    }
}
