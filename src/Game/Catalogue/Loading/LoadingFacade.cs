using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// The way to content: it hands out load handles, and downloads the packages that they need for as long as one of
/// them lives. Main thread only.
/// </summary>
public sealed partial class LoadingFacade : IDisposable
{
    private static readonly TimeSpan PollPeriod = TimeSpan.FromSeconds(0.1);

    private readonly ContentStore _content = Application.Current.Content;
    private readonly IDownloader _downloader;
    private readonly ILogger _logger;
    private readonly Scope _scope;
    private readonly AsyncPoll _asyncPoll;
    private readonly Dictionary<string, BundleDownloadModel> _downloadModels = [];
    private readonly Dictionary<string, BundleDownloadModel> _completedDownloadModels = [];
    private readonly List<Handle> _handles = [];
    private bool _isDisposed;

    public LoadingFacade(IDownloader downloader, ILogger logger, AsyncPollFactory asyncPollFactory, Scope scope)
    {
        (_downloader, _logger, _scope) = (downloader, logger, scope);
        _asyncPoll = asyncPollFactory.Create(PollDownloads, PollPeriod);
        _asyncPoll.StartPolling();
    }

    /// <summary>True while a package that is still wanted has needed more than one attempt.</summary>
    public bool IsRetrying
    {
        get
        {
            foreach (var model in _downloadModels.Values)
            {
                if (model is { IsComplete: false, NumRetries.Value: > 1 })
                {
                    return true;
                }
            }

            return false;
        }
    }

    /// <summary>Never fails; a load through the handle does, if the key names nothing.</summary>
    /// <param name="key">
    /// An <see cref="AssetReference"/>; a list of them, for downloading only; or an address, whose packages the load
    /// itself fetches, with no progress and no questions.
    /// </param>
    public Handle GetLoadHandle(object key)
    {
        var handle = new Handle(key, _content, GetOrCreateDownloadModel(key), _handles);
        if (_isDisposed)
        {
            // Work that has outlived a reboot ends at its next load.
            handle.Dispose();
        }

        return handle;
    }

    /// <summary>Brings their packages onto the machine as a step of a load, and loads nothing.</summary>
    public async Task Download(IEnumerable<AssetReference> references, BaseTaskProgress taskProgress)
    {
        using var handle = GetLoadHandle(references.ToList());
        var download = await handle.DownloadModelTask;
        using var reports = download.UpdateTaskProgress(taskProgress);
        await handle.DownloadDependencies();
        taskProgress.Report(download.GetTaskProgressStatus());
        taskProgress.ReportComplete();
    }

    public static string GetReadableKey(object key) => key.ToString() ?? "";

    /// <summary>One model that stands for all of these.</summary>
    public static BundleDownloadModel CombineDownloadModels(IEnumerable<BundleDownloadModel> models)
    {
        var distinct = models.Distinct().ToList();
        if (distinct.Count < 2)
        {
            return distinct.FirstOrDefault() ?? new BundleDownloadModel();
        }

        var combined = new BundleDownloadModel(distinct);
        combined.UpdateAsync().Forget();
        return combined;
    }

    public void Dispose()
    {
        _isDisposed = true;
        _asyncPoll.Dispose();
        _handles.ToList().ForEach(handle => handle.Dispose());
        _downloadModels.Values.ToList().ForEach(Cancel);
    }

    private static IEnumerable<ContentKey> ContentKeysOf(object key) =>
        key switch
        {
            string address => [address],
            AssetReference reference => [reference],
            IEnumerable<object> keys => keys.SelectMany(ContentKeysOf),
            _ => [],
        };

    private async Task<BundleDownloadModel> GetOrCreateDownloadModel(object key)
    {
        if (key is string || _isDisposed)
        {
            return new BundleDownloadModel();
        }

        await _content.InitialiseAsync();

        // Without a server a missing package would be waited for in vain: the load says that it is missing.
        var packages = _content
            .Catalogue.PackagesOf(ContentKeysOf(key))
            .Where(package =>
                _content.Remote is not null
                || _completedDownloadModels.ContainsKey(package.FileName)
                || _downloader.GetDownloadSize(package) == 0
            );
        var downloads = packages.Select(GetOrCreateDownloadModel).ToList();

        // Nobody follows what is on the device, and a start has hundreds of such loads, of dozens of packages each.
        return downloads.TrueForAll(static download => download is { IsComplete: true, TotalBytes.Value: 0 })
            ? new BundleDownloadModel()
            : CombineDownloadModels(downloads);
    }

    private BundleDownloadModel GetOrCreateDownloadModel(PackageInfo package)
    {
        var name = package.FileName;
        if (_completedDownloadModels.TryGetValue(name, out var model) || _downloadModels.TryGetValue(name, out model))
        {
            return model;
        }

        model = new BundleDownloadModel(package);
        model.TotalBytes.Value = _downloader.GetDownloadSize(package);
        if (model.TotalBytes.Value > 0)
        {
            return _downloadModels[name] = model;
        }

        // What is on the device does not wait for the poll: a boot is a chain of dozens of such loads.
        model.Progress.Value = 1;
        model.OnDownloadComplete();
        return _completedDownloadModels[name] = model;
    }
}
