/*
 * Yields the builder's string builder with nothing appended, and a refresh signal that completes
 * without a value.
 */
using System.Reactive;
using System.Reactive.Linq;

namespace RadazUvodarIderezi.Scripts.Localisation;

public sealed class EmptyLocaliser : ILocaliser
{
    public string Id => "EMPTY";

    public PooledStringBuilder Localise(Builder builder) => builder.GetStringBuilder();

    public IObservable<Unit> GetRefreshObservable() => Observable.Empty<Unit>();
}
