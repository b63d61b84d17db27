/*
 * Gathers a sequence of disposables into one, so that a single Dispose releases them all.
 */
using System.Reactive.Disposables;

namespace RadazUvodarIderezi.Scripts.Content;

public static class DisposableExtensions
{
    public static CompositeDisposable ToCompositeDisposable(this IEnumerable<IDisposable> disposables) =>
        new(disposables);
}
