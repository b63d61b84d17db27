using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>For what stands beside a door on some nights only, and so cannot name it.</summary>
public sealed class OpenNearestDoorOnTrigger : SimulationBehaviour, ITriggerable
{
    public void Trigger()
    {
        if (HasStateAuthority)
        {
            Runner
                .GetAllBehaviours(new List<Door>())
                .MinBy(door => Vector3.DistanceSquared(door.Transform.Position, Transform.Position))
                ?.SceneObject.Require<TriggerBehaviour>()
                .Trigger();
        }
    }
}
