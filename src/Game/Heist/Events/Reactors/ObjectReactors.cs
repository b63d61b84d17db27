/*
 * Switches a scene object on or off, or removes the networked object, when a tracker's count
 * changes. The tracker calls its handlers in list order on each peer, so the two switches act
 * locally while removal is left to the state authority.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class EnableOnNetworkValueChanged : SimulationBehaviour, IHandleNetworkValueChanges
{
    [Serialized]
    internal SceneObject _objectToEnable = null!;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _objectToEnable.IsActive = true;
}

public sealed class DisableOnNetworkValueChanged : SimulationBehaviour, IHandleNetworkValueChanges
{
    [Serialized]
    internal SceneObject _objectToDisable = null!;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _objectToDisable.IsActive = false;
}

/// <summary>Makes its object react only once. List it last among the handlers.</summary>
public sealed class DespawnOnNetworkValueChanged : NetworkBehaviour, IHandleNetworkValueChanges
{
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        // The other peers get this call too and leave the removal to the authority.
        if (HasStateAuthority)
        {
            Runner.Despawn(Object);
        }
    }
}
