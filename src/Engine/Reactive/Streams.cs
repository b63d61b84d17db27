using System.Reactive;
using System.Reactive.Concurrency;
using System.Reactive.Linq;
using Engine.Scenes;
using Engine.Time;

namespace Engine.Reactive;

/// <summary>
/// Observables of the current application's frames and clock. Use these, never the library's own timed operators:
/// without a scheduler they run on the thread pool and by the wall clock.
/// </summary>
public static class Streams
{
    public static IScheduler Scheduler => Application.Current.Facility<MainThreadScheduler>();

    public static IObservable<long> Interval(TimeSpan period) => Observable.Interval(period, Scheduler);

    public static IObservable<long> Timer(TimeSpan delay) => Observable.Timer(delay, Scheduler);

    public static IObservable<long> Timer(TimeSpan delay, TimeSpan period) =>
        Observable.Timer(delay, period, Scheduler);

    /// <summary>One value in every frame, after the components' callbacks of that phase.</summary>
    public static IObservable<Unit> EveryFrame(FramePhase phase = FramePhase.Update)
    {
        var loop = Application.Current.Loop;
        return Observable.Create<Unit>(observer => loop.On(phase, () => observer.OnNext(Unit.Default)));
    }

    /// <summary>A value now, and again in each frame in which it has changed; ends when its owner is destroyed.</summary>
    public static IObservable<TValue> ObserveEveryValueChanged<TOwner, TValue>(
        this TOwner owner,
        Func<TOwner, TValue> read
    )
        where TOwner : class =>
        EveryFrame()
            .Prepend(Unit.Default, ImmediateScheduler.Instance)
            .TakeWhile(_ => owner.IsAlive())
            .Select(_ => read(owner))
            .DistinctUntilChanged();

    /// <summary>Passes a value on once no newer one has come for so long.</summary>
    public static IObservable<T> Debounce<T>(this IObservable<T> source, TimeSpan quiet) =>
        source.Throttle(quiet, Scheduler);

    /// <summary>Passes a value on at the end of the frame by which so many frames have gone without a newer one.</summary>
    public static IObservable<T> DebounceFrames<T>(this IObservable<T> source, int frames = 1)
    {
        var clock = Application.Current.Clock;
        var frameEnds = EveryFrame(FramePhase.EndOfFrame);
        return source.Throttle(_ =>
        {
            var due = clock.FrameCount + frames;
            return frameEnds.Where(_ => clock.FrameCount >= due);
        });
    }
}
