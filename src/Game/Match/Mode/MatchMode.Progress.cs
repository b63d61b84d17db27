/*
 * Moves the match from waiting to the end of its results, on the authority alone. The mode's Tick
 * calls Advance, which starts play after the countdown, asks the timer and the Heist objectives on
 * every tick, and leaves the slower looks to Check. Each step goes through SetCurrentState, whose
 * networked change has the handlers told. FindConditions must have filled the two lists first,
 * which Awake sees to.
 */
using System.Reactive.Subjects;
using Engine.Content;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Match;

// The authority's steps from waiting to the end of the results.
public sealed partial class MatchMode
{
    [AutoGet]
    internal ObjectivesCompleteMatchEndCondition? _objectivesCompleteMatchEndCondition;

    private readonly Subject<bool> _matchEndConditionsMet = new();
    private List<IMatchStartCondition> _startConditions = [];
    private List<IMatchEndedCondition> _endConditions = [];
    private float _nextCheckTime;
    /// <summary>
    /// Type name of the condition that ended play, kept for the analytics sent later; null until
    /// then.
    /// </summary>
    private string? _endConditionName;

    /// <summary>Emits once on the authority, as the play ends. Completes on every peer with the despawn at the latest.</summary>
    public IObservable<bool> MatchEndConditionsMet => _matchEndConditionsMet;

    private void FindConditions()
    {
        _startConditions = SceneObject.GetAll<IMatchStartCondition>();
        _endConditions = SceneObject.GetAll<IMatchEndedCondition>();
    }

    private void Advance()
    {
        // The start time lies a second after the countdown is announced, so the default of 5
        // seconds lets play begin 6 seconds after that.
        if (CurrentState == State.Countdown && Now >= MatchCountdownStartTime + _countdownSeconds)
        {
            Begin();
        }

        if (CurrentState == State.InProgress)
        {
            TryEndBy(_matchTimer);
            TryEndBy(_matchModeCategory == MatchModeCategory.Heist ? _objectivesCompleteMatchEndCondition : null);
        }

        if (Now >= _nextCheckTime)
        {
            // Counted from now, so a duration of 0 lets the next tick check again.
            _nextCheckTime = Now + _checkDuration;
            Check();
        }
    }

    private void Check()
    {
        switch (CurrentState)
        {
            case State.WaitingToStart:
                CheckStart();
                break;
            case State.InProgress:
                CheckEnd();
                break;
            case State.DisplayingResults when HaveAllSeenResults():
                SetCurrentState(State.Ending);
                break;
        }
    }

    private void CheckStart()
    {
        if (TimeSinceLaunch > StartMatchTimeoutSeconds)
        {
            var unmet = _startConditions.Where(condition => !condition.CheckMatchStarted(this));
            _logger.LogError("StartMatchTimeout: {0}", string.Join(", ", unmet));
            SetCurrentState(State.Timeout);
        }

        // One unmet condition holds the match back; an empty list starts the countdown at once.
        foreach (var condition in _startConditions)
        {
            if (!condition.CheckMatchStarted(this))
            {
                return;
            }
        }

        SetCurrentState(State.Countdown);
    }

    private void Begin()
    {
        _logger.LogInformation("MatchMode: Match started...");
        SetCurrentState(State.InProgress);
        _levelObjectiveDirector?.SetFirstObjectiveActive();
        _analyticsFacade?.WriteTitleEventAsync(
            "MatchStarted",
            "QueueName",
            MatchInput.MatchmakingQueueEntry.MatchmakingQueueName,
            "WaitTime",
            Now
        );
        MatchStartTime = Now;
    }

    private void CheckEnd()
    {
        foreach (var condition in _endConditions)
        {
            if (TryEndBy(condition))
            {
                return;
            }
        }
    }

    /// <summary>
    /// Ends play if the condition is met, and tells whether it did. Null counts as unmet, so a mode
    /// without a timer or objectives can pass its empty field.
    /// </summary>
    private bool TryEndBy(IMatchEndedCondition? condition)
    {
        if (condition?.CheckMatchEnded() != true)
        {
            return false;
        }

        // Subscribers hear of the end while the state is still InProgress.
        _matchEndConditionsMet.OnNext(true);
        _matchEndConditionsMet.OnCompleted();
        _endConditionName = condition.GetType().Name;
        _logger.LogInformation("Match ended by condition: {0}", _endConditionName);
        MatchEndTime = Now;
        SetCurrentState(State.DisplayingResults);
        return true;
    }
}
