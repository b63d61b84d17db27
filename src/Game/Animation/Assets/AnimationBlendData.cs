using Engine.Animation;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Where the clips of first-person blends stand.</summary>
public sealed class AnimationBlendData1PV : DataAsset
{
    [Serialized]
    internal BlendShape StandardAimTree = null!;

    [Serialized]
    internal BlendShape TurningTree = null!;
}

/// <summary>Where the clips of third-person blends stand, and which bones the layers move.</summary>
public sealed class AnimationBlendData3PV : DataAsset
{
    [Serialized]
    internal BlendShape StandingMoveTree = null!;

    [Serialized]
    internal BlendShape StandardMoveTree = null!;

    [Serialized]
    internal BlendShape SprintMoveTree = null!;

    [Serialized]
    internal BlendShape VerticalAimTree = null!;

    [Serialized]
    internal BlendShape TurningTree = null!;

    [Serialized]
    internal BoneMask UpperBodyMask = null!;

    [Serialized]
    internal BoneMask ArmsMask = null!;

    [Serialized]
    internal BoneMask LowerBodyMask = null!;

    [Serialized]
    internal BoneMask FullBodyMask = null!;
}
