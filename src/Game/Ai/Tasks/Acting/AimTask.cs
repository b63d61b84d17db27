/*
 * Keeps an agent aiming by handing in a shooting request on each update. The base class owns the
 * request and the timing, and its subclasses only fill the request in through TryAim. One request
 * serves a whole run, so what a subclass leaves untouched carries over from the update before.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Aims for a random time; a negative one lasts until it is interrupted.</summary>
public abstract class AimTask : ActionTask<AiAgent>
{
    private AiShootingRequest _request = null!;
    private float _duration;

    [field: Serialized]
    public Parameter<float> MinDuration { get; init; } = 3f;

    [field: Serialized]
    public Parameter<float> MaxDuration { get; init; } = 5f;

    /// <summary>Points the request somewhere; false if there is nowhere.</summary>
    protected abstract bool TryAim(AiShootingRequest request);

    /// <summary>
    /// Drawn anew on each start, by default between 3 and 5 seconds.
    /// </summary>
    protected sealed override void Start() =>
        (_request, _duration) = (new(), Agent.Application.Random.Range(MinDuration.Value, MaxDuration.Value));

    protected sealed override void Update()
    {
        var hasAim = TryAim(_request);
        // Losing the aim fails at once, even with time left; running out of time succeeds. The
        // request is not handed in on that last update.
        if (!hasAim || (_duration >= 0 && ElapsedTime >= _duration))
        {
            End(success: hasAim);
            return;
        }

        Agent.Resources.TrySetShootingRequest(_request);
    }
}

/// <summary>At a character, or without one at a point.</summary>
public sealed class AimAt : AimTask
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> AimAtPosition { get; init; } = new();

    protected override bool TryAim(AiShootingRequest request)
    {
        request.TargetAgent = Target.Value;
        // The point is written only without a target, and only then must it be defined.
        if (Target.Value is null)
        {
            request.AimPosition = AimAtPosition.Value;
        }

        return Target.Value is not null || AimAtPosition.IsDefined;
    }
}

/// <summary>At somebody while he sees him, and then at where that was.</summary>
public sealed class AimWhereSeen : AimTask
{
    private static readonly Vector3 Chest = new(0, 1.2f, 0);

    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    protected override bool TryAim(AiShootingRequest request)
    {
        if (Target.Value is not { } target)
        {
            return false;
        }

        var hasHidden = !Agent.PerceptionController.IsTargetVisible(target, Agent);
        request.TargetAgent = target;
        // A last view at (4, 0, 9) gives (4, 1.2, 9). Without a last view the sum is null, as it
        // is while he sees the target, yet the aim still counts as found.
        request.AimPosition = hasHidden
            ? Agent.PerceptionController.GetLastView(target, Agent)?.WorldPosition + Chest
            : null;
        return true;
    }
}

/// <summary>Turns his back on a point.</summary>
public sealed class AimAwayFrom : AimTask
{
    private const float Ahead = 5;

    [field: Serialized]
    public Parameter<Vector3> AwayFromPosition { get; init; } = new();

    protected override bool TryAim(AiShootingRequest request)
    {
        var (eye, away) = (Agent.Status!.BarrelOrigin, Agent.Status.CurrWorldPosition - AwayFromPosition.Value);
        // With the point at (0, 0, 0), his feet at (3, 0, 4) and his eye at (3, 1.6, 4), the
        // direction is (0.6, 0, 0.8) and the aim (6, 1.6, 8).
        request.AimPosition = eye + away.Flat.Normalized * Ahead;
        // An undefined point makes Update end before the position worked out above is handed in.
        return AwayFromPosition.IsDefined;
    }
}
