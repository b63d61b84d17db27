/*
 * Keeps the progress of one objective, fills the model that shows it and plays its opening and
 * closing clips. Once spawned it files itself with the director, and its networked number starts
 * ConfigureAsync, which waits for the match data and, on the authority, subscribes a tracker to
 * the heisters' events. Counts from the tracker or a timer reach the model, IsComplete compares
 * them with the config, and the director reads that to move the chain on through
 * SetCurrentObjective.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>One step of a level's chain. It counts from the launch on, so a crew that is ahead is never sent back.</summary>
public sealed partial class LevelObjective
    : NetworkBehaviour,
        IHandleNetworkValueChanges,
        IProvideModelOutput<LevelObjective.Model>
{
    private readonly Model _model = new();

    [AutoGet]
    internal NetworkedGenericGameEventTracker? _eventTracker;

    [Inject]
    private LevelObjectiveDirector _director = null!;

    [Inject]
    private MetaDataConstraintsFactory _constraintsFactory = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    [Inject]
    private Locator<IObjectiveBanner> _bannerLocator = null!;

    [Inject(Optional = true)]
    private UISounds? _uiSounds;

    /// <summary>
    /// Null until ConfigureAsync has its data; until then the objective is neither complete,
    /// announced nor heard.
    /// </summary>
    private Config? _config;
    private MatchMode? _matchMode;
    /// <summary>
    /// Also set when the opening was passed over in silence; the closing clip requires it.
    /// </summary>
    private bool _playedObjectiveAudio;

    // Done before this peer came, and so not worth a word.
    private bool _isOldNews;

    /// <summary>The authority's word on whether it is the current one.</summary>
    [Networked(nameof(OnActiveChanged))]
    public partial bool Active { get; private set; }

    /// <summary>Its place in the level's list, from 1.</summary>
    [Networked(nameof(OnNumberChanged))]
    public partial sbyte LevelObjectiveNumber { get; internal set; }

    public ReactiveProperty<bool> IsCurrentObjective { get; } = new();

    /// <summary>When this peer made it the current one; 0 before.</summary>
    public float ActivateTime { get; private set; }
    public bool PlayedNotification { get; private set; }
    /// <summary>
    /// A count of 5 completes an amount of 3, and an amount of 0 is complete as soon as the config
    /// is there.
    /// </summary>
    public bool IsComplete => _config is not null && _model.CurrentAmount.Value >= _config.AmountToComplete;
    public string StartAudioClip => _config?.StartAudioClip ?? "";
    public string ObjectiveCompletedAudioClipName => _config?.EndAudioClip ?? "";

    public Model GetModel() => _model;

    /// <summary>
    /// Runs on each peer as its own director walks the chain, but only the authority's call reaches
    /// the networked Active.
    /// </summary>
    public void SetCurrentObjective(bool isCurrent)
    {
        if (HasStateAuthority)
        {
            Active = isCurrent;
        }

        // Kept when the step ends, so that 0 still means it was never current here.
        ActivateTime = isCurrent ? Runner.SimulationTime : ActivateTime;
        IsCurrentObjective.Value = isCurrent;
    }

    /// <summary>
    /// A count that comes before the config is kept in the model, and IsComplete takes it up once
    /// the config is set.
    /// </summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _model.CurrentAmount.Value = tracker.Value;

    public void UpdateTimer(int seconds) => _model.CurrentAmount.Value = seconds;

    /// <summary>Does nothing until it is configured. What was done ahead is not asked for.</summary>
    public void DisplayObjectiveActivatedNotification()
    {
        if (_config is null)
        {
            return;
        }

        if (!IsComplete && _bannerLocator.TryGetInstance(out var banner))
        {
            banner.ShowObjectiveActivated(_config.DescriptionOverride);
        }

        // Set even if no banner was shown: the director checks for completion only after this, so
        // the chain would stall without it.
        PlayedNotification = true;
    }

    public override string ToString() =>
        this.HasValidObject()
            ? $"{_model}, Active : {Active}, LevelObjectiveNumber : {LevelObjectiveNumber}"
            : base.ToString();

    protected override void Spawned()
    {
        (_config, _playedObjectiveAudio, PlayedNotification, ActivateTime) = (null, false, false, 0);
        // The director sorts by LevelObjectiveNumber, so the number has to be set before this
        // call.
        _director.AddObjective(this);
    }

    protected override void Tick()
    {
        if (_config is null || _playedObjectiveAudio || _isOldNews || ActivateTime == 0)
        {
            return;
        }

        if (_matchMode is { Object.IsValid: true, CurrentState: not MatchMode.State.WaitingToStart })
        {
            // A step that was done ahead opens silently, yet still counts as opened, so its
            // closing clip can play.
            Say(IsComplete ? "" : StartAudioClip);
            _playedObjectiveAudio = true;
        }
    }

    protected override void OnDestroy() => IsCurrentObjective.Dispose();

    /// <summary>
    /// Follows the networked Active, not this peer's own walk. If steps 2 and 3 are both complete
    /// and 3 has a closing clip, step 2 stays quiet.
    /// </summary>
    private void OnActiveChanged()
    {
        // Of steps that end together, the last one's praise is enough.
        if (!Active && _playedObjectiveAudio && !_director.HasPraiseAfter(this))
        {
            Say(ObjectiveCompletedAudioClipName);
        }
    }

    private void Say(string clip)
    {
        if (!string.IsNullOrEmpty(clip))
        {
            _uiSounds?.QueueObjectiveClip(clip);
        }
    }

    private void OnNumberChanged()
    {
        // Numbers start at 1, so 0 means that none has been given yet.
        if (LevelObjectiveNumber != 0)
        {
            ConfigureAsync(LevelObjectiveNumber).Forget();
        }
    }

    private async Task ConfigureAsync(int number)
    {
        var match = await _matchConfigLocator.ToTask(DestroyToken);
        var instance = await _matchInstanceDataLocator.ToTask(DestroyToken);
        _matchMode = await _matchModeLocator.ToTask(DestroyToken);
        // The object may have lost its network state during the waits, and the steps below depend
        // on it.
        if (!this.HasValidObject())
        {
            return;
        }

        // Number 1 reads entry 0. The list must be the one the director spawned from, or the
        // numbers would point at other steps.
        _config = match.GetLevelConfig(instance.Difficulty).LevelObjectives[number - 1].Config;
        _model.Unit.Value = _config.Unit;
        _model.AmountToComplete.Value = _config.AmountToComplete;
        _model.Icon.Value = _config.ObjectiveIcon;
        _model.Description.Value = Config.GetDescription(_config);
        // Judged once, on arrival: a client that finds 3 of 3 already counted plays neither clip.
        // Without a tracker the comparison with null is false.
        _isOldNews = !HasStateAuthority && _eventTracker?.Value >= _config.AmountToComplete;
        // Comes after _config is set, because the template is read from it.
        SetupEventTracking();
    }

    private void SetupEventTracking()
    {
        // Only the authority counts events. A timed objective has no template and gets its seconds
        // through UpdateTimer.
        if (HasStateAuthority && _eventTracker is not null && _config?.GameEventTrackerTemplate is { } template)
        {
            var tracker = new GenericGameEventTracker(template).Build(_constraintsFactory);
            _director.GetObjectiveForwardingEventPublisher().Subscribe(tracker);
            _eventTracker.GenericGameEventTracker = tracker;
        }
    }
}
