using System.Reactive.Disposables;

namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Follows the latest inner observable. It ends with that one; the end of the outer one means nothing.</summary>
public sealed class TraverseObservable<TOut>(IObservable<IObservable<TOut>> source) : IObservable<TOut>
{
    public IDisposable Subscribe(IObserver<TOut> observer)
    {
        var current = new SerialDisposable();
        var outer = source.Subscribe(inner =>
        {
            // The slot is claimed first: the value that a property gives at once may switch the outer one again.
            var slot = new SingleAssignmentDisposable();
            current.Disposable = slot;
            slot.Disposable = inner.Subscribe(observer);
        });
        return StableCompositeDisposable.Create(outer, current);
    }
}
