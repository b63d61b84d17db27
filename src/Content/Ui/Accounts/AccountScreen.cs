/*
 * Lays out the account page as one scrolling list: who is signed in, the methods that can be
 * linked, a reward for signing in to an outside service, and the ways to leave. The code only
 * places widgets and attaches presenters to them; the presenters are given references to the
 * widgets that they drive. Sections that belong together get a column of their own, so that they
 * can be handled as one object.
 */
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI.Kit;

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

        // The heading and the methods share this column because the binder below is given the
        // column as a whole; a heading added to the list itself would be outside its reach.
        var linking = list.Column(Space.Tight).Named("Linking").Padded(new Insets(0, Space.Near, 0, 0));
        linking.Section("ACCOUNT_LINKS");
        var methods = linking
            .Column(Space.Tight)
            .Padded(new Insets(Space.Near, Space.Tight))
            .Methods(AuthMethodWidgets.Link);
        // Both components sit on the list and not on the column, so they do not depend on the
        // state of the object that the binder is given.
        list.Add(new AvailableAuthMethodsBinder { _onlyWithMethods = linking });
        list.Add(new LinkWithSelectedAuthMethod { _authMethodCollectionPresenter = methods });

        OutsideAccount(list);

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

    private static void OutsideAccount(SceneObject list)
    {
        var place = list.Column(Space.Tight).Named("OutsideAccount").Padded(new Insets(0, Space.Near, 0, 0));
        // The trigger sits on the section's column and the button further down only refers to it,
        // so it has to exist before the button is set up.
        var trigger = place.Add(new LoginRewardTrigger { _loginSource = LoginFacade.LoginSource.Feldquist });
        place.Section("ACCOUNT_SERVICE");
        var control = place.Setting("ACCOUNT_SERVICE_NAME", "ACCOUNT_SERVICE_NOTE");
        // The label is made before the button and so precedes it in the row. It starts inactive,
        // and the button's component receives it as the object for the moment of the trigger.
        var done = control.Label("ACCOUNT_SERVICE_DONE", TextStyle.Lead with { Color = UiColors.Good }).SceneObject;
        control
            .AsyncAction("ACCOUNT_SERVICE_SIGN_IN", Icons.Person)
            .Grow()
            .SceneObject.Add(new RewardTriggerButton { _rewardTrigger = trigger, _onTrigger = done.Inactive() });
    }
}
