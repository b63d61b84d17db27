using System.Text;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A pool that resets what comes back.</summary>
public sealed class ResettingObjectPool<T>(ObjectPool<T> childPool) : IObjectPool<T>
    where T : class, ICanReset, new()
{
    public T Acquire() => childPool.Acquire();

    public void Release(T instance)
    {
        instance.Reset();
        childPool.Release(instance);
    }

    public void Dispose() => childPool.Dispose();

    public void WriteDebugInfo(StringBuilder text) => childPool.WriteDebugInfo(text);
}
