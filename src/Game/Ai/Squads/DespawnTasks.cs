/*
 * Behaviour tasks by which a squad agrees on one way out. FindDespawn chooses a point and writes
 * it to its parameters, AssignSquadDespawn stores it on the squad, and AssignSquadMemberDespawn
 * copies it from there to the members. Each member can then test for it and fetch its position.
 * The steps depend on that order, since each one reads what the one before has stored.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Makes up his mind to leave, and finds a way out. All of the match take the ways in turn.</summary>
public sealed class FindDespawn : ActionTask<AiAgent>
{
    /// <summary>
    /// Kept between runs, so an agent that starts this task again goes for the same point and uses
    /// up no further turn.
    /// </summary>
    private DespawnPoint? _chosenDespawnPoint;

    [field: Serialized]
    public Parameter<DespawnPoint> DespawnPoint { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> MovementPos { get; init; } = new();

    protected override void Start()
    {
        var points = Agent.MatchResources.DespawnPoints;
        if (_chosenDespawnPoint is null && points.Count > 0)
        {
            // With 3 points and Next at 4, this takes point 4 % 3 = 1 and leaves Next at 5 for
            // whoever asks after him.
            _chosenDespawnPoint = points[Agent.Application.Facility<Rotation>().Next++ % points.Count];
        }

        if (_chosenDespawnPoint is null)
        {
            Agent.Application.Log.Error($"AI {Agent.SceneObject.Name} could not find despawn point");
            End(success: false);
            return;
        }

        (DespawnPoint.Value, MovementPos.Value) = (_chosenDespawnPoint, _chosenDespawnPoint.Transform.Position);
        // One half of AiAgent.WantsToDespawn, which also needs the agent to be alive and
        // despawnable. Squad.ResetSquadResources takes it back.
        Agent.Status!.RequestingDespawn = true;
        End(success: true);
    }

    private sealed class Rotation
    {
        public int Next { get; set; }
    }
}

public sealed class AssignSquadDespawn : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<DespawnPoint> DespawnPoint { get; init; } = new();

    protected override void Start()
    {
        if (DespawnPoint.Value is { } point)
        {
            // Success hangs on the point alone: without a squad nothing is stored, and the task
            // still succeeds.
            Agent.TeamResources.Squad?.DespawnPoint = point;
        }

        End(success: DespawnPoint.Value is not null);
    }
}

/// <summary>Lets all of his squad leave by the same way.</summary>
public sealed class AssignSquadMemberDespawn : ActionTask<AiAgent>
{
    protected override void Start()
    {
        if (Agent.TeamResources.Squad is { DespawnPoint: { } point } squad)
        {
            foreach (var member in squad.SquadMembers)
            {
                // PoliceArrival reads this too: a member with a point counts as leaving and does
                // not set off the sign.
                member.TeamResources.DespawnPoint = point;
            }

            End(success: true);
            return;
        }

        End(success: false);
    }
}

public sealed class HasAssignedDespawn : ConditionTask<AiAgent>
{
    public override string Label => "Has Assigned Despawn";

    protected override bool Check() => Agent.TeamResources.DespawnPoint is not null;
}

/// <summary>Where his squad leaves. Fails if it has not said.</summary>
public sealed class GetAssignedDespawnPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> DespawnPosition { get; init; } = new();

    protected override void Start()
    {
        var point = Agent.TeamResources.DespawnPoint;
        if (point is not null)
        {
            DespawnPosition.Value = point.Transform.Position;
        }

        End(success: point is not null);
    }
}
