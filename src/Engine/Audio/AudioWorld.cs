using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Time;

namespace Engine.Audio;

/// <summary>All that an application plays, and the clock that it is played by. Without loudspeakers, frames move that.</summary>
public sealed class AudioWorld
{
    public const int SampleRate = 48_000;

    private readonly Application _application = Application.Current;
    private readonly List<Playback> _playbacks = [];
    private readonly Stack<Playback> _spare = [];
    private readonly List<MixerState> _mixers = [];
    private readonly List<Playback> _contenders = [];
    private readonly List<double> _ranks = [];
    private AudioRenderer? _renderer;
    private double _silentFrames;
    private long _lastVoiceId;

    // After the tweens, which fade volumes, and before drawing, which takes long.
    public AudioWorld() => _application.Loop.On(FramePhase.Layout, () => Update(_application.Clock.UnscaledDeltaTime));

    /// <summary>The audio clock in seconds. Pausing the game does not stop it.</summary>
    public double Time => Now / (double)SampleRate;

    /// <summary>How many sounds are heard at once. The others go on unheard and come back where they have got to.</summary>
    public int VoiceLimit
    {
        get;
        set => field = Math.Clamp(value, 0, VoiceOrders.Capacity);
    } = 64;

    /// <summary>Whether clips are decoded as they are loaded; otherwise when they are first heard, which tests rarely do.</summary>
    public bool DecodesAhead { get; set; } = true;

    /// <summary>For what is only heard, so that no sound changes the dice of the simulation.</summary>
    public SeededRandom Random { get; } = new(1);

    internal List<AudioListener> Listeners { get; } = [];

    private long Now => _renderer?.FramesRendered ?? (long)Math.Round(_silentFrames);

    /// <summary>Hands the clock to whoever pulls samples from the result, on any one thread.</summary>
    public AudioRenderer Connect()
    {
        _playbacks.ForEach(playback => playback.LoseVoice());
        return _renderer = new AudioRenderer(Now);
    }

    /// <summary>Nobody pulls samples any more; frames move the clock again.</summary>
    public void Disconnect() => (_silentFrames, _renderer) = (Now, null);

    /// <summary>Newer content brings the game's mixer along once more, and both are the one that the player sets.</summary>
    internal MixerState StateOf(AudioMixer mixer)
    {
        foreach (var state in _mixers)
        {
            if (state.Mixer == mixer || (mixer.Name.Length > 0 && state.Mixer.Name == mixer.Name))
            {
                return state;
            }
        }

        _mixers.Add(new MixerState(mixer));
        return _mixers[^1];
    }

    internal Playback Begin(AudioSource source, AudioClip clip, float volumeScale)
    {
        var playback = _spare.TryPop(out var spare) ? spare : new Playback();
        playback.Begin(source, clip, volumeScale);
        source.PlaybackCount++;
        _playbacks.Add(playback);
        return playback;
    }

    internal void Stop(Playback playback) => End(_playbacks.IndexOf(playback));

    internal void StopAll(AudioSource source)
    {
        for (var i = _playbacks.Count - 1; source.IsPlaying; i--)
        {
            if (_playbacks[i].Source == source)
            {
                End(i);
            }
        }
    }

    internal void Update(float seconds)
    {
        var handover = Now;
        _silentFrames += seconds * (double)SampleRate;
        var now = _renderer is null ? Now : handover;
        for (var i = _playbacks.Count - 1; i >= 0; i--)
        {
            if (!_playbacks[i].Advance(handover, now))
            {
                End(i);
            }
        }

        foreach (var mixer in _mixers)
        {
            mixer.Update(seconds);
        }

        if (_renderer is not null)
        {
            ChooseContenders();
            Order(_renderer.Orders);
        }
    }

    private void End(int index)
    {
        var playback = _playbacks[index];
        _playbacks[index] = _playbacks[^1];
        _playbacks.RemoveAt(_playbacks.Count - 1);
        playback.Source.PlaybackCount--;
        if (playback.Source.Current == playback)
        {
            playback.Source.Current = null;
        }

        playback.Clear();
        _spare.Push(playback);
    }

    /// <summary>Lists what can be heard; if that is too much, with the weakest first.</summary>
    private void ChooseContenders()
    {
        _contenders.Clear();
        _ranks.Clear();
        var listener = Listeners.Count > 0 ? Listeners[^1].Transform.Pose : Pose.Identity;
        foreach (var playback in _playbacks)
        {
            if (VoiceLimit > 0 && playback.Weigh(listener, this) is { } rank)
            {
                _contenders.Add(playback);
                _ranks.Add(rank);
            }
            else
            {
                playback.LoseVoice();
            }
        }

        if (_contenders.Count > VoiceLimit)
        {
            CollectionsMarshal.AsSpan(_ranks).Sort(CollectionsMarshal.AsSpan(_contenders));
        }
    }

    private void Order(VoiceOrders orders)
    {
        for (var i = 0; i < _contenders.Count; i++)
        {
            var playback = _contenders[i];
            if (i < _contenders.Count - VoiceLimit)
            {
                playback.LoseVoice();
                continue;
            }

            if (!playback.HasVoice)
            {
                playback.GainVoice(++_lastVoiceId);
            }

            orders.Add(playback.ToOrder());
        }

        orders.Publish();
    }
}

public static class AudioExtensions
{
    extension(Application application)
    {
        public AudioWorld Audio => application.Facility<AudioWorld>();
    }
}
