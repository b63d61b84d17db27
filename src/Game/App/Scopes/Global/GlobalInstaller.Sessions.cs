/*
 * Registers what a session needs: the network configuration, the arguments of a session, the
 * connection test, and the presets and content for AI players.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    /// <summary>
    /// Registered by RegisterAi, apart from the network configuration below.
    /// </summary>
    [Serialized]
    internal AIRandomLoadoutPresetsAsset _aiRandomLoadoutPresetsAsset = null!;

    [Serialized]
    internal NetworkConfig _networkConfig = null!;

    partial void RegisterNetwork(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterInstance(_networkConfig);
        builder.Register<SessionArgsFactory>();
        builder.Register<ConnectionTester>();
        // Handed over as a method, so it runs with the finished scope and can resolve the tester
        // then.
        builder.RegisterBuildCallback(ConnectionTestOption.StartIfAsked);
    }

    partial void RegisterAi(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterDataAsset(_aiRandomLoadoutPresetsAsset);
        builder.Register<MatchContent>();
    }
}
