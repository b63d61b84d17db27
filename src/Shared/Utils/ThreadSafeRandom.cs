namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Chance for any number of threads at once: each has a generator of its own, seeded from one that they share.</summary>
public sealed class ThreadSafeRandom
{
    private readonly Random _global;
    private readonly ThreadLocal<Random> _local;

    public ThreadSafeRandom()
        : this(Random.Shared.Next()) { }

    /// <summary>On a single thread, the same seed gives the same draws.</summary>
    public ThreadSafeRandom(int seed)
    {
        _global = new(seed);
        _local = new(() =>
        {
            lock (_global)
            {
                return new(_global.Next());
            }
        });
    }

    public double NextDouble() => _local.Value!.NextDouble();

    public int Next() => _local.Value!.Next();
}
