using System.Reactive.Disposables;
using Engine.Audio;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.UI;
using static RadazUvodarIderezi.Scripts.Presentation.AudioMixerConstants;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Keeps the game's mixer as loud as the volume settings say.</summary>
public sealed class VolumeSetter(GlobalModel globalModel, AudioMixer mixer, ILogger logger) : IDisposable
{
    private readonly CompositeDisposable _subscriptions = [];

    [Inject]
    public void Inject()
    {
        var volumes = globalModel.SettingsModel.VolumeControlSettings;
        Follow(volumes.MasterVolume, MasterAudioMixerGroupName);
        Follow(volumes.SfxVolume, SFXAudioMixerGroupName);
        Follow(volumes.SfxVolume, FlashGrenadeAudioMixerGroupName);
        Follow(volumes.MenuVolume, MenuAudioMixerGroupName);
        Follow(volumes.MusicVolume, MusicAudioMixerGroupName);
        Follow(volumes.SpeechVolume, SpeechAudioMixerGroupName);
    }

    /// <summary>Sets the volume of a mixer group, from 0 for silence to 1 for as loud as it was authored.</summary>
    public void SetVolume(string parameter, float volume) => mixer.SetFloat(parameter, Decibels.FromGain(volume));

    /// <summary>The master group for a name that the mixer lacks; null for no name.</summary>
    public AudioMixerGroup? GetAudioMixerGroup(string? name)
    {
        if (string.IsNullOrEmpty(name))
        {
            logger.LogError("VolumeSetter tried to set GetAudioMixerGroup but name is null/empty");
            return null;
        }

        if (mixer.FindGroup(name) is { } group)
        {
            return group;
        }

        logger.LogWarning("No valid mixer group found -- {Name}, defaulting to Master group.", name);
        return mixer.Master;
    }

    public void Dispose() => _subscriptions.Dispose();

    private void Follow(FloatSetting setting, string parameter) =>
        _subscriptions.Add(setting.Value.Subscribe(volume => SetVolume(parameter, setting.ValidateValue(volume))));
}
