namespace Engine.Content;

public enum DownloadStatus
{
    Running,
    Succeeded,
    Failed,
}

/// <summary>One package on its way to the device. Disposing it stops it; what has come is kept for the next try.</summary>
public sealed class PackageDownload : IDisposable
{
    private readonly CancellationTokenSource _stop = new();
    private readonly long _size;
    private long _received;

    internal PackageDownload(long size, Func<Action<long>, CancellationToken, Task> run)
    {
        _size = size;
        Completion = run(received => Volatile.Write(ref _received, received), _stop.Token);
    }

    public Task Completion { get; }

    public float Fraction =>
        Completion.IsCompletedSuccessfully ? 1 : Volatile.Read(ref _received) / (float)Math.Max(_size, 1);

    public DownloadStatus Status =>
        !Completion.IsCompleted ? DownloadStatus.Running
        : Completion.IsCompletedSuccessfully ? DownloadStatus.Succeeded
        : DownloadStatus.Failed;

    /// <summary>Why it failed; the fault of the transfer is its inner exception.</summary>
    public Exception? Error => Completion.Exception?.InnerException;

    public void Dispose() => _stop.Cancel();
}
