using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Tells him what his squad is up to. If he leads it, he first asks for a task when there is none.</summary>
public sealed class UpdateSquadInfo : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<bool> IsLeader { get; init; } = new();

    [field: Serialized]
    public Parameter<SquadManager.SquadTask> CurrentTask { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> SquadTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<bool> IsFormationDense { get; init; } = new();

    protected override void Start()
    {
        if (Agent.TeamResources.Squad is not { } squad)
        {
            End(success: false);
            return;
        }

        var leads = squad.Leader == Agent;
        if (leads && squad.RefreshTask)
        {
            squad.GetTaskAssignment();
        }

        (IsLeader.Value, CurrentTask.Value) = (leads, squad.CurrentTask);
        (SquadTarget.Value, IsFormationDense.Value) = (squad.TargetHeister, squad.InDenseFormation);
        End(success: true);
    }
}

/// <summary>Sets all of his squad on somebody.</summary>
public sealed class AssignSquadTarget : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> TargetAgent { get; init; } = new();

    protected override void Start()
    {
        if (TargetAgent.Value is { } target)
        {
            Agent.TeamResources.Squad?.TargetHeister = target;
        }

        End(success: TargetAgent.Value is not null);
    }
}

public sealed class ClearSquadTarget : ActionTask<AiAgent>
{
    protected override void Start()
    {
        Agent.TeamResources.Squad?.TargetHeister = null;
        End(success: true);
    }
}

/// <summary>
/// Takes a place for his squad to which they can get: one that guards what the crew is after, or one between the crew and the
/// squad.
/// </summary>
public sealed class GetCoverGroup : ActionTask<AiAgent>
{
    private readonly ReachableGround _reach = new();

    [field: Serialized]
    public Parameter<bool> IsObjective { get; init; } = new();

    protected override void Start()
    {
        var squad = Agent.TeamResources.Squad;
        if (squad is null || Agent.MatchResources.CoverManager is not { } covers)
        {
            End(success: false);
            return;
        }

        var place = IsObjective.Value
            ? Agent.Transform.Position
            : squad.DetermineOptimalCoverPosition(Agent.TeamManager!.GetHeisters());
        _reach.Survey(Agent);
        squad.TakeCoverGroup(
            covers.GetNearestFreeCoverGroup(
                place,
                IsObjective.Value,
                group => Array.Exists(group.Covers, cover => _reach.Contains(Agent, cover.Position))
            )
        );
        End(success: squad.SquadCoverGroup is not null);
    }
}

/// <summary>Spreads his squad over the covers of its place. Some go without if there are too few that they can get to.</summary>
public sealed class AssignSquadMemberCovers : ActionTask<AiAgent>
{
    private readonly ReachableGround _reach = new();

    protected override void Start()
    {
        if (Agent.TeamResources.Squad is not { SquadCoverGroup: { } group } squad)
        {
            End(success: false);
            return;
        }

        _reach.Survey(Agent);
        foreach (var member in squad.SquadMembers)
        {
            member.TeamResources.UnlockCover(member);
            member.TeamResources.CurrentCover = group.GetNearestFreeCover(
                member.Transform.Position,
                cover => _reach.Contains(Agent, cover.Position)
            );
            member.TeamResources.CurrentCover?.Lock(member);
        }

        End(success: true);
    }
}

/// <summary>Whether the crew has gone so far from the place that his squad holds that nobody will come by.</summary>
public sealed class IsSquadLeftBehind : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> Distance { get; init; } = new();

    protected override bool Check()
    {
        if (Agent.TeamResources.Squad?.SquadCoverGroup is not { } group)
        {
            return false;
        }

        var heisters = Agent.TeamManager!.GetHeisters();
        for (var index = 0; index < heisters.Count; index++)
        {
            if (
                heisters[index].HasValidObject()
                && Vector3.Distance(heisters[index].Transform.Position, group.Centroid) < Distance.Value
            )
            {
                return false;
            }
        }

        return heisters.Count > 0;
    }
}

/// <summary>Gives up the place that his squad holds, and all that goes with it.</summary>
public sealed class FreeSquadCoverGroup : ActionTask<AiAgent>
{
    protected override void Start()
    {
        Agent.TeamResources.Squad?.ResetSquadResources();
        End(success: true);
    }
}
