using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Somebody has put it into the nearest door, which stands open from the first moment on.</summary>
public sealed class DoorStop : SimulationBehaviour
{
    protected override void Spawned() =>
        Application
            .Scenes.FindAll<Door>()
            .MinBy(door => Vector3.DistanceSquared(door.Transform.Position, Transform.Position))!
            .SceneObject.Require<TriggerBehaviour>()
            .Trigger();
}
