namespace Engine.Net;

/// <summary>A networked property: where its words lie, and who hears of its changes.</summary>
public sealed record StateField(string Name, Type Type, int Size, Action<NetworkBehaviour>? OnChanged)
{
    /// <summary>Words from the start of the behaviour's state.</summary>
    public int Offset { get; internal init; }
}
