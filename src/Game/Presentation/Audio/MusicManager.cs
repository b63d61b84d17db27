using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays queued clips back to back, exact to the sample. The last one repeats until another is queued.</summary>
public sealed class MusicManager : Component
{
    public const float TimeToLoadNextClip = 1;
    public const float TimeToInterruptNextClip = 0.5f;

    private readonly TemplateInstancePool<AudioSource>.Releaser[] _audioSourceReleasers =
        new TemplateInstancePool<AudioSource>.Releaser[2];
    private readonly AudioSource?[] _audioSources = new AudioSource?[2];
    private readonly double[] _startTimes = new double[2];
    private readonly Queue<RuntimeSoundConfig> _musicQueue = new(16);

    /// <summary>Flat, and in the music's mixer group.</summary>
    [Serialized]
    internal AudioSource _audioSourceTemplate = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    private bool _musicStarted;
    private int _flipSwitch;
    private double _nextEventTime;
    private RuntimeSoundConfig _finalMusicConfig;

    private double Now => Application.Audio.Time;

    /// <param name="config">One of its variations plays, at its own pitch and volume.</param>
    /// <param name="interrupt">Forgets what is queued, and cuts over to this half a second from now.</param>
    public void EnqueueMusicClip(RuntimeSoundConfig config, bool interrupt)
    {
        if (interrupt)
        {
            Clear();
            CutAt(Now + TimeToInterruptNextClip);
        }

        _musicQueue.Enqueue(config);
    }

    public void PlayMusic()
    {
        if (!_musicStarted)
        {
            (_musicStarted, _nextEventTime) = (true, Now);
        }
    }

    public void StopMusic()
    {
        _musicStarted = false;
        Clear();
        Array.ForEach(_audioSources, source => source.OrNull()?.Stop());
    }

    /// <summary>Empties the queue; what plays goes on.</summary>
    public void Clear() => _musicQueue.Clear();

    protected override void Start()
    {
        var pool = _objectPoolRoot.GetPool(_audioSourceTemplate, inject: false);
        for (var i = 0; i < _audioSources.Length; i++)
        {
            _audioSourceReleasers[i] = pool.Acquire();
            var source = _audioSources[i] = _audioSourceReleasers[i].Instance;
            (source.SpatialBlend, source.Volume) = (0, 1);
        }
    }

    protected override void Update()
    {
        if (_musicStarted && _nextEventTime <= Now + TimeToLoadNextClip)
        {
            ScheduleNextClip();
        }
    }

    protected override void OnDestroy()
    {
        Array.Clear(_audioSources);
        Array.ForEach(_audioSourceReleasers, releaser => releaser.Release());
    }

    private void CutAt(double time)
    {
        // A clip that has been scheduled but has not begun gives up its source; the audible one plays on to the cut.
        var latest = 1 - _flipSwitch;
        if (_startTimes[latest] > Now)
        {
            (_flipSwitch, _startTimes[latest]) = (latest, 0);
            _audioSources[latest]!.Stop();
        }

        // If that one runs out sooner, the new clip follows it at once instead of after a hole.
        if (_audioSources[1 - _flipSwitch] is { IsPlaying: true, Clip: { } audible })
        {
            time = Math.Min(time, _startTimes[1 - _flipSwitch] + audible.ExactLength);
        }

        _nextEventTime = time;
        Array.ForEach(_audioSources, source => source.OrNull()?.SetScheduledEndTime(time));
    }

    private void ScheduleNextClip()
    {
        var config = _musicQueue.TryDequeue(out var queued) ? queued : _finalMusicConfig;
        if (!config.TryGetRandomVariation(out var clip))
        {
            return;
        }

        // After a silence the clip is played from its beginning, not from where it would be by now.
        if (_nextEventTime < Now - TimeToLoadNextClip)
        {
            _nextEventTime = Now;
        }

        _finalMusicConfig = config;
        var source = _audioSources[_flipSwitch]!;
        source.Clip = clip;
        source.PlayScheduled(_startTimes[_flipSwitch] = _nextEventTime);
        _nextEventTime += clip.ExactLength;
        _flipSwitch = 1 - _flipSwitch;
    }
}
