/*
 * Lets behaviour trees ask whether a deployable is ready or active, find a friendly one, choose
 * ground for a new one and read its range. Results travel through parameters: the device that
 * FindClosestFriendlyDeployable stores is of the type that IsDeployableActive and
 * GetRangeOfDeployable take. TriedDeployable is kept on the agent's status instead, where one task
 * reads it and another clears it. The actions finish within Start, and one that fails leaves its
 * output parameters as they were.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class IsDeployableAbilityReady : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Deploy.DeployType> DeployType { get; init; } = new();

    public override string Label => $"Is {DeployType} Ready";

    protected override bool Check() => Agent.CanDeploy(DeployType.Value);
}

public sealed class IsDeployableActive : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AreaOfEffectBuffApplier> Deployable { get; init; } = new();

    public override string Label => "Is Deployable Active";

    /// <summary>
    /// An empty parameter yields null, which is not true, so it counts as inactive just like a
    /// device without a valid object.
    /// </summary>
    protected override bool Check() => Deployable.Value?.HasValidObject() == true;
}

/// <summary>
/// Asks the registry by kind and team, so no particular device has to be known, unlike in
/// IsDeployableActive.
/// </summary>
public sealed class IsFriendlyDeployableActive : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<DeployableType> DeployableType { get; init; } = new();

    public override string Label => "Friendly Deployable Active";

    protected override bool Check() =>
        Agent.DeployablesRegistry!.IsFriendlyDeployableAvailable(DeployableType.Value, Agent.TeamId);
}

public sealed class TriedDeployable : ConditionTask<AiAgent>
{
    public override string Label => "Tried Deployable";

    protected override bool Check() => Agent.Status!.TriedDeployable;
}

public sealed class ResetTriedDeployable : ActionTask<AiAgent>
{
    protected override void Start()
    {
        Agent.Status!.TriedDeployable = false;
        End(success: true);
    }
}

/// <summary>The nearest thing of that kind that his team has set up. Fails without one.</summary>
public sealed class FindClosestFriendlyDeployable : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<DeployableType> DeployableType { get; init; } = new();

    [field: Serialized]
    public Parameter<AreaOfEffectBuffApplier> Deployable { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> ClosestPosition { get; init; } = new();

    protected override void Start()
    {
        var isThere = Agent.DeployablesRegistry!.TryGetNearbyDeployable(
            DeployableType.Value,
            Agent.TeamId,
            Agent.Status!.CurrWorldPosition,
            out var nearest
        );
        // Device and position are written together, so that they belong to the same find.
        if (isThere)
        {
            (Deployable.Value, ClosestPosition.Value) = (nearest, nearest!.Transform.Position);
        }

        End(success: isThere);
    }
}

/// <summary>Ground near by to which one could walk from here. Fails if he stands at an edge.</summary>
public sealed class GetDeployableLocation : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> DeployableLocation { get; init; } = new();

    [field: Serialized]
    public Parameter<float> DistanceToDeployFromAgent { get; init; } = 1.5f;

    protected override void Start()
    {
        var (random, navigation, here) = (
            Agent.Application.Random,
            Agent.Application.Navigation,
            Agent.Status!.CurrWorldPosition
        );
        // Normalized, so that the length of the step depends on DistanceToDeployFromAgent alone:
        // draws of 0.3 and 0.4 become 0.6 and 0.8, which at 1.5 m is an offset of 0.9 and 1.2.
        var way = new Vector3(random.Range(0f, 1f), 0, random.Range(0f, 1f)).Normalized;
        var from = navigation.FindNearest(here);
        var place = navigation.FindNearest(here + way * DistanceToDeployFromAgent.Value);
        // Both ends need a place on the navigation ground, and the nodes must be connected, or the
        // spot could be near and still not be reached on foot.
        var isReachable = from is not null && place is not null && from.Value.Node.CanReach(place.Value.Node);
        if (isReachable)
        {
            // Stores the point found on the navigation ground, which may lie nearer or farther
            // than the distance asked for.
            DeployableLocation.Value = place!.Value.Position;
        }

        End(success: isReachable);
    }
}

/// <summary>Metres. Fails without a device.</summary>
public sealed class GetRangeOfDeployable : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AreaOfEffectBuffApplier> Deployable { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = new();

    protected override void Start()
    {
        if (Deployable.Value is { } device)
        {
            Range.Value = device.DeployableConfig.DeployableStats.Range;
        }

        End(success: Deployable.Value is not null);
    }
}
