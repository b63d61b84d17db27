namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Ticks fill one buffer while the frame shows the other. Keep it in a field: a copy swaps only itself.</summary>
public struct DoubleBuffer<T>(T current, T next)
{
    public T Current { get; set; } = current;
    public T Next { get; set; } = next;

    public void Swap() => (Current, Next) = (Next, Current);
}

public static class DoubleBuffer
{
    public static DoubleBuffer<TNew> CreateInstance<TNew>()
        where TNew : new() => new(new TNew(), new TNew());
}
