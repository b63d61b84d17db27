using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// The share of the others in range to whom one could walk straight, which stands in for a clear view. Places that know
/// no node get nothing.
/// </summary>
public abstract class OpenPlaceForShootingBase : OtherEntitiesEvaluator
{
    private NavigationGraph? _navMesh;

    [field: Serialized]
    public Parameter<float> MaxEnemyDist { get; init; } = 15f;

    protected sealed override bool Process(List<int> indices, List<float> values)
    {
        _navMesh = Agent.Application.Navigation.Graph;
        if (_navMesh is null)
        {
            End(success: false);
            return false;
        }

        return base.Process(indices, values);
    }

    protected sealed override float Rate(in Position position, ReadOnlySpan<Vector3> others)
    {
        var (covered, inRange) = CountCovered(_navMesh!, position, others, MaxEnemyDist.Value);
        return inRange == 0 || position.NavMeshNode is null ? 0 : (inRange - covered) / (float)inRange;
    }

    /// <summary>How many of those within a distance are hidden by a wall, a shut door or a gap in the ground, and how many there are.</summary>
    internal static (int Covered, int InRange) CountCovered(
        NavigationGraph mesh,
        in Position position,
        ReadOnlySpan<Vector3> others,
        float maxDistance
    )
    {
        var (covered, inRange, place) = (0, 0, position.Pos);
        foreach (var other in others)
        {
            if (Vector3.DistanceSquared(place, other) <= maxDistance * maxDistance)
            {
                inRange++;
                covered +=
                    position.NavMeshNode is { } node
                    && mesh.Linecast(place, other, out _, node, PositionUtils.OpenGround)
                        ? 1
                        : 0;
            }
        }

        return (covered, inRange);
    }
}

public sealed class OpenPlaceForShootingAtEnemies : OpenPlaceForShootingBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) =>
        AddAimPoints(points, Agent.TeamResources.Enemies);
}

public sealed class OpenPlaceForShootingAtTarget : OpenPlaceForShootingBase
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override void GetOtherEntityPositions(List<Vector3> points) => AddAimPoint(points, Target.Value);
}

/// <summary>Whoever carries a firearm may fire it, or draw fire.</summary>
public sealed class OpenPlaceInLineOfFire : OpenPlaceForShootingBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points)
    {
        foreach (var one in Agent.PerceptionController.ThePerceived)
        {
            if (one.AiAgent is { Status.IsAlive: true } agent && agent.TeamId != NetworkTeamId.Civilians)
            {
                AddAimPoint(points, agent);
            }
        }
    }
}
