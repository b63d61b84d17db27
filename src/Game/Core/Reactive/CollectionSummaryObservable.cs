using System.Reactive.Disposables;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

internal sealed class CollectionSummaryObservable<TFrom, TTo>(
    IReadOnlyReactiveCollection<TFrom> source,
    Func<IEnumerable<TFrom>, TTo> summaryFunc
) : IObservable<TTo>
{
    private readonly ReactiveProperty<TTo> _summary = new();

    public IDisposable Subscribe(IObserver<TTo> observer) =>
        new CompositeDisposable(
            source.Follow(() => _summary.Value = summaryFunc(source)),
            _summary.Subscribe(observer)
        );
}
