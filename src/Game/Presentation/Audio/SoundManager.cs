using System.Diagnostics.CodeAnalysis;
using Engine.Audio;
using Engine.Injection;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Plays the sounds of banks from pooled sources: in the world, or flat and one after another.</summary>
public sealed partial class SoundManager : Component
{
    private readonly List<ReleaseAudioSourceRequest> _releaseRequests = new(32);
    private readonly Queue<(RuntimeSoundConfig Sound, string Group)> _globalAudioQueue = new(32);

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    [Inject]
    private AudioMixer _mixer = null!;

    [Inject]
    private ILogger _logger = null!;

    private GlobalSoundPlayer? _globalSoundPlayer;
    private float _globalAudioAudioEndTime = -1;

    public bool GlobalAudioPlaying => Clock.Time < _globalAudioAudioEndTime;

    /// <summary>Searches the bank, so keep the player of a sound that is frequent.</summary>
    public bool TryGetSoundPlayer(
        SoundBankAsset soundBankAsset,
        string soundName,
        [NotNullWhen(true)] out SoundPlayer? soundPlayer
    )
    {
        soundPlayer = null;
        if (!soundBankAsset.TryFind(soundName, out var sound))
        {
            return false;
        }

        if (!sound.AudioSourceTemplate.IsAlive())
        {
            _logger.LogError(
                "In the sound bank {Bank}, the sound {Sound} has no audio source template.",
                soundBankAsset.Name,
                soundName
            );
            return false;
        }

        var pool = _objectPoolRoot.GetPool(sound.AudioSourceTemplate, inject: false);
        soundPlayer = new SoundPlayer(this, pool, sound.RuntimeSoundConfig);
        return true;
    }

    /// <exception cref="KeyNotFoundException">The bank has no such sound.</exception>
    public SoundPlayer GetSoundPlayer(SoundBankAsset soundBankAsset, string soundName) =>
        TryGetSoundPlayer(soundBankAsset, soundName, out var player)
            ? player
            : throw new KeyNotFoundException(
                $"No sound with name {soundName} found on soundBankAsset {soundBankAsset.Name}"
            );

    public void ScheduleReleaseAudioSource(TemplateInstancePool<AudioSource>.Releaser releaser, float delay) =>
        _releaseRequests.Add(new ReleaseAudioSourceRequest(Clock.Time + delay, releaser));

    /// <summary>Silences all that is playing.</summary>
    public void ReleaseAllAudioSources() => ReleaseDueBefore(float.PositiveInfinity);

    /// <summary>It plays flat, half a second after all that was queued before it has ended.</summary>
    public void EnqueueClipToGlobalAudioQueue(RuntimeSoundConfig config, string mixerGroupName) =>
        _globalAudioQueue.Enqueue((config, mixerGroupName));

    protected override void Update()
    {
        ReleaseDueBefore(Clock.Time);
        if (!GlobalAudioPlaying && _globalAudioQueue.TryDequeue(out var next))
        {
            _globalSoundPlayer ??= new GlobalSoundPlayer(this);
            _globalSoundPlayer.Play2D(next.Sound, next.Group);
        }
    }

    protected override void OnDestroy() => ReleaseAllAudioSources();

    private AudioMixerGroup GroupNamed(string name) => _mixer.FindGroup(name) ?? _mixer.Master;

    private void ReleaseDueBefore(float time)
    {
        for (var i = _releaseRequests.Count - 1; i >= 0; i--)
        {
            if (_releaseRequests[i].Time < time)
            {
                _releaseRequests[i].Releaser.Release();
                _releaseRequests.RemoveAt(i);
            }
        }
    }

    private readonly record struct ReleaseAudioSourceRequest(
        float Time,
        TemplateInstancePool<AudioSource>.Releaser Releaser
    );
}
