using Engine.Content;

namespace Engine.Physics;

/// <summary>What a collider is made of. Of two that touch, the higher friction and the higher bounciness count.</summary>
public sealed class PhysicsMaterial : DataAsset
{
    internal const float DefaultFriction = 0.6f;

    [field: Serialized]
    public float Friction { get; init; } = DefaultFriction;

    /// <summary>The part of its speed that a body keeps when it bounces, 0 to 1.</summary>
    [field: Serialized]
    public float Bounciness { get; init; }
}
