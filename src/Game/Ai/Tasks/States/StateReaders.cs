using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

// Each writes one thing on the blackboard and is done.

public sealed class GetCurrentPos : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        Position.Value = Agent.Status!.CurrWorldPosition;
        End(success: true);
    }
}

/// <summary>Where somebody is, seen or not. Fails without anybody.</summary>
public sealed class GetPositionOf : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Whom { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        if (Whom.Value?.Status is { LastUpdateTime: >= 0 } status)
        {
            Position.Value = status.CurrWorldPosition;
        }

        End(success: Whom.Value is { Status.LastUpdateTime: >= 0 });
    }
}

/// <summary>A point a metre before his firearm.</summary>
public sealed class GetCurrentLookDirection : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> LookDirection { get; init; } = new();

    protected override void Start()
    {
        LookDirection.Value = Agent.Status!.BarrelOrigin + Agent.Status.BarrelForward;
        End(success: true);
    }
}

/// <summary>Whom to go after: the one that the team has named, or else the one whom he fights.</summary>
public sealed class GetMovementTarget : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> TacticalTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> OperationalTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> MovementTarget { get; init; } = new();

    protected override void Start()
    {
        MovementTarget.Value = TacticalTarget.Value ?? OperationalTarget.Value;
        End(success: true);
    }
}

/// <summary>A point over the path's next corner.</summary>
public sealed class GetPathLookDirection : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<NavigationPath> Path { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> Offset { get; init; } = new Vector3(0, 1.5f, 0);

    [field: Serialized]
    public Parameter<Vector3> LookPosition { get; init; } = new();

    protected override void Start()
    {
        if (Path.Value?.Points is [_, var corner, ..])
        {
            LookPosition.Value = corner + Offset.Value;
        }

        End(success: Path.IsDefined);
    }
}

/// <summary>The game's time and so many seconds, to compare with later.</summary>
public sealed class GetTime : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> Time { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Offset { get; init; } = new();

    protected override void Start()
    {
        Time.Value = (float)Agent.Application.Clock.Time + Offset.Value;
        End(success: true);
    }
}

public sealed class GetDistanceToPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    [field: Serialized]
    public Parameter<float> DistanceToPosition { get; init; } = new();

    public override string Label => "Get Distance to Position";

    protected override void Start()
    {
        DistanceToPosition.Value = Vector3.Distance(Agent.Transform.Position, Position.Value);
        End(success: true);
    }
}

/// <summary>Has him crouch or lie down until the next tick of his tree.</summary>
public sealed class UpdateDirectOutputs : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<bool> Crouch { get; init; } = new();

    [field: Serialized]
    public Parameter<bool> Prone { get; init; } = new();

    protected override void Start()
    {
        Agent.Resources.GetDirectOutput() = new(Crouch.Value, Prone.Value);
        End(success: true);
    }
}
