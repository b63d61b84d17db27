using Engine;
using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Core;

public static class DiskUtils
{
    public const float RecommendedDiskSpaceInGB = 3.5f;

    public static bool SpoofLowDiskSpace
    {
        get => Application.Current.Preferences.GetInt(nameof(SpoofLowDiskSpace)) == 1;
        set => Application.Current.Preferences.SetInt(nameof(SpoofLowDiskSpace), value ? 1 : 0);
    }

    /// <summary>Free space on the disk, in megabytes.</summary>
    public static int GetFreeDiskSpace() => int.CreateSaturating(Application.Current.Device.FreeDiskMegabytes);

    /// <summary>Waits for so many megabytes, however long it takes.</summary>
    public static Task WaitForFreeDiskSpace(int requiredSpace) =>
        Frame.Until(() => GetFreeDiskSpace() >= requiredSpace);
}
