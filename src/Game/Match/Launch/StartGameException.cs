using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The session could not be opened or joined.</summary>
public sealed class StartGameException(ShutdownReason shutdownReason) : Exception(shutdownReason.ToString())
{
    public ShutdownReason ShutdownReason { get; } = shutdownReason;
}
