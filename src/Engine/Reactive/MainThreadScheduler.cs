/*
 * Turns requests to schedule into timers of the application's clock: immediate and absolute ones
 * become a relative delay, while periodic work gets a repeating timer.
 */
using System.Reactive.Concurrency;
using System.Reactive.Disposables;
using Engine.Time;

namespace Engine.Reactive;

/// <summary>Runs the timed operators of observables on the application's thread and by its unscaled clock.</summary>
public sealed class MainThreadScheduler : IScheduler, ISchedulerPeriodic
{
    private readonly Clock _clock = Application.Current.Clock;

    public DateTimeOffset Now => _clock.GetUtcNow();

    public IDisposable Schedule<TState>(TState state, Func<IScheduler, TState, IDisposable> action) =>
        Schedule(state, TimeSpan.Zero, action);

    public IDisposable Schedule<TState>(
        TState state,
        DateTimeOffset dueTime,
        Func<IScheduler, TState, IDisposable> action
    ) => Schedule(state, dueTime - Now, action);

    public IDisposable Schedule<TState>(TState state, TimeSpan dueTime, Func<IScheduler, TState, IDisposable> action)
    {
        // Holds what the action returns, known only once the timer fires; if disposed before that,
        // it disposes the result on arrival.
        var work = new SingleAssignmentDisposable();
        var timer = _clock.CreateTimer(
            _ => work.Disposable = action(this, state),
            null,
            Scheduler.Normalize(dueTime),
            Timeout.InfiniteTimeSpan
        );
        // Disposing this cancels the timer and also whatever the action has started.
        return StableCompositeDisposable.Create(timer, work);
    }

    /// <summary>
    /// Each result is the next call's state. A period of zero becomes 100 ns, as .NET timers take
    /// zero to mean no repetition.
    /// </summary>
    public IDisposable SchedulePeriodic<TState>(TState state, TimeSpan period, Func<TState, TState> action) =>
        _clock.CreateTimer(_ => state = action(state), null, period, period > TimeSpan.Zero ? period : new TimeSpan(1));
}
