using Engine.Content;
using Engine.Scenes;

namespace Engine.Audio;

/// <summary>Plays clips, flat or from where its object is. A change of a setting is heard in the same frame.</summary>
public sealed partial class AudioSource : Component
{
    [Serialized]
    internal AudioMixer? _mixer;

    [Serialized]
    internal string _group = "";

    /// <summary>The bus, and for which group it was looked up: a pool may reset the serialised fields behind its back.</summary>
    private (AudioMixer? Mixer, string Group, Bus? Bus) _route = (null, "", null);

    [field: Serialized]
    public AudioClip? Clip { get; set; }

    [field: Serialized]
    public float Volume { get; set; } = 1;

    /// <summary>Speed and pitch together; 2 is an octave up.</summary>
    [field: Serialized]
    public float Pitch { get; set; } = 1;

    [field: Serialized]
    public bool Loop { get; set; }

    /// <summary>Plays whenever it is enabled.</summary>
    [field: Serialized]
    public bool PlayOnAwake { get; set; }

    /// <summary>When there are more sounds than voices, a higher priority is heard before any lower, however loud.</summary>
    [field: Serialized]
    public int Priority { get; set; }

    /// <summary>Null plays past all mixers.</summary>
    public AudioMixerGroup? Output
    {
        get => _mixer is null ? null : new AudioMixerGroup(_mixer, _group);
        set => (_mixer, _group) = (value?.Mixer, value?.Name ?? "");
    }

    /// <summary>True from the call that plays or schedules a clip to that clip's end, heard or not.</summary>
    public bool IsPlaying => PlaybackCount > 0;

    /// <summary>Seconds into the clip.</summary>
    public float Time => Current is { } playback ? (float)(playback.Cursor / playback.Clip.SampleRate) : 0;

    /// <summary>What plays <see cref="Clip"/>, as opposed to the one-shots.</summary>
    internal Playback? Current { get; set; }

    internal int PlaybackCount { get; set; }

    /// <summary>Starts the clip from its beginning, and forgets a scheduled end.</summary>
    public void Play() => PlayDelayed(0);

    /// <inheritdoc cref="Play"/>
    public void PlayDelayed(float seconds) => Restart()?.StartAfter(seconds);

    /// <summary>
    /// Starts the clip at a time of <see cref="AudioWorld.Time"/>, to the sample, and forgets a scheduled end. If that
    /// time is past, the clip joins in where it would be by now.
    /// </summary>
    public void PlayScheduled(double time) => Restart()?.StartAt(time);

    /// <summary>Ends the clip that is playing or scheduled at a time of <see cref="AudioWorld.Time"/>, to the sample.</summary>
    public void SetScheduledEndTime(double time) => Current?.EndAt(time);

    /// <summary>Plays a clip once, over whatever else this source plays.</summary>
    public void PlayOneShot(AudioClip? clip, float volumeScale = 1) => Begin(clip, volumeScale)?.StartAfter(0);

    /// <summary>Ends all that this source plays.</summary>
    public void Stop()
    {
        if (IsPlaying)
        {
            Application.Audio.StopAll(this);
        }
    }

    internal Bus? FindBus(AudioWorld world)
    {
        if (_route.Mixer != _mixer || _route.Group != _group)
        {
            _route = (_mixer, _group, _mixer is null ? null : world.StateOf(_mixer).Find(_group));
        }

        return _route.Bus;
    }

    protected override void OnEnable()
    {
        if (PlayOnAwake)
        {
            Play();
        }
    }

    protected override void OnDisable() => Stop();

    private Playback? Restart()
    {
        if (Current is not null)
        {
            Application.Audio.Stop(Current);
        }

        return Current = Begin(Clip, volumeScale: 1);
    }

    private Playback? Begin(AudioClip? clip, float volumeScale) =>
        clip is { Frames: > 0 } && Enabled && SceneObject.IsActiveInHierarchy
            ? Application.Audio.Begin(this, clip, volumeScale)
            : null;
}
