using Engine;
using Engine.Audio;
using Engine.Scenes;
using Legacy.Settings;

namespace Legacy.Sound;

/// <summary>
/// Routes sounds to the groups of the older generation's mixer, the resource "AudioMixer", and keeps its volumes as the
/// player has set them. Without the resource it does nothing.
/// </summary>
public static class AudioMixerController
{
    public const string ResourceName = "AudioMixer";

    private const float Silence = -80;

    /// <summary>A value's name is that of its group.</summary>
    public enum AudioGroup
    {
        Master = 0,
        Music = 1,
        Speech = 2,
        Effects = 3,
        Player = 4,
        Footsteps = 5,
        Environment = 6,
        Enemies = 7,

        /// <summary>Spoken by the player's own character.</summary>
        SpeechFPV = 8,
        SpeechRadio = 9,

        /// <summary>Spoken by others.</summary>
        Speech3PV = 10,
        MenuEffects = 11,
        MenuSpeech = 12,
        FlashGrenade = 13,
    }

    /// <summary>The mixer's parameters as the settings want them.</summary>
    private static (string Parameter, float Decibels)[] WantedVolumes
    {
        get
        {
            var settings = AudioSettings.Current;
            var speech = CalculateVolume(settings.m_SpeechVolume.Value, settings.m_SpeechEnabled.Value);
            var effects = CalculateVolume(settings.m_EffectsVolume.Value, settings.m_EffectsEnabled.Value);
            var music = CalculateVolume(settings.m_MusicVolume.Value, settings.m_MusicEnabled.Value);
            return
            [
                ("Speech", speech),
                ("Effects", effects),
                ("FlashGrenade", effects),
                ("Music", music),
                ("SafeMusic", music),
                ("MenuSpeech", speech),
                ("MenuEffects", effects),
            ];
        }
    }

    private static State Current => Application.Current.Facility<State>();

    /// <summary>May be called again; the first use of <see cref="AudioSettings"/> does it, too.</summary>
    public static void Initialize()
    {
        var state = Current;
        if (state.m_MixerObject is not null || Resources.Current.Load<AudioMixer>(ResourceName) is not { } mixer)
        {
            return;
        }

        state.m_MixerObject = mixer;
        foreach (var group in Enum.GetValues<AudioGroup>())
        {
            if (mixer.FindGroup($"{group}") is { } found)
            {
                state.m_Groups[group] = found;
            }
            else
            {
                Application.Current.Log.Error($"No audio group for {group}");
            }
        }

        var settings = AudioSettings.Current;
        settings.m_MainVolume.OnValueChanged += UpdateSettingsVolume;
        settings.m_SpeechVolume.OnValueChanged += UpdateSettingsVolume;
        settings.m_EffectsVolume.OnValueChanged += UpdateSettingsVolume;
        settings.m_MusicVolume.OnValueChanged += UpdateSettingsVolume;
        settings.m_EffectsEnabled.OnValueChanged += UpdateSettingsVolume;
        settings.m_MusicEnabled.OnValueChanged += UpdateSettingsVolume;
        settings.m_SpeechEnabled.OnValueChanged += UpdateSettingsVolume;
        UpdateSettingsVolume();
    }

    /// <summary>Null, with an error, if the mixer has no such group.</summary>
    public static AudioMixerGroup? GetGroup(AudioGroup inGroup)
    {
        Initialize();
        if (Current.m_Groups.TryGetValue(inGroup, out var group))
        {
            return group;
        }

        Application.Current.Log.Error($"No audio group {inGroup}");
        return null;
    }

    /// <summary>For all sources on an object and below it.</summary>
    public static void SetAudioGroup(Transform inTransform, AudioMixerGroup? inGroup)
    {
        foreach (var source in inTransform.SceneObject.GetAllInChildren<AudioSource>(includeInactive: true))
        {
            source.Output = inGroup;
        }
    }

    /// <summary>Reports the sources that nobody has routed.</summary>
    public static void PerformAudioCheck()
    {
        foreach (var source in Application.Current.Scenes.FindAll<AudioSource>())
        {
            if (source.Output is null)
            {
                Application.Current.Log.Error($"Audio source without group {source.Name}", source);
            }
        }
    }

    /// <summary>In decibels.</summary>
    public static float CalculateVolume(float inVolume, bool inEnabled) =>
        inVolume < 0.01f || !inEnabled ? Silence : 20 * MathF.Log10(inVolume);

    public static void UpdateSettingsVolume()
    {
        foreach (var (parameter, volume) in WantedVolumes)
        {
            Current.m_MixerObject?.SetFloat(parameter, volume);
        }
    }

    public static void MuteAll()
    {
        var state = Current;
        foreach (var (parameter, _) in WantedVolumes)
        {
            // Who mutes twice still wants to hear again what there was before.
            state._mixersVolumes.TryAdd(parameter, state.m_MixerObject?.GetFloat(parameter) ?? Silence);
            state.m_MixerObject?.SetFloat(parameter, Silence);
        }
    }

    /// <summary>Brings back what was heard before <see cref="MuteAll"/>, whatever has been set since.</summary>
    public static void UnMuteAll()
    {
        foreach (var (parameter, volume) in Current._mixersVolumes)
        {
            Current.m_MixerObject?.SetFloat(parameter, volume);
        }

        Current._mixersVolumes.Clear();
    }

    private static void UpdateSettingsVolume(float inValue) => UpdateSettingsVolume();

    private static void UpdateSettingsVolume(bool inValue) => UpdateSettingsVolume();

    private sealed class State
    {
        public readonly Dictionary<string, float> _mixersVolumes = [];
        public readonly Dictionary<AudioGroup, AudioMixerGroup> m_Groups = [];
        public AudioMixer? m_MixerObject;
    }
}
