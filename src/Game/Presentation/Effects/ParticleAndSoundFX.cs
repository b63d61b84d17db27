using Engine.Audio;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>An effect that is made for one occasion: it plays, and then destroys its object.</summary>
public sealed class ParticleAndSoundFX : Component
{
    [Serialized]
    internal AudioSource? _audioFX;

    [Serialized]
    internal ParticleSystem? _particleFX;

    /// <summary>Seconds. A sound's length takes its place, and particles may prolong it.</summary>
    [Serialized]
    internal float _destroyTime;

    private double _endTime = double.PositiveInfinity;

    public void Play(float? volumeOverride = null)
    {
        if (_audioFX is not null)
        {
            _audioFX.Volume = volumeOverride ?? _audioFX.Volume;
            _audioFX.Play();
            _destroyTime = (_audioFX.Clip ?? throw new ContentException($"The effect {Name} has no clip.")).Length;
        }

        if (_particleFX is not null)
        {
            _particleFX.Play();
            _destroyTime = Math.Max(_destroyTime, _particleFX.Settings.Duration);
        }

        _endTime = Clock.ExactTime + _destroyTime;
    }

    protected override void Update()
    {
        if (Clock.ExactTime > _endTime)
        {
            SceneObject.Destroy();
        }
    }
}
