using Engine.Net;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Gives a session its objects out of the scope's template pools.</summary>
public sealed class NetworkObjectPool(ObjectPoolRoot objectPoolRoot, ILogger logger)
    : INetworkObjectProvider,
        IDisposable
{
    private readonly Dictionary<NetworkObject, TemplateInstancePool<NetworkObject>.Releaser> _instanceToPoolMap = [];

    public NetworkObject? Acquire(NetworkRunner runner, in SpawnInfo info)
    {
        if (!runner.Templates.TryGetTemplate(info.Template, out var template))
        {
            logger.LogError("No template was found for {TemplateId}", info.Template);
            return null;
        }

        var releaser = objectPoolRoot.GetPool(template, inject: true).Acquire();
        _instanceToPoolMap[releaser.Instance] = releaser;
        return releaser.Instance;
    }

    /// <summary>What did not come from here, such as an object of the level, is destroyed.</summary>
    public void Release(NetworkRunner runner, NetworkObject instance, bool isSceneObject)
    {
        if (_instanceToPoolMap.Remove(instance, out var releaser))
        {
            releaser.Release();
        }
        else
        {
            instance.SceneObject.Destroy();
        }
    }

    /// <summary>Takes back all that is still handed out.</summary>
    public void Dispose()
    {
        var releasers = _instanceToPoolMap.Values.ToList();
        _instanceToPoolMap.Clear();
        PreWarmTemplatePools.DisposeAndClear(releasers);
    }
}
