using Engine;
using Engine.Async;

namespace Legacy.Streaming;

/// <summary>
/// What somebody has asked for: wait for it with <see cref="Arrival"/>, use it, and dispose it. It counts as a
/// reference until then, so its owner disposes it at the latest when it is destroyed itself.
/// </summary>
public abstract class ResourceHolderBase : IDisposable
{
    public readonly string? m_ResourcePath;

    private readonly Action<string> m_UnregisterReferenceMethod;
    private readonly MainThread _mainThread = Application.Current.MainThread;
    private bool m_FinishedLoading;

    protected ResourceHolderBase(string? inPath, Action<string> inRegister, Action<string> inUnregister)
    {
        (m_ResourcePath, m_UnregisterReferenceMethod) = (inPath, inUnregister);
        inRegister(inPath ?? "");
    }

    /// <summary>For an owner that has forgotten it: the count belongs to the main thread.</summary>
    ~ResourceHolderBase() => _mainThread.Post(Dispose);

    public virtual bool keepWaiting => !isDone;

    public bool isDone => m_FinishedLoading || m_IsDisposed;

    public Wait Arrival => Wait.While(() => keepWaiting);

    protected bool m_IsDisposed { get; private set; }

    /// <summary>Ends the wait without an asset.</summary>
    public void Unblock() => m_FinishedLoading = true;

    public virtual void Dispose()
    {
        GC.SuppressFinalize(this);
        DestroyThis(true);
    }

    protected abstract void DestroyThis(bool inDisposing);

    /// <summary>False if that has been done.</summary>
    private protected bool TryUnregister()
    {
        if (m_IsDisposed)
        {
            return false;
        }

        m_IsDisposed = true;
        Application.Current.Log.Guard(() => m_UnregisterReferenceMethod(m_ResourcePath ?? ""));
        return true;
    }
}

/// <inheritdoc/>
public sealed class ResourceHolder<T>(string? inPath, Action<string> inRegister, Action<string> inUnregister)
    : ResourceHolderBase(inPath, inRegister, inUnregister)
    where T : class
{
    private T? m_Resource;

    public T? asset => m_Resource;

    public void SetResource(T? inResource)
    {
        Unblock();
        if (m_Resource is not null)
        {
            throw new InvalidOperationException($"Resource is already set! Old:{m_Resource} | New: {inResource}");
        }

        m_Resource = inResource;
    }

    protected override void DestroyThis(bool inDisposing)
    {
        if (TryUnregister())
        {
            m_Resource = null;
        }
    }
}
