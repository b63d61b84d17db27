/*
 * Proposes places to go to, spread over a fan that starts at an origin and opens towards a target.
 * Generate finds both points and the walkable mesh, then has AddRay walk along each ray and add a
 * place at every step until the ground or the range ends. The subclasses differ only in which
 * points they give as origin and target.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Places along a fan of rays of 120°, as far as one can walk straight. They know no node.</summary>
public abstract class AngularGenerator : PositionGenerator
{
    private const float FanAngle = 2 * MathF.PI / 3;

    [field: Serialized]
    public Parameter<float> MinDistance { get; init; } = 3f;

    [field: Serialized]
    public Parameter<float> MaxDistance { get; init; } = 7f;

    [field: Serialized]
    public Parameter<float> DistanceStep { get; init; } = 1f;

    [field: Serialized]
    public Parameter<int> NumRays { get; init; } = 8;

    /// <summary>Null ends the task with failure.</summary>
    protected abstract Vector3? GetOriginPos();

    /// <summary>The fan opens towards it.</summary>
    protected abstract Vector3? GetTargetPos();

    protected override bool Generate(List<Position> positions)
    {
        // All rays start at the origin, so its nearest node is looked up once and serves each
        // Linecast as the hint.
        if (
            GetOriginPos() is not { } origin
            || GetTargetPos() is not { } target
            || Agent.Application.Navigation.Graph is not { } mesh
            || mesh.FindNearest(origin) is not { Node: var hint }
        )
        {
            End(success: false);
            return false;
        }

        // Angles lie in the ground plane, from X towards Z; height is ignored. If both points
        // coincide, Atan2 gives 0 and the fan opens along X.
        var (middle, sector) = (MathF.Atan2(target.Z - origin.Z, target.X - origin.X), FanAngle / NumRays.Value);
        for (var ray = 0; ray < NumRays.Value; ray++)
        {
            // The half puts each ray in the middle of its sector: 8 rays of 15° run from -52.5° to
            // 52.5° about the middle, and a single ray points straight at the target.
            var (sine, cosine) = MathF.SinCos(middle - FanAngle / 2 + sector * (ray + 0.5f));
            AddRay(positions, mesh, hint, origin, new(cosine, 0, sine));
        }

        return true;
    }

    private void AddRay(
        List<Position> positions,
        NavigationGraph mesh,
        NavigationNode hint,
        Vector3 origin,
        Vector3 way
    )
    {
        var limit = MaxDistance.Value;
        // True if something stops the line, and the ray then ends at the point reached.
        if (mesh.Linecast(origin, origin + way * limit, out var reached, hint, PositionUtils.OpenGround))
        {
            limit = Vector3.Distance(origin, reached);
        }

        // By default a free ray gives places at 3, 4, 5, 6 and 7 metres, one stopped at 5.4 gives
        // three, and one stopped before MinDistance none. DistanceStep must be above 0, or the
        // loop would not end.
        for (var distance = MinDistance.Value; distance <= limit; distance += DistanceStep.Value)
        {
            positions.Add(new(origin + way * distance, node: null));
        }
    }
}

/// <summary>From a point towards the agent.</summary>
public sealed class AngularGeneratorFromPos : AngularGenerator
{
    [field: Serialized]
    public Parameter<Vector3> Pos { get; init; } = new();

    protected override Vector3? GetOriginPos() => Pos.Value;

    protected override Vector3? GetTargetPos() => AgentPosition;
}

/// <summary>From somebody towards the agent.</summary>
public sealed class AngularGeneratorFromTarget : AngularGenerator
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    /// <summary>
    /// Null without a target or its status, which makes Generate fail.
    /// </summary>
    protected override Vector3? GetOriginPos() => Target.Value?.Status?.CurrWorldPosition;

    protected override Vector3? GetTargetPos() => AgentPosition;
}

/// <summary>From the agent towards a point.</summary>
public sealed class AngularGeneratorToPos : AngularGenerator
{
    [field: Serialized]
    public Parameter<Vector3> Pos { get; init; } = new();

    protected override Vector3? GetOriginPos() => AgentPosition;

    protected override Vector3? GetTargetPos() => Pos.Value;
}

/// <summary>From the agent towards somebody.</summary>
public sealed class AngularGeneratorToTarget : AngularGenerator
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override Vector3? GetOriginPos() => AgentPosition;

    /// <summary>
    /// As the far end of the fan it is needed too: without it Generate fails, though the origin is
    /// known.
    /// </summary>
    protected override Vector3? GetTargetPos() => Target.Value?.Status?.CurrWorldPosition;
}
