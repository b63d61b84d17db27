using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Counts the others whose distance lies between two bounds. On a border of so many metres beyond them they count in part.</summary>
public abstract class DistanceBase : OtherEntitiesEvaluator
{
    [field: Serialized]
    public float MinDist { get; init; }

    [field: Serialized]
    public float MaxDist { get; init; }

    [field: Serialized]
    public float Border { get; init; }

    protected sealed override float Rate(in Position position, ReadOnlySpan<Vector3> others)
    {
        var (sum, place) = (0f, position.Pos);
        foreach (var other in others)
        {
            sum += GetValueByDistance(place, other);
        }

        return sum;
    }

    private float GetValueByDistance(Vector3 place, Vector3 other)
    {
        var distance = Vector3.Distance(place, other);
        var excess = Math.Max(MinDist - distance, distance - MaxDist);
        return excess <= 0 ? 1
            : excess >= Border ? 0
            : 1 - excess / Border;
    }
}

public sealed class DistanceFromActivePlayers : DistanceBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points)
    {
        foreach (var teammate in Agent.TeamResources.Teammates)
        {
            if (teammate.IsAlive() && teammate is { IsPlayer: true, Status: { } status })
            {
                points.Add(status.CurrWorldPosition);
            }
        }
    }
}

public sealed class DistanceFromCurrentPos : DistanceBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) => points.Add(AgentPosition);
}

public sealed class DistanceFromCurrentTarget : DistanceBase
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override void GetOtherEntityPositions(List<Vector3> points) => AddAimPoint(points, Target.Value);
}

/// <summary>Where somebody who stops is in everybody's way.</summary>
public sealed class DistanceFromDoorways : DistanceBase
{
    private List<Doorway> _doorways = [];

    protected override string? Init()
    {
        _doorways = Agent.Application.Scenes.FindAll<Doorway>();
        return null;
    }

    protected override void GetOtherEntityPositions(List<Vector3> points)
    {
        foreach (var doorway in _doorways)
        {
            points.Add(doorway.Transform.Position);
        }
    }
}

public sealed class DistanceFromEnemies : DistanceBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) =>
        AddAimPoints(points, Agent.TeamResources.Enemies);
}

public sealed class DistanceFromNearestFriendlyDeployable : DistanceBase
{
    [field: Serialized]
    public Parameter<DeployableType> DeployableType { get; init; } = new();

    protected override void GetOtherEntityPositions(List<Vector3> points)
    {
        if (
            Agent.DeployablesRegistry!.TryGetNearbyDeployable(
                DeployableType.Value,
                Agent.TeamId,
                AgentPosition,
                out var nearest
            )
        )
        {
            points.Add(nearest.Transform.Position);
        }
    }
}

/// <summary>From all other people, whoever they are.</summary>
public sealed class DistanceFromOthers : DistanceBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points)
    {
        foreach (var one in Agent.PerceptionController.ThePerceived)
        {
            if (one.AiAgent is { Status.IsAlive: true } agent && agent != Agent)
            {
                AddAimPoint(points, agent);
            }
        }
    }
}

public sealed class DistanceFromPos : DistanceBase
{
    [field: Serialized]
    public Parameter<Vector3> Pos { get; init; } = new();

    protected override void GetOtherEntityPositions(List<Vector3> points) => points.Add(Pos.Value);
}

public sealed class DistanceFromTeammates : DistanceBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) =>
        AddAimPoints(points, Agent.TeamResources.Teammates);
}
