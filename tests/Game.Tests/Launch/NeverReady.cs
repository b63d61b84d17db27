using System.Diagnostics.CodeAnalysis;
using Engine.Net;

namespace Game.Tests.Launch;

/// <summary>For a peer that takes a seat and is sent nothing of the world.</summary>
internal sealed class NeverReady : INetworkSceneManager
{
    public void Initialize(NetworkRunner runner) { }

    public void Shutdown(NetworkRunner runner) { }

    public bool IsReady(NetworkRunner runner) => false;

    public bool TryResolveSceneObject(
        NetworkRunner runner,
        Guid guid,
        [NotNullWhen(true)] out NetworkObject? instance
    ) => (instance = null) is not null;
}
