/*
 * Finds the source of the latest hit in the damage history, then the enemy who now stands nearest
 * to that point. It ends with success also when Target becomes null, so the tree has to check the
 * variable.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The enemy who is nearest to where the last hit came from, or nobody.</summary>
public sealed class GetAttackerAsTarget : ActionTask<AiAgent>
{
    private const float FarthestAttacker = 100;

    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override void Start()
    {
        // Without a hit in the history there is no source, and an earlier target is cleared.
        Target.Value = LastHitCameFrom() is { } source ? NearestTo(source) : null;
        End(success: true);
    }

    private Vector3? LastHitCameFrom()
    {
        var (source, least) = (default(Vector3?), float.MaxValue);
        foreach (var hit in Agent.Status!.DamageHistory)
        {
            // The smallest time since receipt is the latest hit: of 0.7 and 0.2, the one at 0.2
            // wins.
            if (hit.NormalizedTimeSinceReceived < least)
            {
                (source, least) = (hit.SourcePosition, hit.NormalizedTimeSinceReceived);
            }
        }

        return source;
    }

    private AiAgent? NearestTo(Vector3 source)
    {
        // An enemy whom this range leaves out is not considered, even if he stands at the source.
        Agent.FindEnemies(FarthestAttacker, _enemies);
        var (nearest, least) = (default(AiAgent), float.MaxValue);
        foreach (var enemy in _enemies)
        {
            var agent = enemy.Perceived.AiAgent!;
            // Measured from the source and not from the agent. Squares order the same way as
            // distances, so no root is needed.
            var distance = Vector3.DistanceSquared(agent.Status!.CurrWorldPosition, source);
            if (distance < least)
            {
                (nearest, least) = (agent, distance);
            }
        }

        return nearest;
    }
}
