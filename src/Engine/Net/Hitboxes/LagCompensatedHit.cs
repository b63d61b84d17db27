using Engine.Physics;
using Engine.Scenes;

namespace Engine.Net;

public enum HitType
{
    None,
    Hitbox,
    Physics,
}

[Flags]
public enum HitOptions
{
    None = 0,

    /// <summary>Colliders are met too, where they are now.</summary>
    IncludePhysics = 1,

    /// <summary>Hitboxes stand between two ticks as the player saw them, instead of at the nearer one.</summary>
    SubtickAccuracy = 2,
}

/// <summary>A hitbox or a collider that a query met. For an overlap, the point is its nearest to the centre.</summary>
public readonly record struct LagCompensatedHit(
    float Distance,
    Vector3 Point,
    Vector3 Normal,
    Hitbox? Hitbox,
    Collider? Collider
)
{
    public HitType Type =>
        Hitbox is not null ? HitType.Hitbox
        : Collider is not null ? HitType.Physics
        : HitType.None;

    public SceneObject? SceneObject => Hitbox?.SceneObject ?? Collider?.SceneObject;
}
