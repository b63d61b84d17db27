using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Takes hitboxes and objects out of the level.</summary>
public sealed class DeactivateOnTrigger : SimulationBehaviour, ILastingTriggerable
{
    [Serialized]
    internal List<Hitbox> _hitboxesToDeactivate = [];

    [Serialized]
    internal List<SceneObject> _gameObjectsToDeactivate = [];

    [Serialized]
    internal bool _enableOnSpawn = true;

    public void Trigger()
    {
        _hitboxesToDeactivate.ForEach(static hitbox => hitbox.SetActiveInRoot(false));
        _gameObjectsToDeactivate.ForEach(static each => each.IsActive = false);
    }

    protected override void Spawned()
    {
        if (_enableOnSpawn && HasStateAuthority)
        {
            _hitboxesToDeactivate.ForEach(static hitbox => hitbox.SetActiveInRoot(true));
        }
    }
}

public sealed class DisableHitboxOnTrigger : SimulationBehaviour, ILastingTriggerable
{
    [Serialized]
    internal List<Hitbox> _disableOnTrigger = [];

    public void Trigger() => _disableOnTrigger.ForEach(static hitbox => hitbox.SetActiveInRoot(false));
}

internal static class HitboxSwitches
{
    /// <summary>Does nothing while the hitbox has no spawned root.</summary>
    public static void SetActiveInRoot(this Hitbox hitbox, bool isActive)
    {
        // A hitbox does not know its root yet while the behaviours before that are being spawned.
        if ((hitbox.Root ?? hitbox.SceneObject.GetInParents<HitboxRoot>()) is { } root && root.HasValidObject())
        {
            root.SetHitboxActive(hitbox, isActive);
        }
    }
}
