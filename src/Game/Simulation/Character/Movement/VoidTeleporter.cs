using Engine.Content;
using Engine.Navigation;
using Engine.Net;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Brings back what has fallen out of the level.</summary>
public sealed class VoidTeleporter : SimulationBehaviour
{
    [Serialized]
    internal float _lowerMapLimit = -20;

    protected override void Tick()
    {
        if (Transform.Position.Y > _lowerMapLimit || IsProxy)
        {
            return;
        }

        var controller = SceneObject.Get<CharacterController>();
        controller?.ZeroVelocity();
        var ground = Application.Navigation.FindNearest(Transform.Position, float.MaxValue)?.Position;
        if (ground is null && SceneObject.Get<Respawner>() is { } respawner)
        {
            respawner.RequestRespawn();
            return;
        }

        var place = (ground ?? Vector3.Zero) + Vector3.UnitY;
        if (controller is null)
        {
            Transform.Position = place;
        }
        else
        {
            controller.SetPosition(place);
        }
    }
}
