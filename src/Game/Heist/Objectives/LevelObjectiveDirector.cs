using Engine.Injection;
using Engine.Net;
using Engine.Reactive;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Walks the chain of a level's objectives. Every peer does so by itself, from the counts that it is sent.</summary>
public sealed class LevelObjectiveDirector : SimulationBehaviour, IProvideModelOutput<LevelObjectiveDirector.Model>
{
    private readonly LinkedList<LevelObjective> _levelObjectives = [];
    private readonly Model _model = new();

    [Inject]
    private NetworkRunner _session = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    [Inject]
    private ILogger _logger = null!;

    [Inject(Optional = true)]
    private AnalyticsFacade? _analyticsFacade;

    [Inject(Optional = true)]
    private SimpleAnalyticsFacade? _simpleAnalyticsFacade;

    [Inject(Optional = true)]
    private MatchInput? _matchInput;

    private LinkedListNode<LevelObjective>? _currentLevelObjective;

    /// <summary>Whether the objectives have been spawned, which only the authority knows.</summary>
    public bool SpawnedObjectives { get; private set; }

    public bool OnLastObjective => _currentLevelObjective is { Next: null };

    public Model GetModel() => _model;

    public Task SpawnObjectivesForMatch(MatchConfig matchConfig, Difficulty difficulty)
    {
        var entries = matchConfig.GetLevelConfig(difficulty).LevelObjectives;
        _logger.LogDebug(
            "LevelObjectiveDirector: Retrieved level config for MatchConfig {0}! It contains {1} level objectives.",
            matchConfig.Id,
            entries.Count
        );
        foreach (var (index, entry) in entries.Index())
        {
            _session.Spawn(entry.LevelObjective, beforeSpawned: each => each.LevelObjectiveNumber = (sbyte)(index + 1));
        }

        if (_levelObjectives.Count == 0)
        {
            _logger.LogWarning(
                "LevelObjectiveDirector: There are no level objectives for the scene : {0}. Level Objective Director may not be needed for this match mode.",
                matchConfig.Id
            );
        }

        SpawnedObjectives = true;
        return Task.CompletedTask;
    }

    /// <summary>Files an objective under its number, whatever order they reach this peer in.</summary>
    public void AddObjective(LevelObjective objective)
    {
        var next = _levelObjectives.First;
        while (next is not null && next.Value.LevelObjectiveNumber <= objective.LevelObjectiveNumber)
        {
            next = next.Next;
        }

        _ = next is null ? _levelObjectives.AddLast(objective) : _levelObjectives.AddBefore(next, objective);
    }

    /// <summary>Starts the chain, unless it has already moved on.</summary>
    public void SetFirstObjectiveActive()
    {
        if (_model.CompleteObjectiveCount.Value == 0 && _levelObjectives.First is { } first)
        {
            MoveTo(first);
            first.Value.SetCurrentObjective(true);
        }
    }

    public void ActivateNextObjective()
    {
        if (_currentLevelObjective is not { Next: { } next } current)
        {
            return;
        }

        current.Value.SetCurrentObjective(false);
        next.Value.SetCurrentObjective(true);
        MoveTo(next);
        _model.CompleteObjectiveCount.Value++;
    }

    /// <summary>False for a level without objectives.</summary>
    public bool CheckObjectivesComplete()
    {
        foreach (var objective in _levelObjectives)
        {
            if (!objective.IsComplete)
            {
                return false;
            }
        }

        return _levelObjectives.Count > 0;
    }

    /// <summary>Whether the crew has done the next steps too, and one of them ends with a word over the radio.</summary>
    public bool HasPraiseAfter(LevelObjective objective)
    {
        var next = _levelObjectives.Find(objective)?.Next;
        while (next is { Value: { IsComplete: true, ObjectiveCompletedAudioClipName: "" } })
        {
            next = next.Next;
        }

        return next is { Value.IsComplete: true };
    }

    public bool IsCurrentObjective(SceneObject sceneObject) => _currentLevelObjective?.Value.SceneObject == sceneObject;

    public ForwardingGameEventPublisher GetObjectiveForwardingEventPublisher() =>
        _teamManager.GetOrCreateTeamForwardingGameEventPublisher(NetworkTeamId.Heisters);

    public void LogObjectives()
    {
        foreach (var objective in _levelObjectives)
        {
            _logger.LogDebug("Level Objective : ({0})", objective);
        }
    }

    protected override void Tick()
    {
        if (_currentLevelObjective is not { Value: var current })
        {
            MoveTo(_levelObjectives.First);
        }
        else if (current.HasValidObject())
        {
            Follow(current);
        }
    }

    private void Follow(LevelObjective current)
    {
        if (!current.PlayedNotification)
        {
            current.DisplayObjectiveActivatedNotification();
        }
        else if (current.IsComplete)
        {
            Finish(current);
        }
        else if (current.Active && !current.IsCurrentObjective.Value)
        {
            // The match began before this peer had the chain.
            current.SetCurrentObjective(true);
        }
    }

    private void Finish(LevelObjective objective)
    {
        if (HasStateAuthority && objective.Active)
        {
            _analyticsFacade?.WriteTitleEventAsync("LevelObjectiveComplete", "Name", objective.CleanName());
            if (_matchInput is { IsTutorial: true })
            {
                _simpleAnalyticsFacade?.WriteBreadcrumbEvent($"TUTORIAL_{objective.CleanName()}");
            }
        }

        objective.SetCurrentObjective(false);
        ActivateNextObjective();
    }

    private void MoveTo(LinkedListNode<LevelObjective>? node)
    {
        _currentLevelObjective = node;
        _model.CurrentLevelObjective.Value = node?.Value.GetModel();
    }

    /// <summary>Where the crew stands in the chain.</summary>
    public sealed class Model
    {
        /// <summary>
        /// The objective to work on; null in a match without any. The last one stays when it is done.
        /// </summary>
        public ReactiveProperty<LevelObjective.Model?> CurrentLevelObjective { get; } = new();

        /// <summary>How many lie before the current one.</summary>
        public ReactiveProperty<int> CompleteObjectiveCount { get; } = new();
    }
}
