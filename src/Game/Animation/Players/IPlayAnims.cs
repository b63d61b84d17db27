using Engine.Animation;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Builds the named animations of one rig, and turns blend parameters into those of its blends.</summary>
public interface IPlayAnims
{
    /// <summary>Builds or selects the sets of a firearm slot, and prepares the mixer's layers.</summary>
    void Initialize(AnimationMixer mixer, int firearmIndex);

    IAnimationAsset GetAnimationAsset();

    Dictionary<string, Motion?> CreateAnimationSet();

    Dictionary<string, BlendState?> CreateAnimationMixerSet();

    AnimationDictHolder GetAnimationSet(int firearmIndex);

    /// <summary>The x of the aim's rotation: the sine of half the pitch.</summary>
    void SetAimParameter(float aim);

    void SetMovementParameter(Vector2 movement);

    void SetTurnParameter(float turn);

    void SetCrouchParameter(float crouch);
}

/// <summary>The tables of one firearm slot. They are built once, so replacements outlast a change of firearm.</summary>
public sealed class AnimationDictHolder
{
    public Dictionary<string, Motion?> AnimationSet { get; init; } = [];
    public Dictionary<string, BlendState?> MixerSet { get; init; } = [];
    public Dictionary<string, object?> AssetClips { get; init; } = [];

    internal bool IsEmpty => AnimationSet.Count == 0;
}
