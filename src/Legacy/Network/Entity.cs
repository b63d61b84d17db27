namespace Legacy.Network;

/// <summary>An object that all peers of a session know.</summary>
public sealed class Entity
{
    /// <summary>Whether it takes part in the running session.</summary>
    public bool IsAttached { get; internal set; }

    /// <summary>Whether this peer steers it.</summary>
    public bool HasControl { get; internal set; }
}
