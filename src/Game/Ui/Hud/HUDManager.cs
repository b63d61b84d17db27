/*
 * Decides which groups of the HUD can be seen and used. Render is given the watched character's
 * state in each frame and, when it has changed, picks the panels for it through Show. The settings
 * and score screens work apart from that: the toggle methods open and close them, and
 * SetSettingsScreenActive sets the HUD's opacity, the overlays and the freeze of input together.
 * FollowMatchMode, begun in Start, waits for the match, and until it is found the score screen
 * cannot be toggled from here.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Switches groups of the HUD by the match's kind and the watched character's state, and opens its screens.</summary>
public sealed class HUDManager : Component, IPlayerHud
{
    [Serialized]
    internal CanvasGroup _hudScreenCanvasGroup = null!;

    [Serialized]
    internal CanvasGroup _gameModePanelsCanvasGroup = null!;

    [Serialized]
    internal CanvasGroup _overlaysCanvasGroup = null!;

    [Serialized]
    internal MatchMenu _settingsScreen = null!;

    [AutoGet(AutoGetStrategy.Children)]
    internal IScoreScreen? _scoreScreen;

    [Serialized]
    internal SceneObject _defaultButtonsParent = null!;

    [Serialized]
    internal SceneObject _hitPointPanel = null!;

    [Serialized]
    internal SceneObject _inventoryItemPanel = null!;

    [Serialized]
    internal SceneObject _reticlePanel = null!;

    [Serialized]
    internal SceneObject _bleedOutPanel = null!;

    [Serialized]
    internal SceneObject _maskEquipButton = null!;

    /// <summary>Where a finger moves the character.</summary>
    [Serialized]
    internal SceneObject _moveRegion = null!;

    /// <summary>Where a finger turns the view.</summary>
    [Serialized]
    internal SceneObject _lookPad = null!;

    /// <summary>Shown until the heist is loud.</summary>
    [Serialized]
    internal SceneObject _stealthIndicatorPanel = null!;

    /// <summary>An element without a flag for the match's category stays as it was placed.</summary>
    [Serialized]
    internal GenericDictionary<SceneObject, MatchModeCategoryStates> _hudElementStates = new();

    [Inject]
    private FreezeInput _freezeInput = null!;

    [Inject]
    private SpectationManager _spectationManager = null!;

    [Inject]
    private CameraManager _cameraManager = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    /// <summary>
    /// Null until FollowMatchMode has found the match.
    /// </summary>
    private MatchMode? _matchMode;
    /// <summary>
    /// The state last applied. While it stays the same, Render leaves the state's panels alone.
    /// </summary>
    private CharacterState _previousState;
    /// <summary>
    /// The frame in which the settings screen was last closed, or -1, which no frame's count
    /// equals, while it is open or before it was first closed.
    /// </summary>
    private int _closedInFrame = -1;

    public CanvasGroup GameModePanelsCanvasGroup => _gameModePanelsCanvasGroup;

    public bool IsSettingsScreenOpen => _settingsScreen.IsOpen;
    public bool IsScoreScreenOpen => _scoreScreen?.CanvasGroupVisible == true;

    /// <summary>Stays 0 while the settings screen is open, whatever is written.</summary>
    public float HudScreenCanvasGroupAlpha
    {
        get => _hudScreenCanvasGroup.Alpha;
        set => _hudScreenCanvasGroup.Alpha = _settingsScreen.IsOpen ? 0 : value;
    }

    bool IPlayerHud.AllowsSprinting => true;

    public void ToggleSettingsScreenActive()
    {
        // Escape is also the menus' way back, and one press must not count as both.
        if (_closedInFrame == Clock.FrameCount || _settingsScreen.IsKeyTaken)
        {
            return;
        }

        // With the score screen in front the press goes to that, and the settings screen is left
        // for a later one.
        if (IsScoreScreenOpen && !_settingsScreen.IsOpen)
        {
            ToggleScoreScreen();
            return;
        }

        SetSettingsScreenActive(!_settingsScreen.IsOpen);
    }

    /// <summary>And whatever it has asked the player, since something comes now that he has to see.</summary>
    public void CloseSettingsScreen()
    {
        // Without this return, a call with the screen already closed would mark the frame as one
        // of closing, and an Escape in the same frame would be lost.
        if (!_settingsScreen.IsOpen)
        {
            return;
        }

        // Only a question that the way back may dismiss is hidden; any other stays.
        if (Application.Popups.Current is { HidesOnBack: true } question)
        {
            question.Hide();
        }

        SetSettingsScreenActive(false);
    }

    public void ToggleScoreScreen()
    {
        // The reference can outlast the match's network object, so that has to be valid as well as
        // the match in progress.
        if (_matchMode is { Object.IsValid: true, CurrentState: MatchMode.State.InProgress } && !_settingsScreen.IsOpen)
        {
            _scoreScreen?.ToggleScoreScreen();
        }
    }

    public void Render(in CharacterStateMachine.Output output)
    {
        if (_spectationManager.CurrentSpectationtype != SpectationType.Default || _cameraManager.IsCutAway)
        {
            DeactivateAllStateDependentComponents();

            // Whoever comes back in the state that he left needs his elements as well.
            _previousState = CharacterState.None;
            return;
        }

        // Set before the comparison below, because stealth can end without a change of the
        // character's state.
        _stealthIndicatorPanel.IsActive = output.StealthModeActive;
        if (output.CurrentState == _previousState)
        {
            return;
        }

        _previousState = output.CurrentState;
        // Bleeding out is not among these, so that character can still turn and move. Being
        // revived is, although the switch below gives it the default panels.
        var isHelpless = output.CurrentState is CharacterState.Dying or CharacterState.Dead or CharacterState.Reviving;
        _lookPad.IsActive = !isHelpless;
        _moveRegion.IsActive = !isHelpless && output.CurrentState != CharacterState.Interacting;
        switch (output.CurrentState)
        {
            case CharacterState.Dying or CharacterState.Dead:
                DeactivateAllStateDependentComponents();
                break;
            case CharacterState.BleedingOut:
                ActivateBleedOutComponents();
                break;
            case CharacterState.Casing:
            // Tried before the plain Interacting case, so that an interaction during casing keeps
            // the casing panels and does not bring up the default ones.
            case CharacterState.Interacting when output.CasingModeActive:
                ActivateCasingComponents();
                break;
            case CharacterState.Interacting:
                ActivateInteractionComponents();
                break;
            default:
                ActivateDefaultComponents();
                break;
        }
    }

    protected override void Start()
    {
        DeactivateAllStateDependentComponents();
        _settingsScreen.Resumed.Subscribe(_ => SetSettingsScreenActive(false)).AddTo(this);
        FollowMatchMode().Forget();
    }

    [Inject]
    private void Announce(Locator<IPlayerHud> locator) => locator.SetInstance(this);

    private void ActivateDefaultComponents() => Show(isDefault: true);

    private void ActivateBleedOutComponents() => Show(isBleedingOut: true);

    private void ActivateCasingComponents() => Show(isCasing: true);

    private void ActivateInteractionComponents()
    {
        Show(isDefault: true);
        // Has to follow Show, which has just switched the reticle on with the other default
        // panels.
        _reticlePanel.IsActive = false;
    }

    private void DeactivateAllStateDependentComponents() => Show();

    private void Show(bool isDefault = false, bool isBleedingOut = false, bool isCasing = false)
    {
        // Each call writes all of these panels, and whatever the caller does not name goes off. So
        // no panel of the former state is left behind, and a call without arguments clears them
        // all.
        _defaultButtonsParent.IsActive =
            _hitPointPanel.IsActive =
            _inventoryItemPanel.IsActive =
            _reticlePanel.IsActive =
                isDefault;
        _bleedOutPanel.IsActive = isBleedingOut;
        _maskEquipButton.IsActive = isCasing;
    }

    private void SetSettingsScreenActive(bool isActive)
    {
        // Must come first: the setter of the opacity below reads IsOpen, and on closing it would
        // otherwise still write 0.
        _settingsScreen.IsOpen = isActive;
        _closedInFrame = isActive ? -1 : Clock.FrameCount;
        // The score screen may be open as well. The HUD then stays hidden, and the input frozen,
        // after the settings screen has closed.
        HudScreenCanvasGroupAlpha = IsScoreScreenOpen ? 0 : 1;
        (_overlaysCanvasGroup.Alpha, _overlaysCanvasGroup.Interactable) = (isActive ? 0 : 1, !isActive);
        _freezeInput.FreezeAndPauseGame(isActive || IsScoreScreenOpen);
    }

    private async Task FollowMatchMode()
    {
        // Waits until a match is set in the locator, and is cancelled if this object is destroyed
        // first.
        _matchMode = await _matchModeLocator.ToTask(DestroyToken);
        foreach (var (element, states) in _hudElementStates)
        {
            if (states.TryGetValue(_matchMode.MatchModeCategory, out var isActive))
            {
                element.IsActive = isActive;
            }
        }
    }
}
