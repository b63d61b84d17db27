/*
 * Registers the services that steer and watch characters. The partial step ignores its transform
 * and passes the builder to a public static method, so code without an installer can register the
 * same set.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    /// <summary>What any character needs to be steered and watched.</summary>
    public static void RegisterCharacterControl(ScopeBuilder builder)
    {
        builder.Register<Locator<MatchMode>>();
        builder.Register<Locator<IPlayerHud>>();
        builder.Register<SpectationManager>();
        builder.Register<FreezeInput>();
        builder.Register<FunnelManager>();
        // Created on a new object named after its type, so no template has to be assigned.
        builder.RegisterOnNewObject<GyroControl>(nameof(GyroControl));
    }

    partial void RegisterCharacters(ScopeBuilder builder, Transform scopeTransform) =>
        RegisterCharacterControl(builder);
}
