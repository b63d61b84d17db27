using Engine;
using Engine.Time;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Disposes things in the first frame after their game time has come; of several, the latest request first.</summary>
public sealed class DisposeScheduler<T> : IDisposable
    where T : IDisposable
{
    private readonly Application _application = Application.Current;
    private readonly List<ReleaseRequest> _releaseRequests = new(32);
    private readonly Action _disposeDue;
    private IDisposable? _subscription;
    private bool _endsWhenDone;

    public DisposeScheduler() => _disposeDue = DisposeDue;

    public void ScheduleDispose(T disposable, float delay)
    {
        _releaseRequests.Add(new ReleaseRequest(_application.Clock.Time + delay, disposable));
        _subscription ??= _application.Loop.On(FramePhase.Update, _disposeDue);
    }

    /// <summary>Stops as soon as nothing is pending. Until then it goes on listening, since joining the loop costs memory.</summary>
    public void Dispose()
    {
        _endsWhenDone = true;
        StopIfDone();
    }

    private void DisposeDue()
    {
        var now = _application.Clock.Time;
        for (var i = _releaseRequests.Count - 1; i >= 0; i--)
        {
            if (_releaseRequests[i] is var (time, disposable) && time < now)
            {
                _releaseRequests.RemoveAt(i);
                disposable.Dispose();
            }
        }

        StopIfDone();
    }

    private void StopIfDone()
    {
        if (_endsWhenDone && _releaseRequests.Count == 0)
        {
            _subscription?.Dispose();
            _subscription = null;
        }
    }

    private readonly record struct ReleaseRequest(float Time, T Disposable);
}
