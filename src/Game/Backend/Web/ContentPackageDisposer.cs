using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Gives away the right to release loaded content, without the content itself.</summary>
public readonly struct ContentPackageDisposer<TAsset>(ContentHandle<TAsset> handle) : IDisposable
    where TAsset : class
{
    public void Dispose() => handle.Dispose();
}
