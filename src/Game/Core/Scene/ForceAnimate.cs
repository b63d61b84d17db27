using Engine.Animation;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Keeps an animator posing its figure while that is off screen, until this is disposed.</summary>
public readonly struct ForceAnimate : IDisposable
{
    private readonly AnimationMixer _mixer;
    private readonly Renderer? _culledWith;

    public ForceAnimate(AnimationMixer mixer) =>
        (_mixer, _culledWith, mixer.CulledWith) = (mixer, mixer.CulledWith, null);

    public ForceAnimate(Animator animator)
        : this(animator.SceneObject.Require<AnimationMixer>()) { }

    public void Dispose() => _mixer.CulledWith = _culledWith;
}
