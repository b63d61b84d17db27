using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A projection of a whole collection, made anew at each of its changes: for short lists.</summary>
public sealed class ReactiveSelectCollection<TFrom, TTo> : CollectionView<TTo>
{
    internal ReactiveSelectCollection(
        IReadOnlyReactiveCollection<TFrom> source,
        Func<IEnumerable<TFrom>, IEnumerable<TTo>> selectFunc
    ) =>
        Binding = source.Follow(() =>
        {
            var projection = selectFunc(source).ToArray();
            HideAll();
            Array.ForEach(projection, Show);
        });

    /// <summary>Observers see the last rebuild, and the view keeps what that gave.</summary>
    public override void Dispose() => Binding.Dispose();
}
