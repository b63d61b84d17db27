/*
 * Holds the volumes that VolumeSetter passes to the mixer, where SfxVolume drives two groups.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public sealed class VolumeControlSettingsModel
{
    public FloatSetting MasterVolume { get; } = Volume("MASTER_VOLUME");
    public FloatSetting SfxVolume { get; } = Volume("SFX_VOLUME");
    public FloatSetting MenuVolume { get; } = Volume("MENU_VOLUME");
    public FloatSetting MusicVolume { get; } = Volume("MUSIC_VOLUME");
    public FloatSetting SpeechVolume { get; } = Volume("DIALOGUE_VOLUME");

    /// <summary>
    /// Each starts at half and is also kept on the machine, under paths such as
    /// "VolumeControlSettings.MasterVolume".
    /// </summary>
    private static FloatSetting Volume(string nameKey) =>
        new(0.5f) { NameKey = nameKey, AlsoStoreInLocalPreferences = true };
}
