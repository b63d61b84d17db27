using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The nearest in his sight whom the crew has tied up and whom he may free, and a spot on this side of him. Fails without one.</summary>
public sealed class FindCaptive : ActionTask<AiAgent>
{
    private const float ArmsLength = 0.8f;

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = 7f;

    [field: Serialized]
    public Parameter<Vector3> CaptivePosition { get; init; } = new();

    protected override void Start()
    {
        var (nearest, least) = (default(AiAgent), Radius.Value);
        foreach (var target in Agent.PerceptionController.ThePerceived)
        {
            if (
                target.AiAgent is { Status: { IsAlive: true, CharacterStateMachine.IsTied: true } status } captive
                && Agent.DistanceTo(captive) is { } distance
                && distance < least
                && captive.SceneObject.Get<NPCTieDown>() is { CannotTie: false }
                && Agent.IsFreeForMe(status.Interactable!)
                && IsInSight(status.Interactable!)
            )
            {
                (nearest, least) = (captive, distance);
            }
        }

        if (nearest is not null)
        {
            var place = nearest.Transform.Position;
            Agent.CashgrabStatus!.WorkOn(nearest.Status!.Interactable!);
            CaptivePosition.Value = place + (Agent.Transform.Position - place).Normalized * ArmsLength;
        }

        End(success: nearest is not null);
    }

    private bool IsInSight(Interactable interactable) =>
        !Agent.Application.Physics.Linecast(
            Agent.Status!.BarrelOrigin,
            interactable.LookSpotForAI,
            LayerMaskCache.LineOfSightRaycastLayerMask
        );
}

/// <summary>Whether he was tied up, and somebody has freed him.</summary>
public sealed class HasBeenFreed : ConditionTask<AiAgent>
{
    protected override bool Check() => Agent.SceneObject.Get<NPCTieDown>() is { HasBeenFreed: true };
}

/// <summary>Whether nobody of the crew is so near that he would be stopped.</summary>
public sealed class IsUnguarded : ConditionTask<AiAgent>
{
    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = 14f;

    protected override bool Check()
    {
        Agent.FindEnemies(Radius.Value, _enemies);
        return _enemies is [];
    }
}

/// <summary>Makes up his mind to leave by the nearest way out to which he can get. Fails without one.</summary>
public sealed class FindWayOut : ActionTask<AiAgent>
{
    private readonly ReachableGround _reach = new();

    [field: Serialized]
    public Parameter<Vector3> WayOut { get; init; } = new();

    protected override void Start()
    {
        _reach.Survey(Agent);
        var (nearest, least, here) = (default(DespawnPoint), float.MaxValue, Agent.Transform.Position);
        foreach (var point in Agent.MatchResources.DespawnPoints)
        {
            if (
                Vector3.Distance(point.Transform.Position, here) is var distance
                && distance < least
                && _reach.Contains(Agent, point.Transform.Position)
            )
            {
                (nearest, least) = (point, distance);
            }
        }

        if (nearest is not null)
        {
            WayOut.Value = nearest.Transform.Position;
            Agent.Status!.RequestingDespawn = true;
        }

        End(success: nearest is not null);
    }
}
