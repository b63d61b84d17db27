using System.Reactive;
using System.Reactive.Linq;

namespace RadazUvodarIderezi.Scripts.Localisation;

public static class Localiser
{
    public static ILocaliser Empty { get; } = new EmptyLocaliser();

    /// <summary>The refreshes of a text that never changes: one for each subscriber, and no end.</summary>
    internal static IObservable<Unit> Once { get; } = Observable.Never<Unit>().StartWith(Unit.Default);

    public static ILocaliser Create(DelegateLocaliser.LocaliseDelegate localise) => new DelegateLocaliser(localise);

    /// <summary>Makes a text that is written again at each value of <paramref name="refresh"/>.</summary>
    public static ILocaliser Create<T>(DelegateLocaliser.LocaliseDelegate localise, IObservable<T> refresh) =>
        new DelegateLocaliser(localise, Signal(refresh));

    /// <summary>Words that are the same in every language, such as a player's name.</summary>
    public static ILocaliser Verbatim(string text) => Create(builder => builder.GetStringBuilder().Append(text));

    internal static IObservable<Unit> Signal<T>(IObservable<T> source) => source.Select(static _ => Unit.Default);
}
