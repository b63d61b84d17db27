using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>For places within an angle of the way from an origin to a target.</summary>
public abstract class AngularEvaluator : PositionEvaluator
{
    [field: Serialized]
    public Parameter<float> MaxAngleDeg { get; init; } = 45f;

    protected abstract Vector3? GetOriginPos();

    protected abstract Vector3? GetTargetPos();

    protected override bool Process(List<int> indices, List<float> values)
    {
        if (GetOriginPos() is not { } origin || GetTargetPos() is not { } target)
        {
            return true;
        }

        var (positions, way) = (Query.Value!.Positions, target - origin);
        for (var index = 0; index < indices.Count; index++)
        {
            var angle = way.AngleTo(positions[indices[index]].Pos - origin);
            values[index] = angle <= MaxAngleDeg.Value ? Weight.Value : 0;
        }

        return true;
    }
}

/// <summary>Seen from a point, about where the agent stands.</summary>
public sealed class AngleFromPos : AngularEvaluator
{
    [field: Serialized]
    public Parameter<Vector3> Pos { get; init; } = new();

    protected override Vector3? GetOriginPos() => Pos.Value;

    protected override Vector3? GetTargetPos() => AgentPosition;
}

/// <summary>Seen from somebody, about where the agent stands.</summary>
public sealed class AngleFromTarget : AngularEvaluator
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override Vector3? GetOriginPos() => Target.Value?.Status?.CurrWorldPosition;

    protected override Vector3? GetTargetPos() => AgentPosition;
}

/// <summary>Seen from the agent, about a point.</summary>
public sealed class AngleToPos : AngularEvaluator
{
    [field: Serialized]
    public Parameter<Vector3> Pos { get; init; } = new();

    protected override Vector3? GetOriginPos() => AgentPosition;

    protected override Vector3? GetTargetPos() => Pos.Value;
}

/// <summary>Seen from the agent, about somebody.</summary>
public sealed class AngleToTarget : AngularEvaluator
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override Vector3? GetOriginPos() => AgentPosition;

    protected override Vector3? GetTargetPos() => Target.Value?.Status?.CurrWorldPosition;
}
