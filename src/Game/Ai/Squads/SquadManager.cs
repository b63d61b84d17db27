/*
 * Hands out tasks to squads from a stock that each phase sets anew. InitializeAsync makes the
 * pool, waits for the level's terms and fills both dictionaries, which RequestTask and Update rely
 * on. RequestTask picks a task, takes one from its stock and moves the squad to that task's list.
 * Update walks these lists, refreshes living squads and returns dead ones to the pool along with
 * their place.
 */
using Engine.Async;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Gives the squads of an assault their tasks, on the authority. What is to be had changes with its phase.</summary>
public sealed partial class SquadManager : SimulationBehaviour, IProvideSquads, IHandlePvePhaseChanges
{
    private static readonly SquadTask[] AllSquadTasks = Enum.GetValues<SquadTask>();

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private Locator<MatchConfig> _matchConfigLocator = null!;

    [Inject]
    private Locator<MatchInstanceData> _matchInstanceLocator = null!;

    /// <summary>
    /// How many more squads may take each task: 0 means none, and a negative number means no limit.
    /// </summary>
    private readonly Dictionary<SquadTask, int> _taskAvailability = [];
    private readonly Dictionary<SquadTask, List<Squad>> _taskAssignment = [];
    private ObjectPool<Squad> _squadPool = null!;
    private AvailableSquadTasksAsset? _config;
    private PhaseManager.Phase _currentPhase;
    private int _coverGroupObjectivesCount;

    public enum SquadTask
    {
        None = 0,

        /// <summary>Hold the covers round what the crew is after.</summary>
        SecureObjective = 1,
        HuntHeister = 2,

        /// <summary>Hold covers somewhere between the crew and the street.</summary>
        FormPerimeter = 3,
        Retreat = 4,
    }

    public Squad GetNewSquad()
    {
        var squad = _squadPool.Acquire();
        // A pooled squad may have served before, so Reset empties it before anybody joins.
        squad.Initialize(this);
        squad.Reset();
        return squad;
    }

    ISquad IProvideSquads.GetNewSquad() => GetNewSquad();

    public int CountSquads(SquadTask task) => _taskAssignment.TryGetValue(task, out var squads) ? squads.Count : 0;

    public void OnPvePhaseChanged(PhaseManager.Phase previousPhase, PhaseManager.Phase newPhase)
    {
        _currentPhase = newPhase;
        // The stock is renewed first, then the squads are told to ask again. One without a task is
        // in no list, but its RefreshTask is true anyway.
        ReadAvailability();
        foreach (var squad in _taskAssignment.Values.SelectMany(squads => squads))
        {
            squad.OnPvePhaseChanged(previousPhase, newPhase);
        }
    }

    /// <summary>Throws if the phase has no task without a limit and all others are taken.</summary>
    /// <returns>The preferred task, if it is to be had.</returns>
    public SquadTask RequestTask(Squad squad, SquadTask preferred)
    {
        // While the level's terms are not known the minimum is 0, so the perimeter counts as
        // formed.
        var isPerimeterFormed = CountSquads(SquadTask.FormPerimeter) >= (_config?.MinimumSquadsToFormPerimeter ?? 0);
        var availability = _taskAvailability.GetValueOrDefault(preferred);
        // An unlimited perimeter is refused once enough squads form it; one with places left is
        // still granted.
        var isWanted = !(preferred == SquadTask.FormPerimeter && availability < 0 && isPerimeterFormed);
        // If the wish fails during Engaging, a missing perimeter is filled next, whatever its
        // stock. Otherwise any free task will do.
        var task =
            preferred != SquadTask.None && availability != 0 && isWanted ? preferred
            : _currentPhase == PhaseManager.Phase.Engaging && !isPerimeterFormed ? SquadTask.FormPerimeter
            : FindFreeTask();
        // Compares with the squad's CurrentTask, which the squad itself changes only after this
        // method has returned.
        AssignSquad(squad, task);
        return task;
    }

    private SquadTask FindFreeTask()
    {
        var unlimited = SquadTask.None;
        foreach (var task in AllSquadTasks)
        {
            // Retreat counts as 0 here, so a squad gets it only by asking for it.
            var availability = task == SquadTask.Retreat ? 0 : _taskAvailability.GetValueOrDefault(task);
            if (availability > 0)
            {
                return task;
            }

            // Limited tasks go first, in enum order; an unlimited one is only remembered, and the
            // last of them wins. With HuntHeister at -1 and FormPerimeter at 2 the result is
            // FormPerimeter, and with the latter at 0 it is HuntHeister.
            unlimited = availability < 0 ? task : unlimited;
        }

        return unlimited != SquadTask.None
            ? unlimited
            : throw new InvalidOperationException(
                "A squad is requesting a task, but no tasks are available. There should always be a default squad task available."
            );
    }

    protected override void Start() => InitializeAsync().Forget();

    protected override void Update()
    {
        foreach (var (task, squads) in _taskAssignment)
        {
            // Runs backwards, so that RemoveAt does not shift squads that are still to be visited.
            for (var index = squads.Count - 1; index >= 0; index--)
            {
                var squad = squads[index];
                if (squad.IsAlive())
                {
                    squad.UpdateCentroid();
                    continue;
                }

                squads.RemoveAt(index);
                squad.Reset();
                _squadPool.Release(squad);
                // Gives the place back, from 1 to 2 for instance. A negative stock has to stay as
                // it is, or -1 would become 0 and close the task.
                if (_taskAvailability[task] >= 0)
                {
                    _taskAvailability[task]++;
                }
            }
        }
    }

    private async Task InitializeAsync()
    {
        // Comes before the first await, so the pool exists as soon as Start has run.
        _squadPool = _objectPoolRoot.GetPool<Squad>(inject: false);
        var match = await _matchInstanceLocator.ToTask(DestroyToken);
        var level = (await _matchConfigLocator.ToTask(DestroyToken)).GetLevelConfig(match.Difficulty);
        _config =
            level.AvailableSquadTasks
            ?? throw new InvalidOperationException(
                "SquadManager could not find available squad tasks asset in level config. Squads will not be assigned tasks properly"
            );
        _coverGroupObjectivesCount = Application.Scenes.FindAll<CoverGroup>().Count(group => group.IsObjective);
        foreach (var task in AllSquadTasks)
        {
            // None gets its entries too, since AssignSquad looks up the list of a new squad's
            // CurrentTask, which is None.
            _taskAssignment[task] = new(5);
            _taskAvailability[task] = 0;
        }

        ReadAvailability();
    }

    /// <summary>A heist that is loud from its start has its first phase before the level's terms are known.</summary>
    private void ReadAvailability()
    {
        if (_config is null || _currentPhase == PhaseManager.Phase.None)
        {
            return;
        }

        var configured = _config.AvailableSquadTasks[_currentPhase];
        foreach (var task in AllSquadTasks)
        {
            // None keeps its 0, so it is never handed out as a task.
            if (task != SquadTask.None)
            {
                // No more squads than there are covers to hold: 3 configured with 2 objective
                // groups gives 2. A configured -1 stays -1 and so without limit.
                _taskAvailability[task] =
                    task == SquadTask.SecureObjective
                        ? Math.Min(configured[task], _coverGroupObjectivesCount)
                        : configured[task];
            }
        }
    }

    private void AssignSquad(Squad squad, SquadTask task)
    {
        if (_taskAvailability[task] > 0)
        {
            _taskAvailability[task]--;
        }

        // A squad that keeps its task uses up a place in the new stock but is not listed twice.
        if (task != squad.CurrentTask)
        {
            _taskAssignment[squad.CurrentTask].Remove(squad);
            _taskAssignment[task].Add(squad);
        }
    }
}
