using Engine;
using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Runs a function again and again, with a pause after each run. A run that fails is logged and the next follows.</summary>
public sealed class AsyncPoll(Func<CancellationToken, Task> pollFunction, TimeSpan interval) : IDisposable
{
    private CancellationTokenSource? _running;
    private TaskCompletionSource? _nextSuccess;

    /// <summary>The run in progress; null between runs.</summary>
    public Task? OngoingTask { get; private set; }

    /// <summary>The first run begins before this returns.</summary>
    public void StartPolling()
    {
        if (_running is null)
        {
            _running = new CancellationTokenSource();
            LoopAsync(_running.Token).Forget();
        }
    }

    /// <summary>Cancels a run in progress without waiting for it.</summary>
    public void StopPolling()
    {
        using var running = _running;
        _running = null;
        running?.Cancel();
    }

    /// <summary>Has a run begin now, or as soon as the one in progress has succeeded.</summary>
    public void RestartPolling() => RestartAsync().Forget();

    /// <summary>Ends with the next run that succeeds, which may be the one in progress.</summary>
    public Task AwaitNextPollCompletion() => (_nextSuccess ??= new TaskCompletionSource()).Task;

    public void Dispose() => StopPolling();

    private async Task RestartAsync()
    {
        var loop = _running;
        await (OngoingTask ?? Task.CompletedTask);

        // Whoever stopped or disposed the poll meanwhile must not find it running again.
        if (loop == _running)
        {
            StopPolling();
            StartPolling();
        }
    }

    private async Task LoopAsync(CancellationToken cancellation)
    {
        while (!cancellation.IsCancellationRequested)
        {
            await RunAsync(cancellation);
            await Frame.DelayUnscaled(interval, cancellation);
        }
    }

    private async Task RunAsync(CancellationToken cancellation)
    {
        Task? run = null;
        TaskCompletionSource? waiting = null;
        try
        {
            await (OngoingTask = run = pollFunction(cancellation));
            (waiting, _nextSuccess) = (_nextSuccess, null);
        }
        catch (OperationCanceledException stop)
            when (cancellation.IsCancellationRequested || stop.CancellationToken.IsCancellationRequested)
        {
            // Being stopped, here or by the end of its scope, is no failure.
        }
        catch (Exception exception)
        {
            Application.Current.Log.Exception(exception);
        }

        OngoingTask = OngoingTask == run ? null : OngoingTask;
        waiting?.SetResult();
    }
}
