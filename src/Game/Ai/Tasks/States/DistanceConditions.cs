/*
 * Conditions on how far the agent is from another agent or from a point. The first two compare
 * afresh at each check, while IsWithinRadiusFromPosition remembers its last answer, so that he
 * does not flicker in and out at the border.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

public sealed class IsNear : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> OtherAgent { get; init; } = new();

    [field: Serialized]
    public Parameter<float> DistanceToBeNear { get; init; } = 10f;

    public override string Label => "Is Near Agent";

    protected override bool Check() => Agent.DistanceTo(OtherAgent.Value) < DistanceToBeNear.Value;
}

public sealed class IsNearPosition : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = new();

    public override string Label => "Is Near Position";

    protected override bool Check() => Vector3.Distance(Agent.Status!.CurrWorldPosition, Position.Value) < Radius.Value;
}

/// <summary>True from when he comes within the near radius until he leaves the far one.</summary>
public sealed class IsWithinRadiusFromPosition : ConditionTask<AiAgent>
{
    /// <summary>
    /// The last answer, which picks the radius for the next check.
    /// </summary>
    private bool _wasWithin;

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = new();

    [field: Serialized]
    public Parameter<float> FarRadius { get; init; } = new();

    /// <summary>How much a metre up or down counts.</summary>
    [field: Serialized]
    public Parameter<float> VerticalReductionFactor { get; init; } = 1f;

    /// <summary>Further up or down he is never near.</summary>
    [field: Serialized]
    public Parameter<float> VerticalThreshold { get; init; } = 10f;

    public override string Label => "Is Within Radius Of Position";

    protected override bool Check()
    {
        var way = Position.Value - Agent.Status!.CurrWorldPosition;
        if (Math.Abs(way.Y) > VerticalThreshold.Value)
        {
            // Forgets that he was within, so he must come inside the near radius again.
            return _wasWithin = false;
        }

        // With radii of 5 and 8 he gets in below 5 and stays in until he reaches 8. Max keeps a
        // smaller FarRadius from shrinking the zone once he is in.
        var radius = _wasWithin ? Math.Max(Radius.Value, FarRadius.Value) : Radius.Value;
        // Comes after the threshold test, which is thus in real metres. With a factor of 0.5, a
        // height of 4 counts as 2.
        way.Y *= VerticalReductionFactor.Value;
        return _wasWithin = way.LengthSquared() < radius * radius;
    }
}
