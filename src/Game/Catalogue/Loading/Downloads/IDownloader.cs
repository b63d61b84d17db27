using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Brings packages to the device.</summary>
public interface IDownloader
{
    void StartDownloading(BundleDownloadModel model);

    void StopDownloading(BundleDownloadModel model);

    /// <summary>Copies progress into the models, completes those that are done and retries those that have failed.</summary>
    void UpdateModels();

    /// <summary>How many bytes a package still needs; 0 if it is on the device.</summary>
    long GetDownloadSize(PackageInfo package);
}
