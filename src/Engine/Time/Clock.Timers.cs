/*
 * Lets timers run on the clock's own ticks instead of the machine's. Setting a timer puts it in a
 * queue ordered by due time, and FireDueTimers takes out those that are due and calls them one by
 * one. The queue, its counter and each timer's place in it change only under one lock, while
 * callbacks run outside it.
 */
namespace Engine.Time;

public sealed partial class Clock
{
    private readonly Lock _timerLock = new();
    /// <summary>
    /// The number grows with each setting, so timers due at the same tick fire in the order they
    /// were set.
    /// </summary>
    private readonly PriorityQueue<Timer, (long Due, long Number)> _timers = new();
    private long _settingCount;

    internal int TimerCount => _timers.Count;

    /// <summary>A repeating timer fires at most once in a frame and skips the periods that a long frame covered.</summary>
    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(this, callback, state);
        timer.Change(dueTime, period);
        return timer;
    }

    internal void FireDueTimers()
    {
        // Timers that are set from here on wait for the next frame, or one that sets itself would never let go.
        var lastSetting = Volatile.Read(ref _settingCount);
        while (TakeDueTimer(lastSetting) is { } timer)
        {
            try
            {
                timer.Fire();
            }
            catch (Exception exception)
            {
                _log.Exception(exception);
            }
        }
    }

    private Timer? TakeDueTimer(long lastSetting)
    {
        lock (_timerLock)
        {
            var now = _elapsedTicks;
            // A timer set during this run is due now at the earliest and sorts behind older ones,
            // so meeting one means that no older timer is still due.
            if (!_timers.TryPeek(out var timer, out var setting) || setting.Due > now || setting.Number > lastSetting)
            {
                return null;
            }

            _timers.Dequeue();
            timer.IsQueued = false;
            if (timer.Period > 0)
            {
                // Queued before the callback runs, so the callback can still change or stop it.
                // Due at 100 with period 10 and now 125, it is next due at 125 + 10 - 5 = 130.
                Queue(timer, now + timer.Period - (now - setting.Due) % timer.Period);
            }

            return timer;
        }
    }

    private void Queue(Timer timer, long due)
    {
        timer.IsQueued = true;
        _timers.Enqueue(timer, (due, ++_settingCount));
    }

    private sealed class Timer(Clock clock, TimerCallback callback, object? state) : ITimer
    {
        private bool _isDisposed;

        public long Period { get; private set; }
        public bool IsQueued { get; set; }

        public void Fire() => callback(state);

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            lock (clock._timerLock)
            {
                if (IsQueued)
                {
                    clock._timers.Remove(this, out _, out _);
                    IsQueued = false;
                }

                // Zero or an infinite period, which is negative, makes the timer fire once.
                Period = period.Ticks;
                if (!_isDisposed && dueTime != Timeout.InfiniteTimeSpan)
                {
                    var now = clock.GetTimestamp();
                    // The upper bound keeps the sum from overflowing.
                    clock.Queue(this, now + Math.Clamp(dueTime.Ticks, 0, long.MaxValue - now));
                }

                return !_isDisposed;
            }
        }

        public void Dispose()
        {
            // Set first, so that Change only takes the timer out of the queue.
            _isDisposed = true;
            Change(Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);
        }

        public ValueTask DisposeAsync()
        {
            Dispose();
            return ValueTask.CompletedTask;
        }
    }
}
