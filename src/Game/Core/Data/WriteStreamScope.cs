namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A growing stream in memory for the length of a <c>using</c>.</summary>
public readonly struct WriteStreamScope(int bufferSize) : IDisposable
{
    public MemoryStream Stream { get; } = new(bufferSize);

    public void Dispose() => Stream.Dispose();
}
