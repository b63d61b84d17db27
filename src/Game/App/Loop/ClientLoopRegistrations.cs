using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

public static class ClientLoopRegistrations
{
    /// <summary>The loop through menus and matches, with what it loads and checks on the way.</summary>
    public static void RegisterClientLoop(this ScopeBuilder builder)
    {
        builder.Register<GlobalLauncher>();
        builder.Register<GlobalStateMachine>();
        builder.Register<FirstState>();
        builder.Register<VersionChecker>(Lifetime.PerScope);
        builder.Register<MaintenanceChecker>(Lifetime.PerScope);
        builder.Register<LoadCommon>();
        builder.Register<LoadPlayer>();
        builder.Register<LoadTitle>();
        builder.Register<LoadItemStats>();
    }

    public static void RegisterMainMenus(this ScopeBuilder builder)
    {
        builder.Register<MainMenusLauncher>().AsSelfAndInterfaces();
        builder.Register<AssetCache<UiView>>();
        builder.Register<MenuScreens>();
        builder.Register<MenuBackdrop>();
        builder.Register<PostMatchPresentations>();
    }
}
