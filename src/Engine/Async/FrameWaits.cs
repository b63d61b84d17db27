using Engine.Time;

namespace Engine.Async;

/// <summary>The tasks that wait for a condition, by the phase in which it is tested.</summary>
internal sealed class FrameWaits
{
    private readonly List<Waiter>[] _byPhase = new List<Waiter>[FrameLoop.PhaseCount];

    public FrameWaits(FrameLoop loop)
    {
        for (var phase = 0; phase < FrameLoop.PhaseCount; phase++)
        {
            List<Waiter> waiters = _byPhase[phase] = [];
            loop.On((FramePhase)phase, () => Poll(waiters));
        }
    }

    public int Count => _byPhase.Sum(waiters => waiters.Count);

    public Task Add(FramePhase phase, Func<bool> condition, CancellationToken cancellation)
    {
        if (cancellation.IsCancellationRequested)
        {
            return Task.FromCanceled(cancellation);
        }

        var waiter = new Waiter(condition, cancellation);
        _byPhase[(int)phase].Add(waiter);
        return waiter.Task;
    }

    /// <summary>Lets every waiting method run its finally blocks before the application goes.</summary>
    public void CancelAll()
    {
        // By the token whoever catches it knows that he was stopped, and has nothing to report.
        var end = new CancellationToken(canceled: true);
        foreach (var waiter in _byPhase.SelectMany(waiters => waiters).ToList())
        {
            waiter.TrySetCanceled(end);
        }
    }

    private static void Poll(List<Waiter> waiters)
    {
        // Those who wait again land behind 'count', and so in the next frame.
        var count = waiters.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var waiter = waiters[i];
            if (!waiter.TryFinish())
            {
                waiters[kept++] = waiter;
            }
        }

        waiters.RemoveRange(kept, count - kept);
    }

    private sealed class Waiter : TaskCompletionSource
    {
        private readonly Func<bool> _condition;
        private readonly CancellationTokenRegistration _registration;

        public Waiter(Func<bool> condition, CancellationToken cancellation)
        {
            _condition = condition;
            _registration = cancellation.UnsafeRegister(
                static (waiter, token) => ((Waiter)waiter!).TrySetCanceled(token),
                this
            );
        }

        public bool TryFinish()
        {
            try
            {
                if (!Task.IsCompleted && !_condition())
                {
                    return false;
                }
            }
            catch (Exception exception)
            {
                TrySetException(exception);
            }

            _registration.Unregister();
            TrySetResult();
            return true;
        }
    }
}
