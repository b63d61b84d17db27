namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// To aim at a character or a point, and to do something there. Only one that shoots ever finishes: with its burst, or
/// its target's life.
/// </summary>
public sealed class AiShootingRequest : AiRequest
{
    public enum BurstType
    {
        Single = 0,
        Short = 1,
        Long = 2,
        Default = 3,
    }

    public AiAgent? TargetAgent { get; set; }

    /// <summary>A point to aim at, which wins over <see cref="TargetAgent"/>.</summary>
    public Vector3? AimPosition { get; set; }

    /// <summary>How far from the middle of the target's back to aim.</summary>
    public Vector3 Offset { get; set; }

    public bool Shoot { get; set; }
    public bool DeployAbility { get; set; }
    public bool DeployThrowable { get; set; }

    /// <summary>Asked in every frame while he holds a throwable: whether to let go.</summary>
    public Func<bool>? LetsGo { get; init; }

    public bool Interact { get; set; }

    /// <summary>Die sooner, for one who is down.</summary>
    public bool GiveUp { get; init; }
    public BurstType BurstLength { get; init; }

    public Vector3 GetCurrentTargetPosition() =>
        AimPosition ?? TargetAgent?.Status?.CurrentSpineHitboxWorldPosition + Offset ?? Vector3.Zero;
}
