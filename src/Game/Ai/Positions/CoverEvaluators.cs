/*
 * Rates covers by how many other entities they give shelter from. The subclasses choose whose aim
 * points count, all enemies of the team or one target, and Rate does the counting. Shooting and
 * hiding are rated alike, since CoverForShootingBase adds nothing to the Rate it inherits.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Counts the others from whom a cover hides somebody in some pose. Open places get nothing.</summary>
public abstract class CoverForHidingBase : OtherEntitiesEvaluator
{
    /// <summary>
    /// Open places loop over an empty span and so end at 0.
    /// </summary>
    protected sealed override float Rate(in Position position, ReadOnlySpan<Vector3> others)
    {
        var count = 0;
        foreach (var other in position.IsCover ? others : [])
        {
            // One covered pose is enough, and more add nothing: a cover that helps against two of
            // three others gets 2.
            count += CoverMath.GetCoveredPoses(position.Cover, other) == 0 ? 0 : 1;
        }

        return count;
    }
}

/// <summary>A place to shoot from is worth what it hides.</summary>
public abstract class CoverForShootingBase : CoverForHidingBase;

public sealed class CoverForHidingFromEnemies : CoverForHidingBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) =>
        AddAimPoints(points, Agent.TeamResources.Enemies);
}

public sealed class CoverForHidingFromTarget : CoverForHidingBase
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override void GetOtherEntityPositions(List<Vector3> points) => AddAimPoint(points, Target.Value);
}

public sealed class CoverForShootingAtEnemies : CoverForShootingBase
{
    protected override void GetOtherEntityPositions(List<Vector3> points) =>
        AddAimPoints(points, Agent.TeamResources.Enemies);
}

public sealed class CoverForShootingAtTarget : CoverForShootingBase
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    /// <summary>
    /// With a single aim point the count can be only 0 or 1.
    /// </summary>
    protected override void GetOtherEntityPositions(List<Vector3> points) => AddAimPoint(points, Target.Value);
}
