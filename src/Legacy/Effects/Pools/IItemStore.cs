namespace Legacy.Effects.Pools;

/// <summary>Where a pool keeps what nobody uses.</summary>
public interface IItemStore<T>
{
    int Count { get; }

    T Fetch();

    void Store(T inItem);
}
