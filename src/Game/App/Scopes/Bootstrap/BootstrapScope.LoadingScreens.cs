/*
 * Registers the loading screens with the tips they draw on, and puts up the splash screen while
 * the container is being built, so before Boot starts the launcher.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal LoadingPresenterManager _loadingPresenterManager = null!;

    partial void RegisterLoadingScreens(ScopeBuilder builder)
    {
        builder.Register<LoadingRoot>();
        builder.Register<LoadingTipRoot>();
        // The tip model has no constructor call of its own: LoadingTipRoot supplies it.
        builder.Register(scope => scope.Resolve<LoadingTipRoot>().GetModel());
        builder.RegisterSmartInjectedTemplate(_loadingPresenterManager, Transform);
        builder.RegisterBuildCallback(scope => scope.Resolve<LoadingPresenterManager>().ToggleSplashScreen(true));
    }
}
