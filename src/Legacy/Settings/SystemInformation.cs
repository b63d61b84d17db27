using System.Globalization;
using Engine;
using Engine.Device;

namespace Legacy.Settings;

/// <summary>Judges the device by what it says of itself.</summary>
public static class SystemInformation
{
    public const string ADRENO_TM_KEY = "ADRENO (TM)";
    public const string MALI_TM_KEY = "MALI-";

    private const string Padding = " ,.-ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private static readonly (string Name, DevicePlatform Platform)[] Platforms =
    [
        ("ANDROID", DevicePlatform.Android),
        ("IOS", DevicePlatform.Ios),
        ("TIZEN", DevicePlatform.Tizen),
        ("PLAYSTATION 4", DevicePlatform.PlayStation4),
        ("XBOX ONE", DevicePlatform.XboxOne),
    ];

    public static DevicePlatform Platform =>
        Array.Find(Platforms, each => DeviceModel.StartsWith(each.Name, StringComparison.Ordinal)).Platform;

    public static bool IsMobile => Platform is DevicePlatform.Android or DevicePlatform.Ios or DevicePlatform.Tizen;

    public static bool IsConsole => Platform is DevicePlatform.PlayStation4 or DevicePlatform.XboxOne;

    public static bool IsHighQualityBuild => !IsMobile || IsNVIDIAShieldConsole;

    public static bool IsNVIDIAShieldConsole =>
        DeviceModel.Contains("NVIDIA SHIELD CONSOLE") || DeviceModel.Contains("NVIDIA SHIELD ANDROID TV");

    public static bool IsNVIDIADevice =>
        TrimAndToUpperString(Device.GraphicsVendor).Contains("NVIDIA") || GraphicsName.Contains("TEGRA");

    public static bool IsHighEndNVIDIADevice => Device.ProcessorCount > 3 && IsNVIDIADevice;

    /// <summary>False where the driver does not tell.</summary>
    public static bool HasLowVideoMemory => Device.GraphicsMemoryMegabytes is >= 1 and <= 99;

    public static bool IsGLES30 =>
        TrimAndToUpperString(Device.GraphicsApi) is var api
        && (api.Contains("OPENGL") || api.Contains("GLES"))
        && api.Contains("ES 3.");

    public static bool IsAndreno => GraphicsName.Contains(ADRENO_TM_KEY);

    public static bool IsHighEndAndreno => IsAndreno && GetFirstNumber(GraphicsName, ADRENO_TM_KEY) > 329;

    public static bool IsMali => GraphicsName.Contains(MALI_TM_KEY);

    public static bool IsHighEndMali => IsMali && GetFirstNumber(GraphicsName, MALI_TM_KEY) > 627;

    private static DeviceInfo Device => Application.Current.Device;

    /// <summary>The system's description, which on phones and consoles names the model.</summary>
    private static string DeviceModel => TrimAndToUpperString(Device.OperatingSystem);

    private static string GraphicsName => TrimAndToUpperString(Device.GraphicsName);

    public static string TrimAndToUpperString(string inDeviceModel) => inDeviceModel.Trim().ToUpperInvariant();

    /// <summary>The number of a chip, such as 330 of "ADRENO (TM) 330"; -1 if it has none.</summary>
    public static int GetFirstNumber(string graphics_device_name, string inStartAfterString)
    {
        var start = graphics_device_name.IndexOf(inStartAfterString, StringComparison.OrdinalIgnoreCase);
        var rest = graphics_device_name[(start + inStartAfterString.Length)..].Trim([.. Padding]);
        foreach (var part in rest.Split(' '))
        {
            if (int.TryParse(part, CultureInfo.InvariantCulture, out var number))
            {
                return number;
            }
        }

        return -1;
    }
}
