using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The clock of a match, in whole seconds. It ends the match at the level's limit, and sounds the last moments.</summary>
public sealed partial class MatchTimer : NetworkBehaviour, IMatchEndedCondition, IMatchStateChangedHandler
{
    private const float ThrottlePeriod = 1;

    /// <summary>Whoever comes in later than so many seconds after a warning was due is not told a time that is no longer true.</summary>
    private const int LatestWarning = 5;

    [Serialized]
    internal int _timeRemainingToPlayEscalatingSound = 30;

    [Serialized]
    internal int _timeRemainingToPlayCountdownSound = 5;

    [Serialized]
    internal int _timeRemainingToPlayEndSound;

    [Serialized]
    internal bool _playEscalatingSound = true;

    [Serialized]
    internal bool _playCountdownSound = true;

    [Serialized]
    internal bool _playEndSound = true;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceDataLocator = null!;

    [Inject]
    private LevelObjectiveDirector _levelObjectiveDirector = null!;

    [Inject]
    private UISounds _uiSounds = null!;

    [Inject(Optional = true)]
    private Locator<IPlayerAlerts>? _playerAlertsLocator;

    private readonly List<Cue> _cues = [];

    /// <summary>Minutes before the end at which a crew that is not done yet is told what it will lose.</summary>
    private readonly Stack<int> _warnings = [];

    private Throttler _throttler = new(ThrottlePeriod);
    internal int _limit;
    internal int _overtimeSeconds;
    private bool _initialized;
    private bool _timerStarted;
    private bool _isOver;
    private SimulationOutput _simulationOutput;

    /// <summary>Seconds since the play began; it goes on counting after the end.</summary>
    [Networked]
    public partial int CurrentTime { get; internal set; }

    /// <summary>The limit with its overtime, once that has begun; 0 is none.</summary>
    public int MatchTimeInSeconds => _limit + (OvertimeActivated ? _overtimeSeconds : 0);

    public bool CanStartOvertime =>
        CurrentTime >= _limit && _overtimeSeconds >= 1 && !OvertimeActivated && _levelObjectiveDirector.OnLastObjective;

    /// <summary>Networked, since a peer that judged by its own count of seconds would show a clock that has run out.</summary>
    [Networked]
    private partial bool OvertimeActivated { get; set; }

    public SimulationOutput GetSimulationOutput() => _simulationOutput;

    public bool CheckMatchEnded() => _limit != 0 && CurrentTime >= MatchTimeInSeconds;

    /// <summary>Lets the match go on after its time is up. Only the authority may call it.</summary>
    public void StartOvertime() => OvertimeActivated = true;

    public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState)
    {
        _timerStarted |= newState is MatchMode.State.InProgress or MatchMode.State.DisplayingResults;
        _isOver |= newState >= MatchMode.State.DisplayingResults;
    }

    protected override void Start() => ReadLevelAsync().Forget();

    protected override void Tick()
    {
        if (HasStateAuthority && _initialized && _timerStarted && _throttler.TryTick(Runner.DeltaTime))
        {
            CurrentTime++;
            if (CanStartOvertime)
            {
                StartOvertime();
            }
        }
    }

    protected override void PublishOutputs()
    {
        if (_initialized)
        {
            _simulationOutput = new(MatchTimeInSeconds - CurrentTime, OvertimeActivated);
        }
    }

    protected override void Render()
    {
        for (var index = _cues.Count - 1; _timerStarted && index >= 0; index--)
        {
            if (_cues[index] is var cue && cue.TimeRemaining >= _simulationOutput.TimeRemainingInSeconds)
            {
                _cues.RemoveAt(index);
                _uiSounds.PlayMatchSoundBank(cue.Sound);
            }
        }

        var left = _simulationOutput.TimeRemainingInSeconds;
        if (_timerStarted && !_isOver && _warnings.TryPeek(out var minutes) && left <= 60 * minutes)
        {
            _warnings.Pop();
            if (left >= 60 * minutes - LatestWarning)
            {
                WarnCrew(minutes);
            }
        }
    }

    /// <summary>Whoever only has to leave yet has earned it already.</summary>
    private void WarnCrew(int minutes)
    {
        if (
            _levelObjectiveDirector.OnLastObjective
            || _levelObjectiveDirector.GetModel().CurrentLevelObjective.Value is not { } asked
        )
        {
            return;
        }

        var isMoney = asked.Unit.Value == LevelObjective.Unit.Dollars;
        _uiSounds.QueueObjectiveClip(minutes == 1 ? "OneMinuteLeft" : "TwoMinutesLeft");
        if (_playerAlertsLocator?.TryGetInstance(out var alerts) == true)
        {
            alerts.CreateTimeShortAlert(
                minutes,
                isMoney ? asked.AmountToComplete.Value - asked.CurrentAmount.Value : 0
            );
        }
    }

    private async Task ReadLevelAsync()
    {
        var config = await _matchConfigLocator.ToTask();
        var difficulty = (await _matchInstanceDataLocator.ToTask()).Difficulty;
        var level = config.GetLevelConfig(difficulty);
        (_limit, _overtimeSeconds, _initialized) = (level.TimeLimitInSeconds, level.OvertimeSeconds, true);
        _simulationOutput = new(_limit, false);
        if (difficulty != Difficulty.Tutorial)
        {
            AddCue(_playEscalatingSound, "MatchEscalates", _timeRemainingToPlayEscalatingSound);
            AddCue(_playCountdownSound, "MatchCountdown", _timeRemainingToPlayCountdownSound);
            AddCue(_playEndSound, "MatchEnd", _timeRemainingToPlayEndSound);
        }

        if (difficulty != Difficulty.Tutorial && config.MatchModeCategory == MatchModeCategory.Heist && _limit > 0)
        {
            _warnings.Push(1);
            _warnings.Push(2);
        }
    }

    private void AddCue(bool isUsed, string sound, int timeRemaining)
    {
        if (isUsed)
        {
            _cues.Add(new(sound, timeRemaining));
        }
    }

    public readonly record struct SimulationOutput(int TimeRemainingInSeconds, bool OvertimeActivated);

    private readonly record struct Cue(string Sound, int TimeRemaining);
}
