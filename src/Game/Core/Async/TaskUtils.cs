using System.Reactive.Disposables;
using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Core;

public static class TaskUtils
{
    /// <summary>Waits for a task that knows no token, looking at one every so often. A cancellation leaves the task running.</summary>
    public static async Task SynchronizeWithCancellationToken(
        this Task task,
        int delayMilliseconds = 10,
        CancellationToken cancellation = default
    )
    {
        ArgumentNullException.ThrowIfNull(task);
        while (!task.IsCompleted)
        {
            await Frame.DelayUnscaled(TimeSpan.FromMilliseconds(delayMilliseconds));
            cancellation.ThrowIfCancellationRequested();
        }

        await task;
    }

    /// <inheritdoc cref="SynchronizeWithCancellationToken(Task, int, CancellationToken)"/>
    public static async Task<T> SynchronizeWithCancellationToken<T>(
        this Task<T> task,
        int delayMilliseconds = 10,
        CancellationToken cancellation = default
    )
    {
        await ((Task)task).SynchronizeWithCancellationToken(delayMilliseconds, cancellation);
        return await task;
    }

    /// <summary>The results of those tasks that end in time, in their order. The others are left running.</summary>
    public static async Task<T[]> WhenAllWithTimeout<T>(IEnumerable<Task<T>> tasks, TimeSpan timeout)
    {
        var all = tasks.ToList();
        using var stopTimer = CancelOnDispose(out var cancellation);
        await Task.WhenAny(Task.WhenAll(all), Frame.DelayUnscaled(timeout, cancellation));
        return await Task.WhenAll(all.Where(task => task.IsCompleted));
    }

    /// <summary>A token that is cancelled when the result is disposed.</summary>
    public static IDisposable CancelOnDispose(out CancellationToken cancellation)
    {
        var disposable = new CancellationDisposable();
        cancellation = disposable.Token;
        return disposable;
    }
}
