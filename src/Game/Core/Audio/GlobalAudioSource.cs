using Engine.Audio;
using Engine.Content;
using Engine.Scenes;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The application's player of menu sounds, effects and music. What has no source stays silent.</summary>
public sealed class GlobalAudioSource : Component
{
    [Serialized]
    internal AudioSource? _audioSourceMenuSFX;

    [Serialized]
    internal AudioSource? _audioSourceSFX;

    [Serialized]
    internal AudioSource? _audioSourceMusic;

    public void PlayMenuSFX(AudioClip? audioClip) => _audioSourceMenuSFX.OrNull()?.PlayOneShot(audioClip);

    /// <summary>Ends all menu sounds, however long they would still ring.</summary>
    public void StopMenuSFX() => _audioSourceMenuSFX.OrNull()?.Stop();

    public void PlaySFX(AudioClip? audioClip) => _audioSourceSFX.OrNull()?.PlayOneShot(audioClip);

    public void PlayMusic(AudioClip? audioClip)
    {
        if (_audioSourceMusic.IsAlive())
        {
            _audioSourceMusic.Clip = audioClip;
            _audioSourceMusic.Play();
        }
    }

    public void FadeMusic(float endValue, float fadeTime)
    {
        if (_audioSourceMusic.OrNull() is { } music)
        {
            Tween.To(() => music.Volume, volume => music.Volume = volume, endValue, fadeTime).SetTarget(music);
        }
    }
}
