/*
 * Registers the preloader of match assets, so that the menus' scope can resolve it.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MainMenusScope
{
    partial void RegisterPreloading(ScopeBuilder builder) => builder.Register<MatchAssetsPreloader>();
}
