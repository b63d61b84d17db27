using Engine.Mathematics;

namespace Engine.Net;

/// <summary>Where a session gets the instances of its objects and leaves them again, on every peer: a pool, say.</summary>
public interface INetworkObjectProvider
{
    /// <summary>A living, injected instance; null, after logging why, if there is none. The session puts it in place.</summary>
    NetworkObject? Acquire(NetworkRunner runner, in SpawnInfo info);

    /// <summary>Takes a despawned object. Its id and those of its nested objects are empty already.</summary>
    void Release(NetworkRunner runner, NetworkObject instance, bool isSceneObject);
}

/// <summary>What is about to be spawned, as which object, and where.</summary>
public readonly record struct SpawnInfo(NetworkTemplateId Template, NetworkId Id, Pose Pose);
