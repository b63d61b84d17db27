/*
 * Switches the listed scene objects off when triggered. If the flag is set, spawning switches them
 * on first, so a new spawn undoes an earlier trigger.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class DisableOnTrigger : SimulationBehaviour, ILastingTriggerable
{
    [Serialized]
    internal List<SceneObject> _disableOnTrigger = [];

    [Serialized]
    internal bool _enableOnSpawn = true;

    public void Trigger() => _disableOnTrigger.ForEach(static each => each.IsActive = false);

    protected override void Spawned()
    {
        if (_enableOnSpawn)
        {
            _disableOnTrigger.ForEach(static each => each.IsActive = true);
        }
    }
}
