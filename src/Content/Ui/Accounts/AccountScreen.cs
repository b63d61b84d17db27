using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Authentication;

namespace Content.Ui;

internal static class AccountScreen
{
    /// <summary>Fills a page of the menus, such as a tab of the settings. Its scope needs an <see cref="IRestartGame"/>.</summary>
    public static void AccountPage(this SceneObject page)
    {
        var list = page.ScrollList().Items;
        list.Section("ACCOUNT");
        list.Add(
            new LocalAccountPresenter
            {
                _authMethodPresenter = list.Setting("ACCOUNT_SIGNED_IN_AS").Method(TextStyle.Lead),
                _playFabId = list.Setting("ACCOUNT_ID", "ACCOUNT_ID_NOTE").Words("", TextStyle.Number),
            }
        );

        var linking = list.Column(Space.Tight).Named("Linking").Padded(new Insets(0, Space.Near, 0, 0));
        linking.Section("ACCOUNT_LINKS");
        var methods = linking
            .Column(Space.Tight)
            .Padded(new Insets(Space.Near, Space.Tight))
            .Methods(AuthMethodWidgets.Link);
        list.Add(new AvailableAuthMethodsBinder { _onlyWithMethods = linking });
        list.Add(new LinkWithSelectedAuthMethod { _authMethodCollectionPresenter = methods });

        list.Section("ACCOUNT_LEAVING");
        list.Setting("LOGOUT", "LOGOUT_NOTE")
            .Button("LOGOUT", Icons.Exit)
            .Grow()
            .SceneObject.Add<LogoutButtonPresenter>();
        list.Setting("RESET_PLAYER", "RESET_PLAYER_NOTE")
            .DangerButton("RESET_PLAYER", Icons.Trash)
            .Grow()
            .SceneObject.Add<ResetPlayerButtonPresenter>();
    }
}
