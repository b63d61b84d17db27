using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Lets something be aimed at only after the count has moved.</summary>
public sealed class ShowHitboxesOnNetworkValueChanged : SimulationBehaviour, IHandleNetworkValueChanges
{
    [Serialized]
    internal List<Hitbox> _hitboxes = [];

    [Serialized]
    internal bool _disableOnSpawn = true;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _hitboxes.ForEach(static hitbox => hitbox.SetActiveInRoot(true));

    protected override void Spawned()
    {
        // A client is told what is switched off, and may have joined after the count moved.
        if (_disableOnSpawn && HasStateAuthority)
        {
            _hitboxes.ForEach(static hitbox => hitbox.SetActiveInRoot(false));
        }
    }
}

public sealed class HideHitboxesOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [Serialized]
    internal List<Hitbox> _hitboxes = [];

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _hitboxes.ForEach(static hitbox => hitbox.SetActiveInRoot(false));
}
