/*
 * Configures the container of the menus in one method. The installers' registrations come first,
 * then the pool root, the UI graph, the model, the caches and the areas that have extension
 * methods of their own. Both serialized templates are handed over with the scope's transform as
 * parent.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The services of the menus, which end when a match begins. An area is a line of the list.</summary>
public sealed class MainMenusScope : InstallableScope
{
    [Serialized]
    internal UiGraphRoot _uiGraphRootTemplate = null!;

    [Serialized]
    internal FullScreenBlocker _fullScreenBlockerTemplate = null!;

    protected override void Configure(ScopeBuilder builder)
    {
        // Runs the installers, so that what they register comes ahead of the menus' own services.
        base.Configure(builder);
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.Register<Locator<BackgroundParent>>();
        builder.RegisterSmartInjectedTemplate(_uiGraphRootTemplate, Transform);
        builder.RegisterMainMenus();
        builder.Register<MainMenusModel>();
        builder.Register<AssetCache>().AsSelfAndInterfaces();
        builder.RegisterPreviews();
        builder.RegisterTemplate(_fullScreenBlockerTemplate, Transform);
        builder.Register<GlobalTweenQueue>();
        builder.Register<MatchAssetsPreloader>();
        builder.RegisterProgression();
        builder.RegisterGearScreens();
        builder.RegisterFriends();
    }
}
