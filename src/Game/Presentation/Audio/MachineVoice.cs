using Engine.Audio;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays a machine's sounds from its bank: one of them, and a loop as soon as that is over.</summary>
public sealed class MachineVoice : Component
{
    [Serialized]
    internal AudioSource _audioSource = null!;

    [Serialized]
    internal SoundBankAsset _soundBankAsset = null!;

    private (string Loop, double At)? _next;

    /// <summary>It has got over the first sound and goes on evenly.</summary>
    public bool IsLooping { get; private set; }

    public void Play(string sound, string? thenLoop = null)
    {
        var seconds = Start(sound, loops: false);
        _next = thenLoop is null ? null : (thenLoop, Application.Clock.Time + seconds);
        ResumeUpdates();
    }

    public void Stop()
    {
        (_next, IsLooping) = (null, false);
        _audioSource.Stop();
    }

    protected override void Update()
    {
        if (_next is not var (loop, at))
        {
            PauseUpdates();
        }
        else if (Application.Clock.Time >= at)
        {
            _next = null;
            Start(loop, loops: true);
        }
    }

    /// <summary>Answers how long it takes. A sound that the bank lacks is silent and takes no time.</summary>
    private float Start(string name, bool loops)
    {
        IsLooping = loops;
        _audioSource.Stop();
        if (
            !_soundBankAsset.TryFind(name, out var sound)
            || sound.RuntimeSoundConfig is not { Variations: [var clip, ..] } config
        )
        {
            return 0;
        }

        config.ApplyTo(_audioSource, clip);
        _audioSource.Loop = loops;
        _audioSource.Play();
        return (float)clip.Length;
    }
}
