namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Empties a scratch collection at the end of a <c>using</c> block.</summary>
public readonly struct ClearCollectionScope<T>(ICollection<T> collection) : IDisposable
{
    public void Dispose() => collection.Clear();
}
