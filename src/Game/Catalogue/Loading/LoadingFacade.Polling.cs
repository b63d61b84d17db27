using Engine.Async;
using Engine.Device;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial class LoadingFacade
{
    private const long Megabyte = 1_000_000;

    private NetworkReachability? _evaluatedInternetReachability;
    private bool _initialized;
    private bool _hasShownDiskSpaceWarning;

    /// <summary>The player's setting, from when the settings are there; until then mobile data needs consent.</summary>
    public Func<bool>? DownloadOverCellularEnabled { get; set; }

    // Not a parameter of the constructor, because popups load their templates through this facade.
    private IConnectionPopups? Popups => _scope.TryResolve<IConnectionPopups>(out var popups) ? popups : null;

    private async Task PollDownloads(CancellationToken cancellation)
    {
        await Frame.Next(cancellation);
        if (!_initialized)
        {
            _logger.LogDebug("LoadingFacade InitializeContentPackages");
            _initialized = await ContentPackageRequestUtils.InitializeContentPackages(Popups, cancellation);
            return;
        }

        if (_downloadModels.Count == 0)
        {
            // One long wait, since every pass allocates and a match has nothing to download.
            await Frame.Until(() => _downloadModels.Count > 0, cancellation);
            return;
        }

        await CheckInternetReachability(cancellation);
        await CheckFreeDiskSpace(_downloadModels.Values.Sum(model => model.TotalBytes.Value) / Megabyte, cancellation);
        cancellation.ThrowIfCancellationRequested();
        foreach (var (name, model) in _downloadModels.ToArray())
        {
            if (model.IsComplete)
            {
                _downloadModels.Remove(name);
                _completedDownloadModels[name] = model;
            }
            else if (model.ReferenceCount > 0)
            {
                _downloader.StartDownloading(model);
            }
            else
            {
                Cancel(model);
            }
        }

        _downloader.UpdateModels();
    }

    /// <summary>Deals with each change of the connection once.</summary>
    private async Task CheckInternetReachability(CancellationToken cancellation)
    {
        var reachability = DebugInternetReachability.NetworkReachability;
        var hasChanged = reachability != _evaluatedInternetReachability;
        _evaluatedInternetReachability = reachability;
        if (hasChanged && reachability == NetworkReachability.None)
        {
            StopAllDownloads();
        }
        else if (
            hasChanged
            && reachability == NetworkReachability.Carrier
            && DownloadOverCellularEnabled?.Invoke() != true
        )
        {
            StopAllDownloads();
            await RequestUtils.EnsureInternetConnection(Popups, NetworkReachability.LocalNetwork, cancellation);
        }
    }

    private async Task CheckFreeDiskSpace(long requiredMegabytes, CancellationToken cancellation)
    {
        if (!_hasShownDiskSpaceWarning && DiskUtils.GetFreeDiskSpace() < requiredMegabytes && Popups is { } popups)
        {
            await popups.ShowNotEnoughDiskSpacePopup(DiskUtils.RecommendedDiskSpaceInGB).WaitAsync(cancellation);
            _hasShownDiskSpaceWarning = true;
        }
    }

    private void StopAllDownloads() => _downloadModels.Values.ToList().ForEach(_downloader.StopDownloading);

    private void Cancel(BundleDownloadModel model)
    {
        _downloader.StopDownloading(model);
        _downloadModels.Remove(model.Key!.FileName);
        model.OnDownloadCancelled();
    }
}
