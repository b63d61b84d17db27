using Engine;
using Engine.Audio;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays a machine's sounds from its bank: one of them, and a loop as soon as that is over.</summary>
public sealed class MachineVoice(AudioSource source, SoundBankAsset bank)
{
    private (string Loop, double At)? _next;

    /// <summary>A sound that the bank lacks is silent and takes no time.</summary>
    public float SecondsOf(string sound) => (float)(Find(sound).Clip?.Length ?? 0);

    public void Play(string sound, string? thenLoop = null)
    {
        Start(sound, loops: false);
        _next = thenLoop is null ? null : (thenLoop, Application.Current.Clock.Time + SecondsOf(sound));
    }

    public void Stop()
    {
        _next = null;
        source.Stop();
    }

    /// <summary>Call it once in a frame. True in the one in which the loop sets in.</summary>
    public bool Advance()
    {
        if (_next is not var (loop, at) || Application.Current.Clock.Time < at)
        {
            return false;
        }

        _next = null;
        Start(loop, loops: true);
        return true;
    }

    private void Start(string name, bool loops)
    {
        source.Stop();
        if (Find(name) is { Clip: { } clip } sound)
        {
            sound.Config.ApplyTo(source, clip);
            source.Loop = loops;
            source.Play();
        }
    }

    private (RuntimeSoundConfig Config, AudioClip? Clip) Find(string name) =>
        bank.TryFind(name, out var sound) && sound.RuntimeSoundConfig is { Variations: [var first, ..] } config
            ? (config, first)
            : default;
}
