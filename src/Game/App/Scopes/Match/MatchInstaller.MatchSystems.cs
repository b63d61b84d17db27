/*
 * Registers the network scene manager, the hero character manager and locators for the match's
 * config, authenticator, instance data and player alerts.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    partial void RegisterMatchSystems(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<NetworkSceneManager>().AsSelfAndInterfaces();
        // What goes into the container here is the locator, not the config that it is to locate.
        builder.Register<Locator<MatchConfig>>();
        builder.Register<Locator<MatchAuthenticator>>();
        builder.Register<Locator<MatchInstanceData>>();
        builder.Register<Locator<IPlayerAlerts>>();
        builder.Register<HeroCharacterManager>().AsSelfAndInterfaces();
    }
}
