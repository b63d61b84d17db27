/*
 * Ranks the enemies in range and writes the best to OperationalTarget. Judge gathers the facts
 * about each enemy into a TargetValue, and Compare weighs them strictly in order: sight, then
 * damage done, then the tactical target, and distance only between equals. The choice of the last
 * run is read back as IsOperational, which makes it steady. If nobody qualifies, the tactical
 * target is taken.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Chooses whom to fight: somebody in sight, who hurts him, whom the team has named, who is near.</summary>
public sealed class UpdateOperationalTarget : ActionTask<AiAgent>
{
    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<AiAgent> TacticalTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> OperationalTarget { get; init; } = new();

    [field: Serialized]
    public Parameter<float> MaxDistanceOfTarget { get; init; } = 40f;

    protected override void Start()
    {
        // Must come before the fallback at the end, which could otherwise make the agent his own
        // target.
        if (TacticalTarget.Value == Agent)
        {
            TacticalTarget.Value = null;
        }

        _enemies.Clear();
        Agent.PerceptionController.GetMyEnemiesInRange(Agent, MaxDistanceOfTarget.Value, _enemies);
        TargetValue? best = null;
        foreach (var enemy in _enemies)
        {
            // Only agents of NPC teams pass over enemies who are dead or bleeding out. On a tie
            // the earlier entry stays, because the comparison is strict.
            if (
                (!Agent.TeamId.IsNPC || enemy.Perceived.AiAgent is { Status.IsAliveAndNotBleedingOut: true })
                && Judge(enemy) is var value
                && (best is null || TargetValue.Compare(value, best.Value) < 0)
            )
            {
                best = value;
            }
        }

        // The tactical target need not be in range or in sight here, and may be null.
        OperationalTarget.Value = best?.DistanceInfo.Perceived.AiAgent ?? TacticalTarget.Value;
        End(success: true);
    }

    /// <summary>
    /// Has to run before OperationalTarget is overwritten, since it compares with the previous
    /// choice. That one at 27 square metres counts as (27 - 2) * 0.8 = 20, so an equal rival must
    /// be nearer than 20.
    /// </summary>
    private TargetValue Judge(in DistanceInfo enemy)
    {
        var agent = enemy.Perceived.AiAgent!;
        return new(
            enemy,
            IsVisible: Agent.PerceptionController.IsTargetVisible(agent, Agent),
            CausesDamage: HasHurtMe(agent.Object.Id),
            IsTactical: agent == TacticalTarget.Value,
            IsOperational: agent == OperationalTarget.Value
        );
    }

    /// <summary>
    /// One hit anywhere in the history is enough, whatever its damage or age.
    /// </summary>
    private bool HasHurtMe(NetworkId enemy)
    {
        foreach (var hit in Agent.Status!.DamageHistory)
        {
            if (hit.OriginatorId == enemy)
            {
                return true;
            }
        }

        return false;
    }
}

/// <summary>An enemy, and what speaks for fighting him.</summary>
public readonly record struct TargetValue(
    DistanceInfo DistanceInfo,
    bool IsVisible,
    bool CausesDamage,
    bool IsTactical,
    bool IsOperational
)
{
    /// <summary>In square metres. The one whom he fights already counts as nearer, so that he does not waver.</summary>
    public float Distance => IsOperational ? (DistanceInfo.Distance2 - 2) * 0.8f : DistanceInfo.Distance2;

    /// <summary>Negative if the first is the better target.</summary>
    public static int Compare(in TargetValue x, in TargetValue y) =>
        x.IsVisible != y.IsVisible ? y.IsVisible.CompareTo(x.IsVisible)
        : x.CausesDamage != y.CausesDamage ? y.CausesDamage.CompareTo(x.CausesDamage)
        : x.IsTactical != y.IsTactical ? y.IsTactical.CompareTo(x.IsTactical)
        : x.Distance.CompareTo(y.Distance);
}
