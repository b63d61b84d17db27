/*
 * Puts the sign-in questions, the maintenance notice and the account page on a gallery stage. The
 * questions start from Backdrop, which builds the services and shows the loading picture behind
 * them, and most then go through the popup queue. The page goes through ShowPage, which signs in
 * first and only then builds the screen. Nobody stands in for the platform where an entry needs
 * one.
 */
using Backend.ProfilesModels;
using Content.App;
using Content.Ui;
using Engine.Async;
using Engine.Injection;
using Engine.Ui;
using Gallery.Kit;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Gallery.Accounts;

internal static class AccountEntries
{
    [GalleryEntry(At = 1)]
    public static void SignInSelection(Stage stage) => Select(stage, []);

    [GalleryEntry(At = 1)]
    public static void SignInSelectionOnAPhone(Stage stage) =>
        Select(stage, [AuthMethod.GooglePlayGames, AuthMethod.AppleSignIn]);

    [GalleryEntry(At = 1)]
    public static void SignInMaintenance(Stage stage)
    {
        var maintenance = Backdrop(stage).Resolve<PlayFabMaintenanceMode>();
        // The mode has to be reported before the check: the wrapped task is already finished, so
        // the check has nothing else to react to.
        maintenance.OnMaintenanceModeDetected(new(new()));
        _ = maintenance.WrapWithMaintenanceModeCheck(Task.CompletedTask);
    }

    [GalleryEntry(At = 1)]
    public static void AccountChoice(Stage stage)
    {
        var services = Backdrop(stage);
        // The answer isn't awaited, as that would hold up the entry until somebody chose an
        // account.
        services
            .Resolve<AsyncPopupManager>()
            .AddToQueue<AccountChoicePopup, AccountChoicePopup.Input, AccountModel>(
                new(
                    Account("Nightjar", 2, AuthMethod.DeviceId),
                    Account("Mrs Marlinspike", 37, AuthMethod.GooglePlayGames, AuthMethod.AppleSignIn)
                )
            )
            .Forget();

        AccountModel Account(string name, ushort level, params AuthMethod[] methods)
        {
            // One name serves as all three ids, so the accounts need different names, or both
            // could end up with the same profile model.
            var body = new EntityProfileBody
            {
                Entity = new() { Id = name },
                Lineage = new() { TitlePlayerAccountId = name, MasterPlayerAccountId = name },
            };
            // The body carries only ids, so name and level are set on the model afterwards.
            var profile = services.Resolve<PlayFabProfileFacade>().GetOrCreatePlayerProfileModel(body);
            (profile.ProfileData.Name.Value, profile.ProfileData.Level.Value) = (name, level);
            return new(profile, methods);
        }
    }

    [GalleryEntry(At = 1)]
    public static Task AccountPage(Stage stage) => ShowPage(stage, _ => { });

    [GalleryEntry(At = 1)]
    public static Task AccountPageOnAPhone(Stage stage) =>
        ShowPage(stage, builder => builder.RegisterInstance<IPlayGamesClient>(new Nobody()));

    [GalleryEntry(At = 1)]
    public static async Task AccountRemoval(Stage stage) =>
        (await ShowPage(stage, _ => { })).GetInChildren<ResetPlayerButtonPresenter>()!._smartButton.Button.Click();

    /// <summary>
    /// Sets the language of the interface and of the services in one go, so they can't differ: the
    /// device's forced language, or "en" if there is none.
    /// </summary>
    private static Scope Services(Stage stage, Action<ScopeBuilder> configure) =>
        AccountScope.Build(stage.Application.Ui.Language = stage.Application.Device.ForcedLanguage ?? "en", configure);

    /// <summary>In the game these questions are asked over the loading screen.</summary>
    private static Scope Backdrop(Stage stage)
    {
        var services = Services(stage, _ => { });
        stage.ShowScreen(root => root.Cover(LoadingScreens.KeyArt.Value), services);
        return services;
    }

    private static void Select(Stage stage, AuthMethod[] methods) =>
        Backdrop(stage)
            .Resolve<AsyncPopupManager>()
            .AddToQueue<AuthSelectionPopup, AuthSelectionPopup.Input, AuthMethod>(new(methods))
            .Forget();

    /// <summary>
    /// Needs the sign-in to succeed before the page is built. Callers add their own registrations
    /// through platform.
    /// </summary>
    private static async Task<Engine.Scenes.SceneObject> ShowPage(Stage stage, Action<ScopeBuilder> platform)
    {
        // Adding the delegates makes one that runs platform first and then registers the restart,
        // both on the same builder.
        var services = Services(stage, platform + (builder => builder.RegisterInstance<IRestartGame>(new Nobody())));
        // Ties what StartServices returns to the scope, so both end together.
        services.Own(stage.StartServices());
        // Must come before EnsureAuthenticated, which then finds a preferred method and needn't
        // ask for one.
        services.Resolve<AuthMethodSelector>().SetAuthMethodPref(AuthMethod.DeviceId);
        await services.Resolve<AuthFacade>().EnsureAuthenticated(passive: false);
        return stage.ShowScreen(root => root.Frame("ACCOUNT").Body.Panel().GrowTall().AccountPage(), services);
    }

    /// <summary>A phone on which nobody signs in, and a game that has nothing to restart.</summary>
    private sealed class Nobody : IPlayGamesClient, IRestartGame
    {
        /// <summary>
        /// Fits the cancelled SignIn below: there is no user at any time.
        /// </summary>
        public PlayGamesUser? User => null;

        public void Activate(PlayGamesConfiguration configuration) { }

        /// <summary>
        /// Already completed, like the task below, so a caller that awaits it goes straight on.
        /// </summary>
        public Task<SignInStatus> SignIn() => Task.FromResult(SignInStatus.Canceled);

        public Task<string?> GetAnotherServerAuthCode() => Task.FromResult<string?>(null);

        public void SignOut() { }

        public void RestartGame(string message) { }
    }
}
