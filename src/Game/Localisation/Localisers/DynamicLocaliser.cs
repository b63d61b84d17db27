/*
 * Localisers whose key and up to three arguments are reactive properties. Localise reads the
 * current values at each render, so nothing is cached between renders. GetRefreshObservable tells
 * the subscriber when to render again, and each generic variant merges the key's signal with those
 * of its arguments.
 */
using System.Reactive;
using System.Reactive.Linq;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>A text that follows reactive properties: its key and its arguments.</summary>
public class DynamicLocaliser(IReadOnlyReactiveProperty<LocalisationKey> localisationKey) : ILocaliser
{
    public string Id => Key.Value;

    protected LocalisationKey Key => localisationKey.Value;

    public virtual PooledStringBuilder Localise(Builder builder) => builder.Format(Key);

    /// <summary>
    /// Signal drops the value and passes on only that something changed; Localise reads the key
    /// afresh.
    /// </summary>
    public virtual IObservable<Unit> GetRefreshObservable() => Localiser.Signal(localisationKey);
}

public sealed class DynamicLocaliser<T0>(
    IReadOnlyReactiveProperty<LocalisationKey> localisationKey,
    IReadOnlyReactiveProperty<T0> arg0
) : DynamicLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) => builder.Format(Key, arg0.Value);

    /// <summary>
    /// The base signal covers the key. Leaving out an argument here would keep its old value on the
    /// screen until something else caused a render.
    /// </summary>
    public override IObservable<Unit> GetRefreshObservable() =>
        Observable.Merge(base.GetRefreshObservable(), Localiser.Signal(arg0));
}

public sealed class DynamicLocaliser<T0, T1>(
    IReadOnlyReactiveProperty<LocalisationKey> localisationKey,
    IReadOnlyReactiveProperty<T0> arg0,
    IReadOnlyReactiveProperty<T1> arg1
) : DynamicLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) => builder.Format(Key, arg0.Value, arg1.Value);

    public override IObservable<Unit> GetRefreshObservable() =>
        Observable.Merge(base.GetRefreshObservable(), Localiser.Signal(arg0), Localiser.Signal(arg1));
}

public sealed class DynamicLocaliser<T0, T1, T2>(
    IReadOnlyReactiveProperty<LocalisationKey> localisationKey,
    IReadOnlyReactiveProperty<T0> arg0,
    IReadOnlyReactiveProperty<T1> arg1,
    IReadOnlyReactiveProperty<T2> arg2
) : DynamicLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) =>
        builder.Format(Key, arg0.Value, arg1.Value, arg2.Value);

    /// <summary>
    /// Four sources are merged, so if each notifies on subscription, a subscriber hears four times
    /// at once; BoundText turns these into a single writing of the words.
    /// </summary>
    public override IObservable<Unit> GetRefreshObservable() =>
        Observable.Merge(
            base.GetRefreshObservable(),
            Localiser.Signal(arg0),
            Localiser.Signal(arg1),
            Localiser.Signal(arg2)
        );
}
