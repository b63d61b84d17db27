/*
 * Runs one lesson about a HUD button, from hiding what is not yet taught to a delayed follow-up
 * trigger. Trigger either completes the lesson at once or puts it into the interstitial queue, and
 * DisplayInterstitial shows the card, hides the rest of the HUD and may pause. Update then waits
 * for the button or the objective, completes the lesson and leaves the queue. Completion sets
 * _willTrigger, which Tick reads to fire the follow-up in simulation time.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Teaches one button: hides all others until the player holds it, and then goes on to the next lesson.</summary>
public sealed class HighlightHUDElementOnTrigger : SimulationBehaviour, ITriggerable, IInterstitial
{
    [Serialized]
    internal HUDElementHolder.ButtonType _buttonType;

    /// <summary>Kept from the player until this lesson.</summary>
    [Serialized]
    internal List<HUDElementHolder.ButtonType> _buttonDisableOnStart = [];

    [Serialized]
    internal List<HUDElementHolder.PanelType> _panelDisableOnStart = [];

    [Serialized]
    internal List<HUDElementHolder.ButtonType> _buttonEnableOnComplete = [];

    [Serialized]
    internal List<HUDElementHolder.PanelType> _panelEnableOnComplete = [];

    /// <summary>Left to the player meanwhile.</summary>
    [Serialized]
    internal List<HUDElementHolder.PanelType> _panelsToKeep = [];

    /// <summary>The card that says what to do.</summary>
    [Serialized]
    internal Canvas _interstitial = null!;

    [Serialized]
    internal SceneObject _highlightEffects = null!;

    /// <summary>Takes the player's hands off the character, and stops a single-player match.</summary>
    [Serialized]
    internal bool _paused;

    /// <summary>Once this is done there is nothing left to teach.</summary>
    [AutoGet(AutoGetStrategy.Parents)]
    internal LevelObjective? _levelObjective;

    /// <summary>Fired some time after the button was held.</summary>
    [Serialized]
    internal TriggerBehaviour? _triggerBehaviour;

    /// <summary>
    /// Counted in simulation time. With 10, a lesson completed in Update at 42 fires in the first
    /// tick at 52 or later.
    /// </summary>
    [Serialized]
    internal float _timeUntilTrigger = 10;

    [Inject]
    private FreezeInput _freezeInput = null!;

    [Inject]
    private InterstitialQueue _interstitialQueue = null!;

    [Inject]
    private Locator<HUDElementHolder> _hudElementHolder = null!;

    private SceneObject? _spawnedHighlightEffects;
    /// <summary>
    /// Tells HideAsync that the lesson came before the HUD did, so that it no longer hides
    /// anything.
    /// </summary>
    private bool _hasBegun;
    private bool _willTrigger;
    private float _networkUnpauseTime;

    /// <summary>
    /// Null as long as no HUD has been set in the locator, which callers must allow for.
    /// </summary>
    private HUDElementHolder? Hud => _hudElementHolder.TryGetInstance(out var hud) ? hud.OrNull() : null;

    private bool IsShown => _interstitial.SceneObject.IsActive;

    public void Trigger()
    {
        _hasBegun = true;
        // The card is skipped if the objective is complete or the button is already held. A lesson
        // without an objective depends on the button alone.
        if (_levelObjective is not { IsComplete: true } && !GetButtonDown())
        {
            _interstitialQueue.Enqueue(this);
            return;
        }

        // Read before Complete, which hides the card and would make this false. Only a lesson that
        // is on show has a place in the queue to give up here.
        var wasShown = IsShown;
        Complete();
        if (wasShown)
        {
            _interstitialQueue.Dequeue();
        }
    }

    public void DisplayInterstitial()
    {
        // With no HUD there is nothing to point at, so the lesson gives up its turn.
        if (Hud is not { } hud)
        {
            _interstitialQueue.Dequeue();
            return;
        }

        _interstitial.SceneObject.IsActive = true;
        _freezeInput.FreezeAndPauseGame(_paused);
        // Hiding comes first, as it notes the old state and would otherwise switch off the taught
        // button again. SetButton also changes the note, so a taught button that was off before
        // stays on after the lesson.
        hud.DisableAllButtons();
        hud.DisableAllPanels();
        hud.SetButton(_buttonType, true);
        _panelsToKeep.ForEach(panel => hud.SetPanel(panel, true));
        EnableHighlight(hud);
    }

    protected override void Awake() => _interstitial.SceneObject.IsActive = false;

    protected override void Start() => HideAsync().Forget();

    protected override void Update()
    {
        // A pausing lesson freezes the input itself, so frozen input hides the card only of a
        // lesson that does not pause.
        _interstitial.Enabled = !_interstitialQueue.IsInterrupted && (_paused || !_freezeInput.IsFrozen);
        if (IsShown && (GetButtonDown() || _levelObjective is { IsComplete: true }))
        {
            Complete();
            _networkUnpauseTime = Runner.SimulationTime;
            _interstitialQueue.Dequeue();
        }
    }

    protected override void Tick()
    {
        if (_willTrigger && Runner.SimulationTime >= _networkUnpauseTime + _timeUntilTrigger)
        {
            // Cleared before firing, so that one completion fires once.
            _willTrigger = false;
            _triggerBehaviour?.Trigger();
            _triggerBehaviour?.ResetTrigger();
        }
    }

    private void Complete()
    {
        // A skipped lesson has hidden nothing and frozen nothing, so only the steps below this
        // block apply to it.
        if (IsShown)
        {
            _interstitial.SceneObject.IsActive = false;
            Hud?.LoadButtonState();
            Hud?.LoadPanelState();
            _freezeInput.FreezeAndPauseGame(false);
            DisableHighlight();
        }

        // Runs for skipped lessons too, or the player would never get from them what was held back
        // at the start.
        Hud?.SetAll(_buttonEnableOnComplete, _panelEnableOnComplete, isActive: true);
        _willTrigger = true;
    }

    /// <summary>The level is there before the HUD.</summary>
    private async Task HideAsync()
    {
        var hud = await _hudElementHolder.ToTask(DestroyToken);
        // Checked after the wait, because the lesson may have been triggered meanwhile and its
        // buttons handed over.
        if (!_hasBegun)
        {
            hud.SetAll(_buttonDisableOnStart, _panelDisableOnStart, isActive: false);
        }
    }

    private void EnableHighlight(HUDElementHolder hud)
    {
        // The copy is made at the first showing and afterwards only switched on and off.
        _spawnedHighlightEffects ??= hud.HighlightButton(_buttonType, _highlightEffects);
        _spawnedHighlightEffects.IsActive = true;
    }

    private void DisableHighlight() => _spawnedHighlightEffects?.IsActive = false;

    /// <summary>
    /// Any of the four directions counts for an interaction. Other buttons take their action's name
    /// from the HUD, so without one they count as not held.
    /// </summary>
    private bool GetButtonDown()
    {
        var controls = Application.Controls;
        return _buttonType == HUDElementHolder.ButtonType.Interaction
            ? controls["InteractUp"].IsHeld
                || controls["InteractLeft"].IsHeld
                || controls["InteractRight"].IsHeld
                || controls["InteractDown"].IsHeld
            : Hud is { } hud && controls[hud.GetButtonName(_buttonType)].IsHeld;
    }
}
