using Engine.Content;
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What a rig shows in each state of its character, and how its blends follow movement.</summary>
public sealed class CharacterAnimationConfig : DataAsset
{
    [Serialized]
    internal float LateralLocomotionMultiplier = 1;

    [Serialized]
    internal float LateralLocomotionDamping = 5;

    /// <summary>Between the two bounds the speed counts for more and more; if they are equal it never counts.</summary>
    [Serialized]
    internal float LateralLocomotionDeadZoneMin = 0.1f;

    [Serialized]
    internal float LateralLocomotionDeadZoneMax = 0.1f;

    [Serialized]
    internal float VerticalLocomotionMultiplier;

    [Serialized]
    internal float VerticalLocomotionDamping = 1;

    [Serialized]
    internal float AimDownSightsLocomotionMultiplier = 0.05f;

    [Serialized]
    internal float AimDownSightsFireWeightMultiplier = 0.5f;

    /// <summary>Over the time between two shots, from 0 to 1.</summary>
    [Serialized]
    internal Curve FireWeightCurve = new();

    /// <summary>Seconds over which a state's pose grows out of the one before; at 0 it is cut to.</summary>
    [Serialized]
    internal float EaseDuration;

    [Serialized]
    internal AnimationConfig[] AnimationConfigs = [];

    public enum Layer
    {
        FullBody = 0,
        SprintOverride = 1,
        AimDownSightsOverride = 2,
        ArmsOnly = 3,
        FireOverride = 4,
        JumpOverride = 5,
        TurnOverride = 6,
        AimAdditive = 7,
        IdleOverride = 8,
        LinkTraversalOverride = 9,
    }

    /// <summary>A state with a duration is sampled from 0 to 1 unless that is ignored, any other in seconds.</summary>
    public readonly record struct AnimationConfig(
        CharacterState CharacterState,
        LayerAnimationConfig[] LayerConfigs,
        bool IgnoreDuration = false
    );

    /// <summary>A name that the rig does not know leaves on the layer what is there, and only sets its weight.</summary>
    public readonly record struct LayerAnimationConfig(
        string StateName,
        Layer Layer,
        Curve WeightCurve,
        bool UseLocomotionTime = false
    );
}
