/*
 * Extends observables with operators that pair neighbouring values, filter by type, follow the
 * latest inner observable and join two to seven sources into tuples. They only describe a
 * pipeline: the sources are subscribed to when the result is.
 */
namespace RadazUvodarIderezi.Shared.Utils;

public static class ObservableUtils
{
    /// <summary>Each value after the first, together with the one before it.</summary>
    public static IObservable<ChangeEvent<TTo>> GetChangeObservable<TFrom, TTo>(this IObservable<TFrom> observable)
    {
        // The cast goes through object because C# has no direct cast between two unconstrained
        // type parameters. It unboxes value types, so an int can't become a long here: the
        // InvalidCastException reaches the observer as an error.
        var converted = observable.Select(static value => (TTo)(object?)value!);
        // Zips the sequence with itself less its first value: 1, 4, 9 gives (1, 4) and (4, 9), and
        // a lone value gives nothing. This subscribes to the source twice, so a cold source does
        // its work twice, and both subscriptions must see the same values.
        return converted.Zip(converted.Skip(1), static (previous, next) => new ChangeEvent<TTo>(previous, next));
    }

    /// <summary>Only the values that are a <typeparamref name="TOut"/>.</summary>
    public static IObservable<TOut> As<TIn, TOut>(this IObservable<TIn> observable) =>
        observable.Where(static value => value is TOut).Select(static value => (TOut)(object)value!);

    /// <summary>The values of whichever inner observable came last.</summary>
    public static IObservable<TOut> Traverse<TOut>(this IObservable<IObservable<TOut>> observable) =>
        new TraverseObservable<TOut>(observable);

    /// <summary>The latest values of all, once each has had one.</summary>
    public static IObservable<(T0, T1)> ToTuple<T0, T1>(this IObservable<T0> t0, IObservable<T1> t1) =>
        t0.CombineLatest(t1, ValueTuple.Create);

    /// <summary>
    /// Two sources that change one after the other give a tuple in between: on the way from (1, a,
    /// x) to (2, b, x) comes (2, a, x).
    /// </summary>
    public static IObservable<(T0, T1, T2)> ToTuple<T0, T1, T2>(
        this IObservable<T0> t0,
        IObservable<T1> t1,
        IObservable<T2> t2
    ) => t0.CombineLatest(t1, t2, ValueTuple.Create);

    public static IObservable<(T0, T1, T2, T3)> ToTuple<T0, T1, T2, T3>(
        this IObservable<T0> t0,
        IObservable<T1> t1,
        IObservable<T2> t2,
        IObservable<T3> t3
    ) => t0.CombineLatest(t1, t2, t3, ValueTuple.Create);

    public static IObservable<(T0, T1, T2, T3, T4)> ToTuple<T0, T1, T2, T3, T4>(
        this IObservable<T0> t0,
        IObservable<T1> t1,
        IObservable<T2> t2,
        IObservable<T3> t3,
        IObservable<T4> t4
    ) => t0.CombineLatest(t1, t2, t3, t4, ValueTuple.Create);

    public static IObservable<(T0, T1, T2, T3, T4, T5)> ToTuple<T0, T1, T2, T3, T4, T5>(
        this IObservable<T0> t0,
        IObservable<T1> t1,
        IObservable<T2> t2,
        IObservable<T3> t3,
        IObservable<T4> t4,
        IObservable<T5> t5
    ) => t0.CombineLatest(t1, t2, t3, t4, t5, ValueTuple.Create);

    public static IObservable<(T0, T1, T2, T3, T4, T5, T6)> ToTuple<T0, T1, T2, T3, T4, T5, T6>(
        this IObservable<T0> t0,
        IObservable<T1> t1,
        IObservable<T2> t2,
        IObservable<T3> t3,
        IObservable<T4> t4,
        IObservable<T5> t5,
        IObservable<T6> t6
    ) => t0.CombineLatest(t1, t2, t3, t4, t5, t6, ValueTuple.Create);

    /// <summary>
    /// Both values can be equal, since repeated neighbours are not filtered out: 5, 5 gives (5, 5).
    /// </summary>
    public readonly record struct ChangeEvent<T>(T OldValue, T NewValue);
}
