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

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _hitboxes.SwitchAll(true);

    protected override void Spawned()
    {
        // A client is told what is switched off, and may have joined after the count moved.
        if (_disableOnSpawn && HasStateAuthority)
        {
            _hitboxes.SwitchAll(false);
        }
    }
}

public sealed class HideHitboxesOnNetworkValueChanged : Component, IHandleNetworkValueChanges
{
    [Serialized]
    internal List<Hitbox> _hitboxes = [];

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) => _hitboxes.SwitchAll(false);
}

file static class HitboxSwitching
{
    public static void SwitchAll(this List<Hitbox> hitboxes, bool isActive)
    {
        foreach (var hitbox in hitboxes)
        {
            // A hitbox does not know its root yet while the behaviours before that are being spawned.
            if (hitbox.SceneObject.GetInParents<HitboxRoot>() is { Object.IsValid: true } root)
            {
                root.SetHitboxActive(hitbox, isActive);
            }
        }
    }
}
