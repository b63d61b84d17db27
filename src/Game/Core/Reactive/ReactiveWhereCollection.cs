using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>The elements that passed a test when they arrived, in the order of their arrival.</summary>
public sealed class ReactiveWhereCollection<TValue> : CollectionView<TValue>
{
    internal ReactiveWhereCollection(IReadOnlyReactiveCollection<TValue> source, Func<TValue, bool> whereFunc) =>
        Binding = source.Follow(
            value =>
            {
                if (whereFunc(value))
                {
                    Show(value);
                }
            },
            // Not tested again: an element that has stopped passing would otherwise stay in the view for ever.
            Hide,
            HideAll
        );
}
