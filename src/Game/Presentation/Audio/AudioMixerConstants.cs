namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The names of the groups of the game's mixer.</summary>
public static class AudioMixerConstants
{
    public const string MasterAudioMixerGroupName = "Master";
    public const string SFXAudioMixerGroupName = "Effects";
    public const string SpeechAudioMixerGroupName = "Speech";
    public const string MenuAudioMixerGroupName = "Menu";
    public const string MenuSFXMixerGroupName = "MenuEffects";
    public const string MusicAudioMixerGroupName = "Music";
    public const string FlashGrenadeAudioMixerGroupName = "FlashGrenade";
    public const string EnvironmentAudioMixerGroupName = "Environment";
    public const float MutedVolumeInDecibels = -80;
    public const float MaxVolumeInDecibels = 20;

    public static string DialogueAudioMixerGroupName => SpeechAudioMixerGroupName;
}
