using Engine.Mathematics;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Makes steps dearer that lead away from enemies, to their side of the direct line, through their view or close to
/// them. Nothing becomes cheaper than on a plain path.
/// </summary>
public sealed class SwatTraversalProvider : ITraversalProvider
{
    private const float SideCost = 0.05f;
    private const float CrossingCost = 3;
    private const float ClosenessCost = 100;
    private const float ViewLength = 5;

    private readonly List<(Vector3 Position, Vector3 Forward, float Side)> _enemies = [];
    private Vector3 _start;
    private Vector3 _target;
    private float _enemyIdealDistance;
    private bool _computeDistanceCost;

    /// <summary>Remembers where the enemies are now, and which way they look.</summary>
    public void Setup(
        Vector3 start,
        Vector3 target,
        IReadOnlyList<AiAgent> enemies,
        float enemyIdealDistance,
        bool computeDistanceCost
    )
    {
        (_start, _target) = (start, target);
        (_enemyIdealDistance, _computeDistanceCost) = (enemyIdealDistance, computeDistanceCost);
        _enemies.Clear();
        for (var index = 0; index < enemies.Count; index++)
        {
            var enemy = enemies[index].Transform;
            _enemies.Add((enemy.Position, enemy.Forward, Sign(TwiceArea(start, target, enemy.Position))));
        }
    }

    public uint GetTraversalCost(NavigationSearch search, NavigationNode node) =>
        uint.CreateSaturating(search.PenaltyOf(node) + ComputeAdditionalCost(search.CurrentNode, node));

    /// <summary>For the step from one node into another, in thousandths of a metre.</summary>
    internal float ComputeAdditionalCost(NavigationNode? from, NavigationNode to) =>
        from is null ? 0 : ComputeAdditionalCost(from.Position, to.Position);

    internal float ComputeAdditionalCost(Vector3 from, Vector3 to)
    {
        var sum = 0f;
        var side = SideCost * TwiceArea(_start, _target, to);
        foreach (var (position, forward, enemySide) in _enemies)
        {
            sum +=
                ComputeDotCost(from, to, position)
                + side * enemySide
                + ComputeTriangleCostBasedOnForward(position, forward, to)
                + (_computeDistanceCost ? ComputeDistanceCostBasedOnEnemyPosition(to, position) : 0);
        }

        return Vector3.Distance(from, to) * NavigationSearch.CostPerMetre * Math.Max(0, sum);
    }

    private static float Sign(float value) => value >= 0 ? 1 : -1;

    /// <summary>Of a triangle seen from above; its sign tells on which side of the line from a to b the third corner lies.</summary>
    private static float TwiceArea(Vector3 a, Vector3 b, Vector3 c) =>
        (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);

    /// <summary>The more a step leads away from an enemy, the dearer: at 75°, 65°, 45° and 23° it jumps.</summary>
    private static float ComputeDotCost(Vector3 from, Vector3 to, Vector3 enemy) =>
        Vector3.Dot((to - from).Flat.Normalized, (to - enemy).Flat.Normalized) switch
        {
            <= 0 and var towards => towards,
            < 0.25881907f => 0,
            < 0.42261824f => 0.5f,
            < 0.70710677f => 1,
            < 0.92050487f => 2,
            _ => 4,
        };

    private float ComputeTriangleCostBasedOnForward(Vector3 enemy, Vector3 forward, Vector3 to)
    {
        var way = to - enemy;
        if (way.Length() > _enemyIdealDistance || Vector3.Dot(forward, way) <= 0)
        {
            return 0;
        }

        var view = enemy + forward * ViewLength;
        return Sign(TwiceArea(enemy, view, _start)) == Sign(TwiceArea(enemy, view, to)) ? 0 : CrossingCost;
    }

    private float ComputeDistanceCostBasedOnEnemyPosition(Vector3 to, Vector3 enemy)
    {
        var nearness = 1 - Vector3.Distance(to, enemy) / (_enemyIdealDistance / 2);
        return nearness < 0 ? 0 : nearness * nearness * nearness * ClosenessCost;
    }
}
