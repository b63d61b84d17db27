using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A card that explains one step. It may pause the match, wait for an objective, and come back as a reminder.</summary>
public sealed class DisplayInterstitialOnTrigger : SimulationBehaviour, ITriggerable, IInterstitial
{
    [Serialized]
    internal Canvas _canvas = null!;

    /// <summary>The close button. Without one the card closes by itself.</summary>
    [Serialized]
    internal SceneObject? _text;

    [Serialized]
    internal bool _usesObjective = true;

    [AutoGet(AutoGetStrategy.Parents)]
    internal LevelObjective? _levelObjective;

    /// <summary>Runs while the card is shown.</summary>
    [AutoGet]
    internal CloseCardWhenLearnt? _lessons;

    /// <summary>Makes it a card for those of whom nobody knows.</summary>
    [AutoGet]
    internal UsableUntilAlarm? _untilAlarm;

    /// <summary>Fired again some time after each closing.</summary>
    [Serialized]
    internal TriggerBehaviour? _triggerBehaviour;

    /// <summary>Seconds after its closing in which it does not show again.</summary>
    [Serialized]
    internal float _timeUntilTrigger = 10;

    /// <summary>Seconds before it closes, or can be closed.</summary>
    [Serialized]
    internal float _stayPausedDelay = 3;

    /// <summary>Takes the player's hands off the character, and stops a single-player match.</summary>
    [Serialized]
    internal bool _pause;

    [Inject]
    private FreezeInput _freezeInput = null!;

    [Inject]
    private InterstitialQueue _interstitialQueue = null!;

    private bool _cannotPause;
    private bool _autoClose;
    private float _enginePauseTime;
    private float _networkUnpauseTime;
    private IDisposable? _subscriptionDisposable;

    public bool IsShown { get; private set; }

    /// <summary>Whether a menu lies over it, for which it waits.</summary>
    internal bool IsCovered => !_pause && _freezeInput.IsFrozen;

    private bool IsOutdated => _untilAlarm is { IsOffered: false };

    private bool HasBeenRead => IsShown && Application.Clock.Time >= _enginePauseTime + _stayPausedDelay;

    public void Trigger()
    {
        if (_cannotPause)
        {
            return;
        }

        _subscriptionDisposable?.Dispose();
        if (_usesObjective && _levelObjective is { IsCurrentObjective: { Value: false } isCurrent })
        {
            _subscriptionDisposable = isCurrent
                .Where(static value => value)
                .Take(1)
                .Subscribe(_ => _interstitialQueue.Enqueue(this));
        }
        else
        {
            _interstitialQueue.Enqueue(this);
        }
    }

    public void DisplayInterstitial()
    {
        if (!this.IsAlive() || IsOutdated)
        {
            _interstitialQueue.Dequeue();
            return;
        }

        _enginePauseTime = Application.Clock.Time;
        IsShown = _cannotPause = _canvas.SceneObject.IsActive = true;
        _lessons?.Enabled = true;
        ResumeUpdates();
        KeepPaused();
    }

    public void OnButtonPress()
    {
        if (HasBeenRead)
        {
            HideInterstitial();
        }
    }

    protected override void Awake()
    {
        _canvas.SceneObject.IsActive = false;
        var button = _text?.Get<Button>();
        _autoClose = button is null;
        button?.Clicks.Subscribe(_ => OnButtonPress());
        _text?.IsActive = false;
        _lessons?.Enabled = false;
    }

    protected override void Update()
    {
        if (!IsShown)
        {
            PauseUpdates();
            return;
        }

        KeepPaused();
        _canvas.Enabled = !_interstitialQueue.IsInterrupted && !IsCovered;
        if (IsCovered)
        {
            _enginePauseTime += Clock.DeltaTime;
            return;
        }

        if (_autoClose && (HasBeenRead || IsOutdated))
        {
            HideInterstitial();
        }
        else if (HasBeenRead)
        {
            _text!.IsActive = true;
        }
    }

    protected override void Tick()
    {
        if (_cannotPause && !IsShown && Runner.SimulationTime >= _networkUnpauseTime + _timeUntilTrigger)
        {
            _cannotPause = false;
            _triggerBehaviour?.ResetTrigger();
            _triggerBehaviour?.Trigger();
            _triggerBehaviour?.ResetTrigger();
        }
    }

    protected override void OnDestroy() => _subscriptionDisposable?.Dispose();

    // In every frame, since a menu that was opened over the card lets the match go on when it closes.
    private void KeepPaused()
    {
        if (IsShown && _pause && !_freezeInput.IsFrozen)
        {
            _freezeInput.FreezeAndPauseGame(true);
        }
    }

    internal void HideInterstitial()
    {
        if (_pause)
        {
            _freezeInput.FreezeAndPauseGame(false);
        }

        IsShown = _canvas.SceneObject.IsActive = false;
        _lessons?.Enabled = false;
        _networkUnpauseTime = Runner?.SimulationTime ?? 0;
        _interstitialQueue.Dequeue();
        _text?.IsActive = false;
    }
}
