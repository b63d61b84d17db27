using Engine.Behaviours;
using Engine.Content;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether an enemy is at arm's length, seen or not, with no wall between the two.</summary>
public sealed class IsEnemyStandingOverMe : ConditionTask<AiAgent>
{
    /// <summary>Of one who lies on the floor.</summary>
    private static readonly Vector3 Head = new(0, 0.4f, 0);
    private static readonly Vector3 Chest = new(0, 1.2f, 0);

    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 1.5f;

    public override string Label => "Enemy Stands Over Me";

    protected override bool Check()
    {
        Agent.FindEnemies(Range.Value, _enemies);
        foreach (var enemy in _enemies)
        {
            if (
                !Agent.Application.Physics.Linecast(
                    Agent.Status!.CurrWorldPosition + Head,
                    enemy.Perceived.Transform.Position + Chest,
                    LayerMaskCache.LineOfSightRaycastLayerMask
                )
            )
            {
                return true;
            }
        }

        return false;
    }
}
