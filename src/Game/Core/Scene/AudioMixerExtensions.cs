using Engine.Audio;

namespace RadazUvodarIderezi.Scripts.Core;

public static class AudioMixerExtensions
{
    private const float SilenceDecibels = -80;

    /// <summary>Writes a volume from 0 to 1 to a parameter that is in decibels.</summary>
    public static void SetVolumeByPercent(this AudioMixer audioMixer, string parameterName, float value) =>
        audioMixer.SetFloat(parameterName, value > 0 ? 20 * MathF.Log10(value) : SilenceDecibels);
}
