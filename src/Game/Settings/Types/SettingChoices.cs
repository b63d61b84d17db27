/*
 * Names the choices that settings offer, in enumerations grouped by use.
 */
namespace RadazUvodarIderezi.Scripts.PlayerSettings;

public static class GenericEnumSettings
{
    public enum GeneralSetting
    {
        None,
        Low,
        Medium,
        High,
    }
}

public static class GraphicsEnumSettings
{
    public enum GraphicSetting
    {
        Low,
        Medium,
        High,
    }

    public enum FpsSetting
    {
        FPS30,
        FPS45,
        FPS60,
        FPS90,

        /// <summary>As many frames as the display shows.</summary>
        FPSDisplay,
        FPSUnlimited,
    }

    public enum AntiAliasingSetting
    {
        Off,
        Times2,
        Times4,
    }
}

public enum ShootOptions
{
    Hipfire,
    Ads,
}

/// <summary>
/// Visitor casts a stored int to this, so 0 is Tap, 1 Hold and 2 DoubleTap; reordering them would
/// change what saved numbers mean.
/// </summary>
public enum SightOptions
{
    Tap,
    Hold,
    DoubleTap,
}
