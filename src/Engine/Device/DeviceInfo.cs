using System.Runtime.InteropServices;

namespace Engine.Device;

public enum NetworkReachability
{
    None = 0,
    Carrier = 1,
    LocalNetwork = 2,
}

/// <summary>
/// Facts about the machine, and what the game asks of it. The defaults describe this machine without a screen; a
/// host fills in what it knows, a test what it wants to pretend.
/// </summary>
public sealed class DeviceInfo
{
    private const long Megabyte = 1024 * 1024;

    /// <summary>Where the player's files live; null keeps everything in memory.</summary>
    public string? DataFolder { get; init; }

    public IReadOnlyList<string> CommandLine { get; init; } = [];
    public bool IsDevelopmentBuild { get; init; }

    /// <summary>True where nothing is drawn: on a server, in most tests.</summary>
    public bool IsBatchMode { get; set; } = true;

    public string OperatingSystem { get; init; } = RuntimeInformation.OSDescription;
    public int ProcessorCount { get; init; } = Environment.ProcessorCount;
    public int MemoryMegabytes { get; init; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / Megabyte);

    /// <summary>The two-letter code of the language that the system speaks.</summary>
    public string SystemLanguage { get; set; } = "en";

    /// <summary>The code of a language named on the command line, which beats the player's setting for this run.</summary>
    public string? ForcedLanguage { get; set; }

    public string GraphicsVendor { get; set; } = "";
    public string GraphicsName { get; set; } = "";
    public string GraphicsApi { get; set; } = "";

    /// <summary>Null where the driver does not tell.</summary>
    public int? GraphicsMemoryMegabytes { get; set; }

    /// <summary>Pixels of the picture, whole numbers.</summary>
    public Vector2 ScreenSize { get; set; } = new(1920, 1080);

    public bool HasTouchScreen { get; set; }
    public float DotsPerInch { get; set; } = 96;
    public NetworkReachability Reachability { get; set; } = NetworkReachability.LocalNetwork;

    /// <summary>Frames a second that the host should not exceed; null for as many as the display shows.</summary>
    public int? TargetFrameRate { get; set; }

    public bool RunsInBackground { get; set; } = true;
    public bool KeepsScreenAwake { get; set; }

    /// <summary>Stands in for the disk, where a test wants it full.</summary>
    public long? PretendedFreeDiskMegabytes { get; set; }

    public long FreeDiskMegabytes =>
        PretendedFreeDiskMegabytes ?? Files.DataFolder.MeasureFreeMegabytes(DataFolder ?? Path.GetTempPath());
}
