/*
 * Switches the listed scene objects on when triggered. If the flag is set, spawning switches them
 * off first, so a new spawn undoes an earlier trigger.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

public sealed class EnableOnTrigger : SimulationBehaviour, ILastingTriggerable
{
    [Serialized]
    internal List<SceneObject> _enableOnTrigger = [];

    [Serialized]
    internal bool _disableOnSpawn = true;

    public void Trigger() => _enableOnTrigger.ForEach(static each => each.IsActive = true);

    protected override void Spawned()
    {
        if (_disableOnSpawn)
        {
            _enableOnTrigger.ForEach(static each => each.IsActive = false);
        }
    }
}
