using System.Reactive.Disposables;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Summarises the latest values of a collection of observables. Each subscription keeps its own books.</summary>
internal sealed class ObservableCollectionSummaryObservable<TFrom, TTo>(
    IReadOnlyReactiveCollection<IObservable<TFrom>> source,
    Func<IEnumerable<TFrom>, TTo> summaryFunc
) : IObservable<TTo>
{
    public IDisposable Subscribe(IObserver<TTo> observer)
    {
        var disposables = new Dictionary<IObservable<TFrom>, IDisposable>(source.Count);
        var values = new Dictionary<IObservable<TFrom>, TFrom>(source.Count);
        var summary = new ReactiveProperty<TTo>();
        var binding = source.Follow(
            added => Watch(added.Value),
            removed =>
            {
                Drop(removed.Value);
                Recompute();
            },
            replaced =>
            {
                Drop(replaced.OldValue);
                Watch(replaced.NewValue);
            },
            () =>
            {
                disposables.Keys.ToList().ForEach(Drop);
                Recompute();
            }
        );
        return new CompositeDisposable(binding, summary.Subscribe(observer));

        void Recompute() => summary.Value = summaryFunc(values.Values);

        void Watch(IObservable<TFrom> element)
        {
            Drop(element);
            disposables[element] = element.Subscribe(value =>
            {
                values[element] = value;
                Recompute();
            });
        }

        void Drop(IObservable<TFrom> element)
        {
            disposables.Remove(element, out var subscription);
            subscription?.Dispose();
            values.Remove(element);
        }
    }
}
