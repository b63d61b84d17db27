using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class PlayFXOnTrigger : Component, ITriggerable
{
    [Serialized]
    internal ParticleAndSoundFX _particleAndSoundFX = null!;

    /// <summary>The effect's parent, if it is not this object.</summary>
    [Serialized]
    internal Transform? _particleAndSoundTransform;

    /// <summary>How loud the effect is; below 0, it keeps its own volume.</summary>
    [Serialized]
    internal float _volumeOverride = -1;

    public void Trigger() =>
        _particleAndSoundFX
            .Instantiate((_particleAndSoundTransform ?? Transform).SceneObject)
            .Play(_volumeOverride >= 0 ? _volumeOverride : null);
}
