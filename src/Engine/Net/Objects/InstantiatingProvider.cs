using Engine.Injection;
using Engine.Scenes;

namespace Engine.Net;

/// <summary>Copies the template for every spawn, injected if a scope is given, and destroys what is despawned.</summary>
public sealed class InstantiatingProvider(Scope? scope = null) : INetworkObjectProvider
{
    public NetworkObject? Acquire(NetworkRunner runner, in SpawnInfo info)
    {
        if (!runner.Templates.TryGetTemplate(info.Template, out var template))
        {
            runner.Application.Log.Error(
                $"This peer knows no template {info.Template}; object {info.Id} does not appear here."
            );
            return null;
        }

        return scope is null ? template.Instantiate(pose: info.Pose) : scope.Instantiate(template);
    }

    public void Release(NetworkRunner runner, NetworkObject instance, bool isSceneObject)
    {
        instance.SceneObject.IsActive = false;
        instance.SceneObject.Destroy();
    }
}
