namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Counts holders: each retains it once and disposes it once.</summary>
public sealed class ReferenceCounter : IDisposable
{
    public int ReferenceCount { get; set; }

    public void Retain() => ReferenceCount++;

    public void Dispose() => ReferenceCount--;
}
