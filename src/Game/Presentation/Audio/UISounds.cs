using System.Reactive.Disposables;
using Engine.Content;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The sounds of a match that belong to nothing in it: hit markers, cues, the radio and the music.</summary>
public sealed class UISounds(
    UISounds.Banks banks,
    SoundManager soundManager,
    LoadingFacade loadingFacade,
    CameraManager cameraManager,
    ILogger logger
) : IRequirePreLaunchInit, IProvideMusic, IDisposable
{
    public const string ObjectiveStingerSoundClip = "ObjectiveStinger";

    private readonly CompositeDisposable _handles = [];
    private SoundBankAsset _hitMarkers = new();
    private SoundBankAsset _match = new();
    private SoundBankAsset _objectiveClips = new();
    private SoundBankAsset _music = new();

    public LocalisationKey Description => "LOAD_UI_SOUNDS";

    /// <summary>Silent until the banks are loaded.</summary>
    public SoundManager.SoundPlayer ObjectiveStingerSoundPlayer { get; private set; } = SoundManager.SoundPlayer.Null;

    public async Task PreLaunchInitAsync(TaskProgress taskProgress)
    {
        _hitMarkers = await Load(taskProgress, "LOAD_HITMARKER_SOUNDS", banks.HitMarkerSoundBankAssetReference);
        _match = await Load(taskProgress, "LOAD_MATCH_SOUNDS", banks.MatchSoundBankAssetReference);
        _objectiveClips = await Load(taskProgress, "LOAD_OBJECTIVE_SOUNDS", banks.ObjectiveClipSoundBankAssetReference);
        _music = await Load(taskProgress, "LOAD_MUSIC", banks.MusicSoundBankAssetReference);
        ObjectiveStingerSoundPlayer = soundManager.GetSoundPlayer(_objectiveClips, ObjectiveStingerSoundClip);
        taskProgress.ReportComplete();
    }

    public void PlayHitMarkerSoundBank(string soundName, float audioDelay = 0) =>
        PlayUiSound(_hitMarkers, soundName, audioDelay);

    public void PlayMatchSoundBank(string soundName, float audioDelay = 0) =>
        PlayUiSound(_match, soundName, audioDelay);

    public void PlayObjectiveClipSoundBank(string soundName, float audioDelay = 0) =>
        PlayUiSound(_objectiveClips, soundName, audioDelay);

    public void PlayMusicSoundBankAsset(string soundName, float audioDelay = 0) =>
        PlayUiSound(_music, soundName, audioDelay);

    /// <summary>It is spoken after all that was queued before it.</summary>
    public void QueueObjectiveClip(string clipName)
    {
        if (_objectiveClips.TryFind(clipName, out var sound))
        {
            soundManager.EnqueueClipToGlobalAudioQueue(
                sound.RuntimeSoundConfig,
                AudioMixerConstants.SpeechAudioMixerGroupName
            );
        }
        else
        {
            logger.LogError("Could not find {0} in objective clip sound bank", clipName);
        }
    }

    public void QueueCivilianKillClip() => QueueObjectiveClip("CivilianKilled");

    public bool TryGetMusicSoundConfig(string clipName, out RuntimeSoundConfig soundConfig)
    {
        var isFound = _music.TryFind(clipName, out var sound);
        if (!isFound)
        {
            logger.LogError("Could not find {0} in _musicSoundBankAsset", clipName);
        }

        soundConfig = isFound ? sound.RuntimeSoundConfig : default;
        return isFound;
    }

    public void Dispose() => _handles.Dispose();

    private void PlayUiSound(SoundBankAsset bank, string soundName, float audioDelay) =>
        soundManager.GetSoundPlayer(bank, soundName).Play3D(cameraManager.MainCamera.Transform.Position, audioDelay);

    private Task<SoundBankAsset> Load(TaskProgress progress, LocalisationKey label, AssetReference bank)
    {
        var handle = loadingFacade.GetLoadHandle(bank);
        _handles.Add(handle);
        return progress.AddDependency<SoundBankAsset>(label, handle.LoadAssetAsync);
    }

    /// <summary>Where the four banks are found.</summary>
    [Serializable]
    public sealed class Banks
    {
        public AssetReference HitMarkerSoundBankAssetReference { get; init; } = new();
        public AssetReference MatchSoundBankAssetReference { get; init; } = new();
        public AssetReference ObjectiveClipSoundBankAssetReference { get; init; } = new();
        public AssetReference MusicSoundBankAssetReference { get; init; } = new();
    }
}
