/*
 * Submits a shooting request on each update, for a duration drawn once at the start. The target
 * and its distance are read again each time, so the fire follows a target that is exchanged while
 * the task runs.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Holds the trigger for a random time. Fails without a target in range.</summary>
public sealed class ShootAt : ActionTask<AiAgent>
{
    private AiShootingRequest _request = null!;
    private float _duration;

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<float> MinDuration { get; init; } = 3f;

    [field: Serialized]
    public Parameter<float> MaxDuration { get; init; } = 5f;

    protected override void Start() =>
        (_request, _duration) = (
            new() { Shoot = true },
            Agent.Application.Random.Range(MinDuration.Value, MaxDuration.Value)
        );

    protected override void Update()
    {
        var isInRange = Agent.DistanceTo(Target.Value) <= Agent.AiConfigAsset.AiConfig.MaxEngagementRange;
        if (!isInRange || ElapsedTime >= _duration)
        {
            // Range alone decides the result: a target that is out of range when the time runs out
            // still means failure.
            End(success: isInRange);
            return;
        }

        _request.TargetAgent = Target.Value;
        Agent.Resources.TrySetShootingRequest(_request);
    }
}
