/*
 * Shows the splash and loading screens at chosen stages of progress. Show builds the services,
 * fills in the tips and creates the presenters, and Load then reports a status on a task that
 * never ends. That keeps a screen as it is for as long as the stage runs.
 */
using Content.App;
using Engine.Injection;
using Engine.Scenes;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Gallery.App;

internal static class LoadingEntries
{
    [GalleryEntry]
    public static void Splash(Stage stage) => Show(stage).Resolve<LoadingPresenterManager>().ToggleSplashScreen(true);

    [GalleryEntry(At = 12)]
    public static void LoadingScreen(Stage stage) =>
        Load(Show(stage), LoadingType.Global, "DOWNLOAD_TUTORIAL", new(0.9f, 44 << 20, 49 << 20));

    /// <summary>A host who doesn't answer, and the way to turn back.</summary>
    [GalleryEntry(At = 4)]
    public static void LoadingInVain(Stage stage)
    {
        var scope = Show(stage);
        Load(scope, LoadingType.Global, "START_NETSESSION", new(0.99f));
        // An action that does nothing is enough to offer the way back.
        scope.Resolve<LoadingRoot>().GetLoadingModel(LoadingType.Global).WayOut.Value = () => { };
    }

    [GalleryEntry(At = 4)]
    public static void LoadingSignIn(Stage stage)
    {
        // Two kinds of loading run at once in one scope, so the sign-in can be seen together with
        // the global one.
        var scope = Show(stage);
        Load(scope, LoadingType.Global, "LOAD_COMMON", new(0.4f));
        Load(scope, LoadingType.Authentication, "AUTHENTICATE", new(0.7f));
    }

    private static Scope Show(Stage stage)
    {
        var scope = stage.Services(builder =>
        {
            builder.Register<TaskProgressFactory>();
            builder.Register<LazyResolver>();
            builder.Register<LoadingRoot>();
            builder.RegisterLoadingFacade();
            builder.Register<LoadingTipRoot.Model>();
            builder.Register(resolver => resolver.Instantiate(LoadingScreens.Screens.Value));
        });
        // Ties the scope to a scene object, so the services end with it.
        scope.AddTo(stage.Create("Services"));
        scope.Resolve<LoadingTipRoot.Model>().InitializeModel(isFirstRun: true, LoadingTips.Tips.Value);
        // Resolved for its effect alone, so that the manager exists before a caller reports
        // progress.
        scope.Resolve<LoadingPresenterManager>();
        return scope;
    }

    /// <summary>
    /// The returned task is dropped because it can't finish; awaiting it would hang the entry.
    /// </summary>
    private static void Load(Scope scope, LoadingType type, string step, TaskProgressStatus status) =>
        _ = scope
            .Resolve<LoadingRoot>()
            .DisplayTaskProgress(
                "Gallery",
                type,
                root =>
                    root.AddDependency(
                        step,
                        progress =>
                        {
                            // Reported once, before the endless task is returned, so the display
                            // stays at this status.
                            progress.Report(status);
                            return new TaskCompletionSource().Task;
                        }
                    )
            );
}
