using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

public static class SimulationBehaviourExtensions
{
    /// <summary>Whether it is spawned, so that its networked state may be read.</summary>
    public static bool HasValidObject(this SimulationBehaviour behaviour) =>
        behaviour.Object.IsAlive() && behaviour.Object.IsValid;
}
