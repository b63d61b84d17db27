using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where a bot stands at a safe. Once locked it stays that bot's for the rest of the match.</summary>
public sealed class PickupLocation : Component
{
    public bool Locked { get; private set; }
    public NetworkId? ReservedAgent { get; private set; }

    public void Lock(NetworkId agentId) => (Locked, ReservedAgent) = (true, agentId);
}
