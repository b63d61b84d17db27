/*
 * Picks the enemy to shoot at from those in range, and holds on to him from run to run. Start
 * fills the list and offers the first visible enemy to ConsiderVisible, which may prefer the
 * current target. With nobody visible, one out of sight is taken only if the current target is not
 * in the list. Otherwise the target stays unless he is dead.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Keeps to the enemy at whom he shoots until another in sight is clearly nearer.</summary>
public sealed class UpdateBestShootingTarget : ActionTask<AiAgent>
{
    private readonly List<DistanceInfo> _enemies = new(20);
    /// <summary>
    /// Whether the target was in sight when he was chosen, not whether he is now. One taken unseen
    /// gives way to a visible enemy without any margin.
    /// </summary>
    private bool _wasVisible;

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Range { get; init; } = 8f;

    /// <summary>The share of the current one's squared distance within which another has to be.</summary>
    [field: Serialized]
    public Parameter<float> CurrentTargetCoef { get; init; } = 0.8f;

    /// <summary>By how many square metres he has to be nearer besides.</summary>
    [field: Serialized]
    public Parameter<float> CurrentTargetBonus { get; init; } = 2f;

    protected override void Start()
    {
        Agent.FindEnemies(Range.Value, _enemies);
        if (NearestVisible() is { } visible)
        {
            ConsiderVisible(visible);
        }
        else if (_enemies is [var nearest, ..] && CurrentDistance2 is null)
        {
            (Target.Value, _wasVisible) = (nearest.Perceived.AiAgent, false);
        }
        else
        {
            DropTheDead();
        }

        End(success: true);
    }

    private float? CurrentDistance2
    {
        get
        {
            foreach (var enemy in _enemies)
            {
                if (Target.Value is { } target && enemy.Perceived.AiAgent == target)
                {
                    return enemy.Distance2;
                }
            }

            return null;
        }
    }

    /// <summary>
    /// Returns the first visible entry, who is the nearest only as long as FindEnemies puts the
    /// nearest first.
    /// </summary>
    private DistanceInfo? NearestVisible()
    {
        foreach (var enemy in _enemies)
        {
            if (Agent.PerceptionController.IsTargetVisible(enemy.Perceived.AiAgent!, Agent))
            {
                return enemy;
            }
        }

        return null;
    }

    private void ConsiderVisible(in DistanceInfo visible)
    {
        // Another has to beat both margins. With 0.8 and 2, a current target at 25 square metres
        // yields only to one below 20, and one at 9 only to one below 7.
        if (
            visible.Perceived.AiAgent != Target.Value
            && _wasVisible
            && CurrentDistance2 is { } current
            && (
                visible.Distance2 >= CurrentTargetCoef.Value * current
                || visible.Distance2 >= current - CurrentTargetBonus.Value
            )
        )
        {
            DropTheDead();
            return;
        }

        (Target.Value, _wasVisible) = (visible.Perceived.AiAgent, true);
    }

    /// <summary>
    /// A target without a Status is dropped like a dead one.
    /// </summary>
    private void DropTheDead()
    {
        if (Target.Value is not null && Target.Value.Status is not { IsAlive: true })
        {
            (Target.Value, _wasVisible) = (null, false);
        }
    }
}
