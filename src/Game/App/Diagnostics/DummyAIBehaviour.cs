using Engine.Behaviours;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Gives the characters of a profiling scene another tree to run.</summary>
public sealed class DummyAIBehaviour : Component, ITestSpawnCallback
{
    [Serialized]
    internal BehaviourTree _behaviourTreeOverride = null!;

    public void OnTestSpawn(NetworkObject spawned) =>
        spawned.SceneObject.Require<BehaviourTreeOwner>().Switch(_behaviourTreeOverride);
}
