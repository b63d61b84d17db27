/*
 * Start checks the range and picks the length of the burst, and Update submits that one request
 * until it reports that it has finished. Both are settled only once, so a target that moves away
 * neither stops the burst nor changes its length, while a target that becomes null ends the task.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using static RadazUvodarIderezi.Scripts.Ai.AiShootingRequest;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Fires one burst, the longer the nearer the target is. Fails without a target in range.</summary>
public sealed class ShootAtByBullet : ActionTask<AiAgent>
{
    private AiShootingRequest _request = null!;

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> ShortBurstDistanceConstraint { get; init; } = 20f;

    [field: Serialized]
    public Parameter<float> LongBurstDistanceConstraint { get; init; } = 10f;

    [field: Serialized]
    public Parameter<BurstType> BurstOverride { get; init; } = BurstType.Default;

    protected override void Start()
    {
        if (
            Agent.DistanceTo(Target.Value) is { } distance
            && distance <= Agent.AiConfigAsset.AiConfig.MaxEngagementRange
        )
        {
            _request = new() { Shoot = true, BurstLength = BurstAt(distance) };
        }
        else
        {
            End(success: false);
        }
    }

    protected override void Update()
    {
        if (_request.HasFinished || Target.Value is null)
        {
            // A burst that is over counts as a success even if the target is gone by then.
            End(success: _request.HasFinished);
            return;
        }

        _request.TargetAgent = Target.Value;
        Agent.Resources.TrySetShootingRequest(_request);
    }

    /// <summary>
    /// The first match wins: the override, then a fixed length from the agent's config, then the
    /// distance. Long has to be tested before Short, as 8 m is below both default limits. The
    /// limits are exclusive, so 10 m gives Short and 20 m gives Single.
    /// </summary>
    private BurstType BurstAt(float distance) =>
        Agent.AiConfigAsset.AiConfig.BurstShooting switch
        {
            _ when BurstOverride.Value != BurstType.Default => BurstOverride.Value,
            BurstShooting.Single => BurstType.Single,
            BurstShooting.Short => BurstType.Short,
            BurstShooting.Long => BurstType.Long,
            _ when distance < LongBurstDistanceConstraint.Value => BurstType.Long,
            _ when distance < ShortBurstDistanceConstraint.Value => BurstType.Short,
            _ => BurstType.Single,
        };
}
