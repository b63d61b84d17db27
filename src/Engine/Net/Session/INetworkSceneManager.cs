using System.Diagnostics.CodeAnalysis;

namespace Engine.Net;

/// <summary>
/// Loads the level that <see cref="NetworkRunner.CurrentScene"/> names, registers its networked objects with the
/// session and reports that it is done. Nothing of the world is sent until both sides are ready.
/// </summary>
public interface INetworkSceneManager
{
    void Initialize(NetworkRunner runner);

    void Shutdown(NetworkRunner runner);

    bool IsReady(NetworkRunner runner);

    bool TryResolveSceneObject(NetworkRunner runner, Guid guid, [NotNullWhen(true)] out NetworkObject? instance);
}
