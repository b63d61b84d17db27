namespace Legacy.Settings;

/// <summary>The kinds of devices that the older generation ran on.</summary>
public enum DevicePlatform
{
    Desktop,
    Ios,
    Android,
    Tizen,
    PlayStation4,
    XboxOne,
}
