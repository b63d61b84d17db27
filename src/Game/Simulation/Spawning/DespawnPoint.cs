using Engine.Net;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A trigger through which the computer's characters leave the level.</summary>
public sealed class DespawnPoint : Component
{
    protected override void OnTriggerEnter(Collider other)
    {
        if (
            other.SceneObject.GetInParents<IDespawnable>() is { WantsToDespawn: true } agent
            && other.SceneObject.GetInParents<NetworkObject>() is { HasStateAuthority: true } character
        )
        {
            agent.RefundTickets();
            character.Runner.Despawn(character);
        }
    }
}

/// <summary>The component of a character who may leave by a <see cref="DespawnPoint"/>.</summary>
public interface IDespawnable
{
    bool WantsToDespawn { get; }

    void RefundTickets();
}
