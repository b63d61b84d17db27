/*
 * Keeps places in a level that a squad can hold, and lets an agent claim one. The task gathers the
 * scene's objectives in Init, and on Start hands the nearest one not in use to the agent's squad
 * and writes it to its parameter. An objective is in use exactly as long as it holds a squad
 * reference.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A place that one squad at a time is to hold.</summary>
public sealed class SquadObjective : Component
{
    [Serialized]
    internal CoverGroup _coverGroup = null!;

    private SquadManager.Squad? _squadInUse;

    /// <summary>Until the squad has something else to do.</summary>
    public bool InUse => _squadInUse is not null;

    public CoverGroup ObjectiveCoverGroup => _coverGroup;

    /// <summary>
    /// Null frees it just as FreeObjective does. A squad already held here is replaced without
    /// being told.
    /// </summary>
    public void UseObjective(SquadManager.Squad? squad) => _squadInUse = squad;

    public void FreeObjective() => _squadInUse = null;
}

/// <summary>Takes the nearest place that no other squad has. Fails if there is none.</summary>
public sealed class GetSquadObjective : ActionTask<AiAgent>
{
    private List<SquadObjective> _levelSquadObjectives = [];

    [field: Serialized]
    public Parameter<SquadObjective> SquadObjective { get; init; } = new();

    protected override string? Init()
    {
        _levelSquadObjectives = Agent.Application.Scenes.FindAll<SquadObjective>();
        return _levelSquadObjectives.Count > 0 ? null : "AI Could not find any squad objectives in the scene.";
    }

    protected override void Start()
    {
        var (nearest, least) = (default(SquadObjective), float.MaxValue);
        foreach (var objective in _levelSquadObjectives)
        {
            // Squared distances sort like real ones, 3 and 4 metres as 9 and 16. Of two equally
            // near, the earlier in the list wins.
            if (
                !objective.InUse
                && Vector3.DistanceSquared(objective.Transform.Position, Agent.Transform.Position) is var distance
                && distance < least
            )
            {
                (nearest, least) = (objective, distance);
            }
        }

        if (nearest is not null)
        {
            Agent.TeamResources.Squad?.TakeObjective(nearest);
            SquadObjective.Value = nearest;
        }

        End(success: nearest is not null);
    }
}
