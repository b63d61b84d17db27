using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Engine.Diagnostics;

namespace Engine.Async;

/// <summary>
/// The thread that steps an application, as the context of its tasks. A task completed on it resumes its awaiter at
/// once; further awaiters of the same task, and those of tasks completed elsewhere, resume when the next frame begins.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> _posted = new();
    private readonly AutoResetEvent _arrival = new(false);
    private readonly EngineLog _log;
    private volatile bool _isClosed;
    private int _operationCount;

    internal MainThread(EngineLog log) => _log = log;

    public bool IsCurrent => Current == this;

    /// <summary>How many asynchronous event handlers are under way.</summary>
    public int OperationCount => _operationCount;

    /// <summary>How much work waits for the next frame.</summary>
    public int PostedCount => _posted.Count;

    /// <summary>Awaiting this goes on on the main thread, without a hop if it is there already.</summary>
    public Hop Switch() => new(this);

    /// <summary>Has <paramref name="work"/> run at the start of the next frame. Any thread may call it.</summary>
    public void Post(Action work) => Post(static state => ((Action)state!)(), work);

    public override void Post(SendOrPostCallback d, object? state)
    {
        if (!_isClosed)
        {
            _posted.Enqueue((d, state));
            _arrival.Set();
        }
    }

    /// <summary>Sleeps until there is work for the next frame, or for no longer than that; tells which it was.</summary>
    public bool AwaitWork(TimeSpan longest)
    {
        while (_posted.IsEmpty)
        {
            if (!_arrival.WaitOne(longest))
            {
                return false;
            }
        }

        return true;
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!IsCurrent)
        {
            throw new NotSupportedException("No thread may block on the main thread. Post the work or await it.");
        }

        d(state);
    }

    public override void OperationStarted() => Interlocked.Increment(ref _operationCount);

    public override void OperationCompleted() => Interlocked.Decrement(ref _operationCount);

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what has been posted so far; what that posts in turn waits for the next frame.</summary>
    internal void RunPosted()
    {
        for (var left = _posted.Count; left > 0 && _posted.TryDequeue(out var posted); left--)
        {
            try
            {
                posted.Work(posted.State);
            }
            catch (OperationCanceledException)
            {
                // An async event handler that was cancelled has ended as it was asked to.
            }
            catch (Exception exception)
            {
                _log.Exception(exception);
            }
        }
    }

    internal void Close()
    {
        _isClosed = true;
        _posted.Clear();
    }

    public readonly struct Hop(MainThread thread) : INotifyCompletion
    {
        public bool IsCompleted => thread.IsCurrent;

        public Hop GetAwaiter() => this;

        public void OnCompleted(Action continuation) => thread.Post(continuation);

        public void GetResult() { }
    }
}
