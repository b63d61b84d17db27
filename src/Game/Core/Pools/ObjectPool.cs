using System.Text;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A pool of plain objects, which it does not reset. The last one released is handed out first.</summary>
/// <param name="onCreated">Sees each new object once.</param>
public class ObjectPool<T>(Action<T>? onCreated = null) : IObjectPool<T>
    where T : class, new()
{
    private readonly Stack<T> _freeInstances = [];
    private int _instanceCount;

    public T Acquire()
    {
        if (_freeInstances.TryPop(out var free))
        {
            return free;
        }

        var created = new T();
        onCreated?.Invoke(created);
        _instanceCount++;
        return created;
    }

    public virtual void Release(T instance) => _freeInstances.Push(instance);

    public void Dispose() { }

    public void WriteDebugInfo(StringBuilder text) =>
        text.AppendLine($"{typeof(T).Name} : {_freeInstances.Count}/{_instanceCount}");
}
