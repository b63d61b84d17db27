/*
 * Keeps the sound volumes and switches as observable values and gets the mixer going. Callers come
 * through Current, which finds the settings object and, on the first read for that object, starts
 * the mixer. Stored pairs the values that outlast a session with their names in the file.
 */
using Legacy.Sound;

namespace Legacy.Settings;

/// <summary>Volumes, 1 being full, and switches. The main volume is full at every start.</summary>
public sealed class AudioSettings : SettingsBase
{
    public readonly SmartValueStruct<float> m_MainVolume = new(1);
    public readonly SmartValueStruct<float> m_MusicVolume = new(1);
    public readonly SmartValueStruct<float> m_SpeechVolume = new(1);
    public readonly SmartValueStruct<float> m_EffectsVolume = new(1);
    public readonly SmartValueStruct<bool> m_EffectsEnabled = new(true);
    public readonly SmartValueStruct<bool> m_MusicEnabled = new(true);
    public readonly SmartValueStruct<bool> m_SpeechEnabled = new(true);
    public readonly SmartValueStruct<bool> m_ChatEnabled = new(true);
    public readonly SmartValueStruct<bool> m_MicEnabled = new(true);

    /// <summary>
    /// Belongs to the instance, so a fresh settings object starts the mixer again on its first use.
    /// </summary>
    private bool _hasMixer;

    /// <summary>Its first use also gives the mixer its volumes.</summary>
    public static AudioSettings Current
    {
        get
        {
            var settings = Find<AudioSettings>();
            if (!settings._hasMixer)
            {
                // Set before the call, so that a read of Current during Initialize does not start
                // the mixer a second time.
                settings._hasMixer = true;
                AudioMixerController.Initialize();
            }

            return settings;
        }
    }

    private protected override StoredSetting[] Stored =>
        [
            Smart("m_MusicVolume", m_MusicVolume),
            Smart("m_SpeechVolume", m_SpeechVolume),
            Smart("m_EffectsVolume", m_EffectsVolume),
            Smart("m_EffectsEnabled", m_EffectsEnabled),
            Smart("m_MusicEnabled", m_MusicEnabled),
            Smart("m_SpeechEnabled", m_SpeechEnabled),
            Smart("m_ChatEnabled", m_ChatEnabled),
            Smart("m_MicEnabled", m_MicEnabled),
        ];
}
