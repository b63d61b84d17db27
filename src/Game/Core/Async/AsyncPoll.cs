using Engine;
using Engine.Async;
using Engine.Time;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Runs a function again and again, with a pause after each run. A run that fails is logged and the next follows.</summary>
public sealed class AsyncPoll(Func<CancellationToken, Task> pollFunction, TimeSpan interval) : IDisposable
{
    private readonly Clock _clock = Application.Current.Clock;
    private CancellationTokenSource? _running;
    private IDisposable? _watch;
    private Task _lastRun = Task.CompletedTask;
    private long _pauseStart;
    private TaskCompletionSource? _nextSuccess;

    /// <summary>Called when it is disposed, by whoever made it.</summary>
    internal Action<AsyncPoll>? Disposed { get; init; }

    /// <summary>The run in progress; null between runs.</summary>
    public Task? OngoingTask { get; private set; }

    /// <summary>The first run begins before this returns.</summary>
    public void StartPolling()
    {
        if (_running is null)
        {
            _running = new CancellationTokenSource();
            _watch = Application.Current.Loop.On(FramePhase.Waits, RunIfDue);
            Run(_running.Token);
        }
    }

    /// <summary>Cancels a run in progress without waiting for it.</summary>
    public void StopPolling()
    {
        using var running = _running;
        _watch?.Dispose();
        (_running, _watch) = (null, null);
        running?.Cancel();
    }

    /// <summary>Has a run begin now, or as soon as the one in progress has succeeded.</summary>
    public void RestartPolling() => RestartAsync().Forget();

    /// <summary>Ends with the next run that succeeds, which may be the one in progress.</summary>
    public Task AwaitNextPollCompletion() => (_nextSuccess ??= new TaskCompletionSource()).Task;

    public void Dispose()
    {
        StopPolling();
        Disposed?.Invoke(this);
    }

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

    /// <summary>In every frame. To await each pause would leave garbage behind several times a second, in matches too.</summary>
    private void RunIfDue()
    {
        if (_lastRun.IsCompleted && _clock.GetElapsedTime(_pauseStart) >= interval)
        {
            Run(_running!.Token);
        }
    }

    private void Run(CancellationToken cancellation) => _lastRun = RunAsync(cancellation);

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

        (OngoingTask, _pauseStart) = (OngoingTask == run ? null : OngoingTask, _clock.GetTimestamp());
        waiting?.SetResult();
    }
}
