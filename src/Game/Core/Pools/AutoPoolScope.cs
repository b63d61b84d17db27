namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Borrows one object for a <c>using</c> block.</summary>
public readonly struct AutoPoolScope<TObject>(IObjectPool<TObject> pool) : IDisposable
{
    public TObject Instance { get; } = pool.Acquire();

    public void Dispose() => pool.Release(Instance);
}
