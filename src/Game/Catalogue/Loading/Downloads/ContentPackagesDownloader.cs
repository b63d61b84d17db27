using Engine;
using Engine.Content;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Downloads through the content store, and tries again without limit at ever longer intervals.</summary>
public sealed class ContentPackagesDownloader(ILogger logger) : IDownloader, IDisposable
{
    private const float BackoffBase = 1.5f;
    private const float LongestBackoff = 30;

    private readonly Application _application = Application.Current;
    private readonly Dictionary<BundleDownloadModel, PackageDownload> _downloads = [];

    public void StartDownloading(BundleDownloadModel model)
    {
        if (_downloads.ContainsKey(model))
        {
            return;
        }

        var backoff = TimeUtils.GetExponentialBackoff(BackoffBase, ++model.NumRetries.Value, LongestBackoff);
        model.CooldownTime = _application.Clock.UtcNow.AddSeconds(backoff);
        _downloads[model] = _application.Content.Download(model.Key!);
    }

    public void StopDownloading(BundleDownloadModel model)
    {
        if (_downloads.Remove(model, out var download))
        {
            download.Dispose();
        }
    }

    public void UpdateModels()
    {
        // Whoever waits for a model resumes inside this loop, and may start and stop others.
        foreach (var (model, download) in _downloads.ToArray().Where(_downloads.Contains))
        {
            // The status first: a download that has succeeded must not be left with an earlier fraction.
            var (status, fraction) = (download.Status, download.Fraction);
            model.Progress.Value = fraction;
            model.Bytes.Value = (long)((double)fraction * model.TotalBytes.Value);
            if (status == DownloadStatus.Succeeded)
            {
                StopDownloading(model);
                model.OnDownloadComplete();
            }
            else if (status == DownloadStatus.Failed && _application.Clock.UtcNow >= model.CooldownTime)
            {
                var reason = (RequestUtils.TransferFaultOf(download.Error) ?? download.Error)?.Message;
                logger.LogError(download.Error, "Loading {0} failed with error {1}", model.Key!.Name, reason);
                StopDownloading(model);
                StartDownloading(model);
            }
        }
    }

    public long GetDownloadSize(PackageInfo package) => _application.Content.DownloadSize(package);

    public void Dispose() => _downloads.Keys.ToList().ForEach(StopDownloading);
}
