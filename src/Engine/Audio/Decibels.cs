/*
 * Converts between decibels and linear gain, with 0 dB as gain 1; -80 dB and below become gain 0.
 */
namespace Engine.Audio;

public static class Decibels
{
    /// <summary>This and all below it is silence.</summary>
    public const float Silent = -80;

    public const float Loudest = 20;

    public static float ToGain(float decibels) => decibels <= Silent ? 0 : MathF.Pow(10, decibels / 20);

    public static float FromGain(float gain) => gain > 0 ? Math.Max(20 * MathF.Log10(gain), Silent) : Silent;
}
