/*
 * Steps of a guard's behaviour, each of which does its work in Start and ends there. They hand a
 * waypoint from one to the next through their parameters: GetWaypointForGuard or ForceToSubzone
 * fills it, others read it, and UnregisterWaypoint or TurnBack empties it. The choice and the
 * bookkeeping lie with the agent's GuardpointController.
 */
using Engine.Behaviours;
using Engine.Content;
using static RadazUvodarIderezi.Scripts.Ai.GuardpointController;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The waypoint that he has, or else his next. Fails if none is free.</summary>
public sealed class GetWaypointForGuard : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> TargetPosition { get; init; } = new();

    protected override void Start()
    {
        // The controller is asked only when the parameter is empty, so running this again does not
        // reserve a second waypoint. For the same reason the parameter must be emptied before he
        // can be given a new one.
        Waypoint.Value ??= Agent.GuardpointController.GetNextWaypointForGuard(Agent);
        if (Waypoint.Value is { } waypoint)
        {
            TargetPosition.Value = waypoint.Transform.Position;
        }

        End(success: Waypoint.Value is not null);
    }
}

public sealed class GetGuardAction : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    [field: Serialized]
    public Parameter<GuardAction> GuardAction { get; init; } = new();

    protected override void Start()
    {
        if (Waypoint.Value is { } waypoint)
        {
            // For a waypoint that is both Knot and Stop the answer is drawn at random, so later
            // steps should read this parameter; asking again may give another answer.
            GuardAction.Value = Agent.GuardpointController.GetGuardAction(waypoint);
        }

        // Without a waypoint the task fails, and GuardAction keeps its former value.
        End(success: Waypoint.Value is not null);
    }
}

public sealed class GetWaypointWaitPeriod : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    /// <summary>Seconds.</summary>
    [field: Serialized]
    public Parameter<int> WaitPeriod { get; init; } = 5;

    protected override void Start()
    {
        if (Waypoint.Value is { } waypoint)
        {
            // The numbers of StopTimer are themselves seconds, so Long becomes 20. Asking also
            // shifts the chances of the next draw, so this should run once for each stop.
            WaitPeriod.Value = (int)waypoint.GetNextStopTiming();
        }

        // Succeeds without a waypoint too; the period then stays what it was, 5 unless set
        // otherwise.
        End(success: true);
    }
}

/// <summary>A point far ahead in the direction that the waypoint faces.</summary>
public sealed class GetWaypointLookLocation : ActionTask<AiAgent>
{
    private const float Distance = 20;

    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> WaypointLookLocation { get; init; } = new();

    protected override void Start()
    {
        if (Waypoint.Value?.Transform is { } place)
        {
            WaypointLookLocation.Value = place.Position + place.Forward * Distance;
        }

        End(success: Waypoint.Value is not null);
    }
}

/// <summary>Leaves the waypoint to others.</summary>
public sealed class UnregisterWaypoint : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    protected override void Start()
    {
        // Letting go also stamps the time on the waypoint, and that stamp is what makes it count
        // as visited. It has to come before the parameter is emptied, which drops the reference.
        Waypoint.Value?.RepulseGuardAgent();
        Waypoint.Value = null;
        End(success: true);
    }
}

/// <summary>The waypoint in another part of the level to which he is being sent. Fails if he is not.</summary>
public sealed class ForceToSubzone : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> TargetPosition { get; init; } = new();

    protected override void Start()
    {
        // Overwrites whatever the parameter held, unlike the ??= of GetWaypointForGuard, and
        // leaves it null when he is not being sent anywhere.
        Waypoint.Value = Agent.GuardpointController.GetForcedWaypointForAgent(Agent);
        if (Waypoint.Value is { } waypoint)
        {
            TargetPosition.Value = waypoint.Transform.Position;
        }

        End(success: Waypoint.Value is not null);
    }
}

/// <summary>Gives up the waypoint that he has, since there is no way to it.</summary>
public sealed class TurnBack : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Waypoint> Waypoint { get; init; } = new();

    protected override void Start()
    {
        // The controller finds the waypoint by the guard's route and not by this parameter, which
        // therefore has to be emptied separately.
        Agent.GuardpointController.TurnBack(Agent);
        Waypoint.Value = null;
        End(success: true);
    }
}

public sealed class ArrivedAtSubzone : ActionTask<AiAgent>
{
    protected override void Start()
    {
        // From here on he may be sent elsewhere again, and another guard may be sent to this part.
        Agent.GuardpointController.UnregisterForcedAgent(Agent);
        End(success: true);
    }
}
