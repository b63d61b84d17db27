using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public static class LoadingRegistrations
{
    public static void RegisterLoading(this ScopeBuilder builder)
    {
        builder.Register<LoadingFacade>();
        builder.Register<ContentPackagesDownloader>().AsInterfaces();
        builder.Register<RuntimeConfigManager>();
    }

    /// <summary>Shows the splash screen from the moment that the scope is built.</summary>
    public static void RegisterLoadingScreens(
        this ScopeBuilder builder,
        LoadingPresenterManager template,
        Transform parent
    )
    {
        builder.Register<LoadingRoot>();
        builder.Register<LoadingTipRoot>();
        builder.Register(scope => scope.Resolve<LoadingTipRoot>().GetModel());
        builder.RegisterSmartInjectedTemplate(template, parent);
        builder.RegisterBuildCallback(scope => scope.Resolve<LoadingPresenterManager>().ToggleSplashScreen(true));
    }
}
