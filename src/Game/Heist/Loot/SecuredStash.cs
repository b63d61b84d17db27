using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Marks the place to which bots carry their loads.</summary>
public sealed class SecuredStash : SimulationBehaviour;
