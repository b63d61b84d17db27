using Engine.Content;
using Engine.Device;
using Engine.Injection;
using Engine.Input;
using Engine.Net;
using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.PlayerSettings;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>Reads keyboard, mouse, gamepad and on-screen controls into the local player's input, once in a frame.</summary>
public sealed partial class PlayerCharacterInput
    : SimulationBehaviour,
        IModify<NetworkCharacterInput>,
        IRespawn,
        IProvideModelOutput<PlayerCharacterInput.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal Loadout? _loadout;

    [AutoGet]
    internal Interactor? _interactor;

    /// <summary>The tilt of the stick that already walks at full speed.</summary>
    [Serialized]
    internal float _maxSpeedDeadZone = 0.7f;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private SettingsModel _settings = null!;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private Locator<IPlayerHud> _hudLocator = null!;

    [Inject]
    private FreezeInput _freezeInput = null!;

    private InputPlayer _player = null!;
    private bool _holdsCursor;
    private bool _wasFrozen;

    public Model GetModel() => _model;

    public void Respawn() => (_isAimToggled, _isCrouchToggled, _heldOverRequest) = (false, false, null);

    public void Modify(ref NetworkCharacterInput input)
    {
        _hudLocator.TryGetInstance(out var hud);
        _matchLocator.TryGetInstance(out var match);
        if (_player[Settings].WasPressed || (IsPlaying(match) && HasLetGo()))
        {
            hud?.ToggleSettingsScreenActive();
        }

        if (_player[Scoreboard].WasPressed)
        {
            hud?.ToggleScoreScreen();
        }

        HoldCursor(IsPlaying(match));
        if (!_freezeInput.IsFrozen)
        {
            // A popup has taken his controls, and whoever is alone would be shot meanwhile.
            Runner.IsPaused = Application.Popups.Current is not null && match is not { IsOver: true };
        }

        // The press that closes a menu is no jump as well.
        var isFrozen = _freezeInput.IsFrozen || _wasFrozen;
        _wasFrozen = _freezeInput.IsFrozen;
        if (isFrozen)
        {
            // Whoever looks at the scores from behind low cover stays there.
            input.DesiresCrouching = _isCrouchToggled;
        }

        if (isFrozen || match is { MatchStatePermitsMovement: false } || _spectationManager.CurrentSpectatable is null)
        {
            return;
        }

        ReadLook(ref input);
        var stick = _player.Movement;
        input.DesiredMovementFraction = stick / Math.Max(_maxSpeedDeadZone, stick.Length());
        if (!ReadGamepadShortcut(ref input))
        {
            ReadButtons(ref input, hud?.AllowsSprinting != false && PushesForSprint(stick));
        }
    }

    protected override void Awake() => _player = Application.Controls;

    protected override void Spawned()
    {
        Respawn();
        (_doubleTapToggled, _aimAssistInputOutput) = (false, default);
    }

    protected override void Despawned() => HoldCursor(false);

    protected override void Render()
    {
        if (!HasInputAuthority)
        {
            HoldCursor(false);
        }
    }

    private bool IsPlaying(IMatchRules? match) =>
        !_freezeInput.IsFrozen && match is not { IsOver: true } && Application.Popups.Current is null;

    /// <summary>Whether the character would be left standing in the fire: nobody holds a gamepad or looks any more.</summary>
    private bool HasLetGo() =>
        Application.Input.HasLostGamepad || (Runner.IsAlone && Application.Window is { HasFocus: false });

    /// <summary>Locks or frees the cursor, but only on a change, so that a popup may free it in between.</summary>
    private void HoldCursor(bool holds)
    {
        if (holds != _holdsCursor)
        {
            Application.Input.Mouse.IsLocked = _holdsCursor = holds;
        }
    }

    public sealed class Model
    {
        public ReactiveProperty<bool> DesiresSprint { get; } = new();
    }
}
