/*
 * Registers the serialized network config as a ready instance, next to the network object pool and
 * the dispatcher of session callbacks, which is offered by its interfaces too.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal NetworkConfig _networkConfig = null!;

    partial void RegisterNetworking(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterInstance(_networkConfig);
        builder.Register<NetworkObjectPool>();
        builder.Register<NetSessionCallbackDispatcher>().AsSelfAndInterfaces();
    }
}
