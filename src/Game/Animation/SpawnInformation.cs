using Engine.Animation;
using Engine.Content;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>On a level's trigger: whoever enters it idles as the place asks, sitting at a desk or serving at a counter.</summary>
public sealed class SpawnInformation : Component
{
    [Serialized]
    internal Motion? _idleSpawnAction;

    protected override void OnTriggerEnter(Collider other) =>
        other.Body?.SceneObject.Get<IdleController>()?.SetLevelSpecificIdleClip(_idleSpawnAction);
}
