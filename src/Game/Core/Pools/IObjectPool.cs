namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Any pool.</summary>
public interface IObjectPool : IDisposable;

/// <summary>Hands things out and takes each back once. Main thread only.</summary>
public interface IObjectPool<T> : IObjectPool
{
    T Acquire();

    void Release(T instance);
}
