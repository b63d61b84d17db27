/*
 * Submits a request that names a target or a point but does not ask to shoot, for a duration drawn
 * once at the start. Target and point are read on each update, so the aim moves to the point when
 * the target is lost.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>At a character, or without one at a point, for a random time; a negative one lasts until it is interrupted.</summary>
public sealed class AimAt : ActionTask<AiAgent>
{
    private AiShootingRequest _request = null!;
    private float _duration;

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> AimAtPosition { get; init; } = new();

    [field: Serialized]
    public Parameter<float> MinDuration { get; init; } = 3f;

    [field: Serialized]
    public Parameter<float> MaxDuration { get; init; } = 5f;

    protected override void Start() =>
        (_request, _duration) = (new(), Agent.Application.Random.Range(MinDuration.Value, MaxDuration.Value));

    protected override void Update()
    {
        var hasAim = Target.Value is not null || AimAtPosition.IsDefined;
        // Having nothing to aim at ends the task even with a negative duration, and then it fails.
        if (!hasAim || (_duration >= 0 && ElapsedTime >= _duration))
        {
            End(success: hasAim);
            return;
        }

        // Assigned even when null, so that a lost target is dropped before the point takes over.
        _request.TargetAgent = Target.Value;
        if (Target.Value is null)
        {
            _request.AimPosition = AimAtPosition.Value;
        }

        Agent.Resources.TrySetShootingRequest(_request);
    }
}
