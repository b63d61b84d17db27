/*
 * Collects the enemies in Range and tests the players among them one by one, first for nearness
 * and then for sight and aim. The first who passes either test decides the answer, and those after
 * him in the list are not looked at.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether a player threatens him: by standing too near, or by looking at him while he sees it.</summary>
public sealed class IsEnemyGunPointedAtMe : ConditionTask<AiAgent>
{
    /// <summary>
    /// Kept between checks so that each one does not allocate a new list; it has to be emptied
    /// before it is filled.
    /// </summary>
    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<float> Range { get; init; } = new();

    [field: Serialized]
    public Parameter<float> MinDistance { get; init; } = new();

    /// <summary>Degrees.</summary>
    [field: Serialized]
    public Parameter<float> MaxAngle { get; init; } = new();

    /// <summary>Who it is. Left alone for one who only stands near.</summary>
    [field: Serialized]
    public Parameter<AiAgent> EnemyWithGun { get; init; } = new();

    public override string Label => "Enemy Gun Pointed At Me";

    protected override bool Check()
    {
        _enemies.Clear();
        Agent.PerceptionController.GetMyEnemiesInRange(Agent, Range.Value, _enemies);
        foreach (var enemy in _enemies)
        {
            if (enemy.Perceived.AiAgent is not { IsPlayer: true } player)
            {
                continue;
            }

            // Distance2 is a squared distance, so a MinDistance of 2 is compared as 4.
            if (enemy.Distance2 <= MinDistance.Value * MinDistance.Value)
            {
                return true;
            }

            if (Agent.PerceptionController.IsTargetVisible(player, Agent) && IsPointingAtMe(player.Status!))
            {
                EnemyWithGun.Value = player;
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// The angle between the barrel and the line from the enemy to the agent: 0 is aimed straight
    /// at him, and a MaxAngle of 10 allows 10 degrees to any side.
    /// </summary>
    private bool IsPointingAtMe(AiAgentStatus enemy) =>
        enemy.BarrelForward.AngleTo(Agent.Status!.CurrWorldPosition - enemy.CurrWorldPosition) < MaxAngle.Value;
}
