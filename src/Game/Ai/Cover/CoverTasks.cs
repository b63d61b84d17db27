using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Takes the best free cover against the heisters. Fails if there is none near.</summary>
public sealed class GetAndLockCover : ActionTask<AiAgent>
{
    private const float EyeHeight = 1.55f;
    private const float LeastDistance = 4;
    private const float LongestWay = 20;

    private readonly List<AiAgent> _enemies = [];
    private readonly ReachableGround _reach = new();

    [field: Serialized]
    public Parameter<Cover> Cover { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> CoverPosition { get; init; } = new();

    /// <summary>Only covers count over which he can fire at this one, whoever else there is.</summary>
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override string? Init() => Agent.CoverFinder is null ? "its object has no CoverFinder" : null;

    protected override void Start()
    {
        _enemies.Clear();
        if (Target.Value is { Status.LastUpdateTime: >= 0 } target)
        {
            _enemies.Add(target);
        }
        else
        {
            AddHeisters();
        }

        Cover.Value = FindCover();
        if (Cover.Value is { } best)
        {
            CoverPosition.Value = best.Position;
            Agent.CoverFinder!.LockCover(best, Agent);
        }

        End(success: Cover.Value is not null);
    }

    private Cover? FindCover()
    {
        _reach.Survey(Agent, LongestWay);
        foreach (var (cover, _) in Agent.CoverFinder!.SearchForCover(Agent.Status!.CurrWorldPosition, _enemies))
        {
            if (
                _reach.Contains(Agent, cover.Position)
                && (Target.Value is null || CanFireOver(cover, _enemies[0].Status!))
            )
            {
                return cover;
            }
        }

        return null;
    }

    /// <summary>The cover itself only knows how far one sees over it, not what hides the lower half of somebody.</summary>
    private bool CanFireOver(Cover cover, AiAgentStatus target) =>
        Vector3.Distance(cover.Position, target.CurrWorldPosition) > LeastDistance
        && CoverMath.GetShootingPoses(cover, target.CurrWorldPosition) == CoverDefs.Pose.Standing
        && !Agent.Application.Physics.Linecast(
            cover.Position + new Vector3(0, EyeHeight, 0),
            target.CurrentSpineHitboxWorldPosition,
            LayerMaskCache.LineOfSightRaycastLayerMask
        );

    private void AddHeisters()
    {
        foreach (var member in Agent.TeamManager!.GetHeisters())
        {
            if (member.IsAlive() && member.SceneObject.Get<AiAgent>() is { Status.LastUpdateTime: >= 0 } heister)
            {
                _enemies.Add(heister);
            }
        }
    }
}

/// <summary>Gives back a cover that it holds, if there is one.</summary>
public sealed class UnlockCover : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Cover> Cover { get; init; } = new();

    protected override void Start()
    {
        if (Cover.Value is { } cover)
        {
            Cover.Value = null;

            // Whoever fell has already given it back.
            if (cover.IsLockedBy(Agent))
            {
                Agent.CoverFinder!.UnlockCover(cover, Agent);
            }
        }

        End(success: true);
    }
}

/// <summary>Where the cover is that his team has given him. Fails without one.</summary>
public sealed class GetAssignedCoverPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> CoverPosition { get; init; } = new();

    protected override void Start()
    {
        var cover = Agent.TeamResources.CurrentCover;
        if (cover is not null)
        {
            CoverPosition.Value = cover.Position;
        }

        End(success: cover is not null);
    }
}

public sealed class HasAssignedCover : ConditionTask<AiAgent>
{
    public override string Label => "Has Assigned Cover";

    protected override bool Check() => Agent.TeamResources.CurrentCover is not null;
}

/// <summary>A point to look at over the cover.</summary>
public sealed class GetCoverAgentLookLocation : ActionTask<AiAgent>
{
    private const float VerticalOffset = 1.4f;

    [field: Serialized]
    public Parameter<Cover> Cover { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> LookLocation { get; init; } = new();

    protected override void Start()
    {
        var cover = Cover.Value!;
        LookLocation.Value = cover.Position + new Vector3(0, VerticalOffset, 0) + cover.CoverDirection.Normalized;
        End(success: true);
    }
}

/// <summary>The nearest place to flee to. Fails in a level without any.</summary>
public sealed class GetMusterPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> MusterPosition { get; init; } = new();

    protected override void Start()
    {
        var points = Agent.MatchResources.MusterPointManager;
        MusterPosition.Value = points?.GetNearestMusterPoint(Agent.Status!.CurrWorldPosition) ?? default;
        End(success: points is not null);
    }
}

/// <summary>Gives the cover back that his team has given him, as soon as its branch is left.</summary>
public sealed class CoverDecorator : EntranceDecorator
{
    protected override void OnLeave()
    {
        var agent = Owner.SceneObject.Require<AiAgent>();
        if (agent.TeamResources.CurrentCover is { } cover && cover.IsLockedBy(agent))
        {
            cover.Unlock(agent);
        }
    }
}
