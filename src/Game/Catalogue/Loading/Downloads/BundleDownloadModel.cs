using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>The download of one package, of several together, or of none.</summary>
public sealed class BundleDownloadModel
{
    private static readonly TimeSpan ReportPeriod = TimeSpan.FromSeconds(0.5);
    private static readonly TimeSpan SummingPeriod = TimeSpan.FromSeconds(1);

    private readonly TaskCompletionSource _downloadTaskCompletionSource = new();

    /// <summary>A download of nothing, which is complete.</summary>
    public BundleDownloadModel() => (Dependencies, Progress.Value) = ([], 1);

    public BundleDownloadModel(PackageInfo package) => (Key, Dependencies) = (package, [this]);

    /// <summary>Stands for all the packages of others, and follows them during <see cref="UpdateAsync"/>.</summary>
    public BundleDownloadModel(IEnumerable<BundleDownloadModel> children) =>
        Dependencies = [.. children.SelectMany(child => child.Dependencies).Distinct()];

    /// <summary>The package that is downloaded, or null if the model stands for several.</summary>
    public PackageInfo? Key { get; }

    /// <summary>The models of the single packages that it stands for.</summary>
    public BundleDownloadModel[] Dependencies { get; }

    public ReactiveProperty<float> Progress { get; } = new();

    /// <summary>The size of the download; 0 for what was on the device already.</summary>
    public ReactiveProperty<long> TotalBytes { get; } = new();

    public ReactiveProperty<long> Bytes { get; } = new();

    /// <summary>How many attempts have been begun, the first included.</summary>
    public ReactiveProperty<int> NumRetries { get; } = new();

    public int ReferenceCount { get; private set; }

    public bool IsComplete { get; private set; }

    /// <summary>The earliest time, in UTC, of the next attempt after a failed one.</summary>
    public DateTime CooldownTime { get; set; }

    /// <summary>Keeps its packages wanted until the result is disposed.</summary>
    public IDisposable Retain()
    {
        Count(+1);
        return Disposable.Create(() => Count(-1));

        void Count(int change)
        {
            ReferenceCount += change;
            Array.ForEach(Dependencies, package => package.ReferenceCount += change);
        }
    }

    public ReadOnlyReactiveProperty<long> GetBytesRemainingObservable() =>
        TotalBytes.CombineLatest(Bytes, (total, done) => total - done).ToReadOnlyReactiveProperty();

    public void OnDownloadComplete()
    {
        IsComplete = true;
        _downloadTaskCompletionSource.TrySetResult();
    }

    public void OnDownloadCancelled() => _downloadTaskCompletionSource.TrySetCanceled();

    /// <summary>Ends when all its packages are on the device; is cancelled if one of them was given up.</summary>
    public Task DownloadDependencies() =>
        Task.WhenAll(Dependencies.Select(package => package._downloadTaskCompletionSource.Task));

    /// <summary>Reports into a step twice a second until the result is disposed.</summary>
    public IDisposable UpdateTaskProgress(BaseTaskProgress taskProgress) =>
        Streams.Interval(ReportPeriod).Subscribe(_ => taskProgress.Report(GetTaskProgressStatus()));

    public TaskProgressStatus GetTaskProgressStatus() => new(Progress.Value, Bytes.Value, TotalBytes.Value);

    /// <summary>Adds up its packages each second, and completes with the last of them.</summary>
    public async Task UpdateAsync()
    {
        SumUp();
        if (DownloadDependencies() is { IsCompletedSuccessfully: false } downloads)
        {
            using var sums = Streams.Interval(SummingPeriod).Subscribe(_ => SumUp());
            await downloads;
            SumUp();
        }

        OnDownloadComplete();
    }

    private void SumUp()
    {
        Bytes.Value = Dependencies.Sum(package => package.Bytes.Value);
        TotalBytes.Value = Dependencies.Sum(package => package.TotalBytes.Value);
        NumRetries.Value = Dependencies.Sum(package => package.NumRetries.Value);
        Progress.Value = Dependencies.Select(package => package.Progress.Value).DefaultIfEmpty(1).Average();
    }
}
