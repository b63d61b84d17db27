using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class LocomotionConfigAsset : NamedAsset
{
    [Serialized]
    internal LocomotionConfig _locomotionConfig;

    public LocomotionConfig LocomotionConfig => _locomotionConfig;
}

/// <summary>The speeds, in metres a second, at which the feet of each gait do not slide.</summary>
public readonly record struct LocomotionConfig(
    float WalkAnimationVelocity,
    float RunAnimationVelocity,
    float SprintAnimationVelocity
);
