using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Whoever he sees close by comes before anybody who is further away. The one whom he hunts counts as much nearer than he is,
/// so that he is fired at past his friends.
/// </summary>
public sealed class MindWhoeverIsClose : ActionTask<AiAgent>
{
    /// <summary>How much nearer another has to be before he turns from one who is close, too.</summary>
    private const float ClearlyNearer = 0.6f;

    /// <summary>The share of his distance that counts of the one who is hunted.</summary>
    private const float ShareOfHunted = 0.3f;

    private readonly List<DistanceInfo> _enemies = new(20);

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<AiAgent> Hunted { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 7f;

    protected override void Start()
    {
        Agent.FindEnemies(Range.Value / ShareOfHunted, _enemies);
        var least = Range.Value;
        foreach (var enemy in _enemies)
        {
            if (
                enemy.Perceived.AiAgent is { Status.IsAliveAndNotBleedingOut: true } close
                && WeighedDistance(close, MathF.Sqrt(enemy.Distance2)) is var distance
                && distance < least
                && Agent.PerceptionController.IsTargetVisible(close, Agent)
            )
            {
                (least, Target.Value) = (distance, close);
            }
        }

        End(success: true);
    }

    private float WeighedDistance(AiAgent enemy, float distance) =>
        distance * (enemy == Hunted.Value ? ShareOfHunted : 1) * (enemy == Target.Value ? ClearlyNearer : 1);
}
