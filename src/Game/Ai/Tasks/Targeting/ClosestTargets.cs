/*
 * Both tasks have Agent.FindEnemies fill a list and rely on its order, nearest first: one takes
 * the first entry, the other the first whom the agent sees. Both end with success even if they
 * find nobody, so the tree has to look at the variable to know.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The nearest enemy, seen or not. Without one in range it leaves the variable alone.</summary>
public sealed class GetClosestTargetTask : ActionTask<AiAgent>
{
    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<AiAgent> ClosestTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 8f;

    protected override void Start()
    {
        Agent.FindEnemies(Range.Value, _enemies);
        // An empty list does not match, and ClosestTarget then keeps whom it had.
        if (_enemies is [var nearest, ..])
        {
            ClosestTarget.Value = nearest.Perceived.AiAgent;
        }

        End(success: true);
    }
}

/// <summary>The nearest enemy whom he sees, or nobody.</summary>
public sealed class GetClosestVisibleTarget : ActionTask<AiAgent>
{
    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 8f;

    protected override void Start()
    {
        Agent.FindEnemies(Range.Value, _enemies);
        // Cleared before the search, so that a target no longer seen does not linger.
        Target.Value = null;
        foreach (var enemy in _enemies)
        {
            if (Agent.PerceptionController.IsTargetVisible(enemy.Perceived.AiAgent!, Agent))
            {
                Target.Value = enemy.Perceived.AiAgent;
                // Those after him are no nearer, so the search can end.
                break;
            }
        }

        End(success: true);
    }
}
