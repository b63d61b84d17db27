/*
 * Adapts a function to ILocaliser, with an optional signal that says when to call it again;
 * without one, a subscriber is notified once and the text then changes only with the language.
 */
using System.Reactive;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>A text that a function composes, perhaps of other localisers' texts.</summary>
public sealed class DelegateLocaliser(
    DelegateLocaliser.LocaliseDelegate localiseDelegate,
    IObservable<Unit>? refreshObservable = null
) : ILocaliser
{
    public delegate PooledStringBuilder LocaliseDelegate(Builder builder);

    public string Id => nameof(DelegateLocaliser);

    public PooledStringBuilder Localise(Builder builder) => localiseDelegate(builder);

    public IObservable<Unit> GetRefreshObservable() => refreshObservable ?? Localiser.Once;
}
