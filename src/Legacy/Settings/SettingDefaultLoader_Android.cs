/*
 * Rates a device by its graphics chip and memory. Each rule writes a tier through its ref
 * parameter even when it returns false, so a caller must go by the result before relying on the
 * tier. GetQuality asks none of them and answers Low.
 */
using Engine;
using static Legacy.Settings.SettingDefaultLoader;

namespace Legacy.Settings;

/// <summary>
/// Tells phones apart by their chips. Each rule gives a tier and says whether it is the last word; whoever wants finer
/// tiers than <see cref="GetQuality"/> asks them in turn.
/// </summary>
public static class SettingDefaultLoader_Android
{
    /// <summary>
    /// In megabytes; a device with exactly this much is not counted as low.
    /// </summary>
    private const int LittleMemory = 1536;

    public static Quality GetQuality() => Quality.Low;

    public static bool TryHandleNVIDIA(ref Quality inOutQuality)
    {
        if (SystemInformation.IsNVIDIAShieldConsole)
        {
            inOutQuality = Quality.High;
            return true;
        }

        // False means that the tier is only provisional and the next rule should be asked. Low
        // video memory settles the matter for other makers' chips too.
        inOutQuality = SystemInformation.IsHighEndNVIDIADevice ? Quality.Medium : Quality.Low;
        return SystemInformation.IsNVIDIADevice || SystemInformation.HasLowVideoMemory;
    }

    public static bool HandleUltraLowEndDevice(ref Quality inOutQuality)
    {
        inOutQuality = Quality.Low;
        // Either shortage is enough: 1535 MB settles it, while 1536 MB does so only together with
        // low video memory.
        return SystemInformation.HasLowVideoMemory || Application.Current.Device.MemoryMegabytes < LittleMemory;
    }

    public static bool HandleGLES30Device(ref Quality inOutQuality)
    {
        inOutQuality = Quality.Low;
        if (!SystemInformation.IsGLES30)
        {
            return false;
        }

        SettingsManager.DebugLog("Is GLES 3!");
        // Mali is asked only if the chip is no Andreno, and then overwrites the tier. Both answers
        // are dropped, because GLES 3 alone makes this rule final.
        _ = HandleAndreno(ref inOutQuality) || HandleMali(ref inOutQuality);
        return true;
    }

    public static bool HandleAndreno(ref Quality inOutQuality)
    {
        inOutQuality = SystemInformation.IsHighEndAndreno ? Quality.Medium : Quality.Low;
        return SystemInformation.IsAndreno;
    }

    public static bool HandleMali(ref Quality inOutQuality)
    {
        inOutQuality = SystemInformation.IsHighEndMali ? Quality.Medium : Quality.Low;
        return SystemInformation.IsMali;
    }
}
