/*
 * Supplies a behaviour tree with places to go and ways to get there, handed on through shared
 * parameters. Each action writes its results before it ends with success, so a later task can read
 * them at once. They finish within Start, except ConstructPath, which asks a Seeker for a path and
 * polls it in Update. GetAdvancedPosition then measures out a path of that kind.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether a place to shoot from is still on the agent's side of the target.</summary>
public sealed class IsShootingPosValid : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> ShootingPos { get; init; } = new();

    public override string Label => $"Is {ShootingPos} still valid for {Target}";

    /// <summary>
    /// A dot product of zero or more means that agent and place are at most 90° apart as seen from
    /// the target. With the target at the origin and the agent at (4, 0, 0), a place at (3, 0, 2)
    /// gives 12 and holds; one at (-3, 0, 2) gives -12 and does not. Without a target the check is
    /// false.
    /// </summary>
    protected override bool Check() =>
        Target.Value?.Status?.CurrWorldPosition is { } target
        && Vector3.Dot(Agent.Status!.CurrWorldPosition - target, ShootingPos.Value - target) >= 0;
}

/// <summary>A point in any direction, which may lie off the ground.</summary>
public sealed class GenerateRandomPosition : ActionTask<AiAgent>
{
    private const float Lift = 0.3f;

    /// <summary>Zero stands for the agent's own.</summary>
    [field: Serialized]
    public Parameter<Vector3> StartingPosition { get; init; } = default(Vector3);

    [field: Serialized]
    public Parameter<float> MinDistance { get; init; } = 5f;

    [field: Serialized]
    public Parameter<float> MaxDistance { get; init; } = 8f;

    [field: Serialized]
    public Parameter<Vector3> Result { get; init; } = new();

    protected override void Start()
    {
        var random = Agent.Application.Random;
        var start = StartingPosition.Value == default ? Agent.Status!.CurrWorldPosition : StartingPosition.Value;
        var distance = random.Range(MinDistance.Value, MaxDistance.Value);
        var (sine, cosine) = MathF.SinCos(random.Range(0, MathF.Tau));
        // Sine and cosine of one angle make a vector of length 1 over the ground, so the level
        // distance is the one drawn, whatever the direction.
        Result.Value = start + new Vector3(distance * sine, Lift, distance * cosine);
        End(success: true);
    }
}

/// <summary>The point so far along a path, or its end if that is near. Fails without a path.</summary>
public sealed class GetAdvancedPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<NavigationPath> Path { get; init; } = new();

    [field: Serialized]
    public Parameter<float> AdvancedDist { get; init; } = new();

    [field: Serialized]
    public Parameter<float> MaxDistFromEnd { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> AdvancedPos { get; init; } = new();

    [field: Serialized]
    public Parameter<bool> IsOnEnd { get; init; } = new();

    protected override void Start()
    {
        if (Path.Value is not { Points: { Count: >= 2 } points } path)
        {
            End(success: false);
            return;
        }

        // With 5 to advance and 2 allowed from the end, a path of 7 yields its end, while one of 8
        // yields the point at 5.
        IsOnEnd.Value = path.Length <= AdvancedDist.Value + MaxDistFromEnd.Value;
        AdvancedPos.Value = IsOnEnd.Value ? points[^1] : PointAt(points, AdvancedDist.Value);
        End(success: true);
    }

    /// <summary>
    /// Uses up the distance segment by segment. For segments of 3 and 4 and a distance of 5, the
    /// first leaves 2, so the point lies 2 into the second. A negative distance gives the first
    /// point, one too long the last.
    /// </summary>
    private static Vector3 PointAt(List<Vector3> points, float distance)
    {
        for (var index = 1; index < points.Count; index++)
        {
            var length = Vector3.Distance(points[index - 1], points[index]);
            if (length > distance)
            {
                return points[index - 1].MovedTowards(points[index], Math.Max(distance, 0));
            }

            distance -= length;
        }

        return points[^1];
    }
}

/// <summary>The ground nearest to a point, or to one so far from it on the agent's side. Fails without a point.</summary>
public sealed class GetPointOnNavMeshNearestPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> NearestPosition { get; init; } = new();

    [field: Serialized]
    public float DistanceFromPosition { get; init; }

    protected override void Start()
    {
        var position = Position.Value;
        // Moves from the position towards the agent, so that the ground is sought on his side. A
        // position of zero counts as unset and fails below.
        var probe = position + (Agent.Transform.Position - position).Normalized * DistanceFromPosition;
        if (position == default || Agent.Application.Navigation.FindNearest(probe) is not { } nearest)
        {
            End(success: false);
            return;
        }

        NearestPosition.Value = nearest.Position;
        End(success: true);
    }
}

/// <summary>Finds a path to follow later, in two tries.</summary>
public sealed class ConstructPath : ActionTask<AiAgent>
{
    /// <summary>
    /// Compared before _retry is raised: the first failure sees 0 &lt; 1 and searches again, the
    /// second sees 1 &lt; 1 and ends the task.
    /// </summary>
    private const int RetryCount = 1;

    private Seeker _seeker = null!;
    private NavigationPath _path = null!;
    private int _retry;

    [field: Serialized]
    public Parameter<Vector3> TargetPos { get; init; } = new();

    [field: Serialized]
    public Parameter<NavigationPath> FinalPath { get; init; } = new();

    protected override string? Init()
    {
        _seeker = Agent.SceneObject.Get<Seeker>()!;
        return _seeker is null ? "its object has no Seeker" : null;
    }

    /// <summary>
    /// Clears the old path first, so that no other task follows it while the search runs or after
    /// it fails.
    /// </summary>
    protected override void Start()
    {
        (FinalPath.Value, _retry) = (null, 0);
        Search();
    }

    protected override void Update()
    {
        if (!_path.IsDone)
        {
            return;
        }

        if (!_path.HasError)
        {
            FinalPath.Value = _path;
            End(success: true);
        }
        else if (_retry++ < RetryCount)
        {
            Search();
        }
        else
        {
            End(success: false);
        }
    }

    private void Search() => _path = _seeker.StartPath(Agent.Status!.CurrWorldPosition, TargetPos.Value);
}
