/*
 * Localisers for a fixed key with up to three fixed arguments, formatted anew at each render in
 * the builder's current language. The generic variants override only Localise. BoundText
 * recognises the base type and does not subscribe to it, so a subclass with refreshes of its own
 * would go unheard there.
 */
using System.Reactive;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>A text that changes only with the language. Without arguments its braces are shown as they stand.</summary>
public class StaticLocaliser(LocalisationKey localisationKey) : ILocaliser
{
    public string Id => Key.Value;

    protected LocalisationKey Key => localisationKey;

    public virtual PooledStringBuilder Localise(Builder builder) => builder.Format(Key);

    public IObservable<Unit> GetRefreshObservable() => Localiser.Once;
}

/// <summary>
/// The argument is held as its own type and turned into text only at the render, so a new language
/// can write it differently.
/// </summary>
public sealed class StaticLocaliser<T0>(LocalisationKey localisationKey, T0 arg0) : StaticLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) => builder.Format(Key, arg0);
}

public sealed class StaticLocaliser<T0, T1>(LocalisationKey localisationKey, T0 arg0, T1 arg1)
    : StaticLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) => builder.Format(Key, arg0, arg1);
}

public sealed class StaticLocaliser<T0, T1, T2>(LocalisationKey localisationKey, T0 arg0, T1 arg1, T2 arg2)
    : StaticLocaliser(localisationKey)
{
    public override PooledStringBuilder Localise(Builder builder) => builder.Format(Key, arg0, arg1, arg2);
}
