using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A reactive collection that only its source changes; adding, removing or clearing by hand throws.</summary>
public abstract class CollectionView<T> : ReactiveCollection<T>
{
    private protected CollectionView() { }

    private protected IDisposable Binding { get; init; } = null!;

    public override void Dispose()
    {
        base.Dispose();
        Binding.Dispose();
    }

    protected sealed override void InsertItem(int index, T item) => throw new InvalidOperationException();

    protected sealed override void RemoveItem(int index) => throw new InvalidOperationException();

    protected sealed override void SetItem(int index, T item) => throw new InvalidOperationException();

    protected sealed override void ClearItems() => throw new InvalidOperationException();

    private protected void Show(T item) => base.InsertItem(Count, item);

    private protected void Hide(T item)
    {
        if (IndexOf(item) is >= 0 and var index)
        {
            base.RemoveItem(index);
        }
    }

    private protected void HideAll()
    {
        while (Count > 0)
        {
            base.RemoveItem(Count - 1);
        }

        base.ClearItems();
    }
}
