/*
 * Builds the templates of two dialogs, one for choosing how to sign in and one for keeping one of
 * two accounts. Each delegate lays out its widgets first and then hands them to the popup's
 * fields, so the popup reaches its parts by reference. Neither title allows dismissal, which
 * leaves the choice to the buttons. The second dialog calls one helper twice, so both accounts get
 * the same panel.
 */
using Content.Baking;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

[Package("Accounts")]
internal static class AccountPopups
{
    public static Entry<AuthSelectionPopup> Selection { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.Title("AUTH_SELECT_TITLE", Icons.Mask, isDismissible: false);
                dialog.Description("AUTH_SELECT_DESCRIPTION");
                var buttons = dialog.Body.Column().Named("Buttons").Padded(new Insets(0, Space.Near, 0, 0));
                var guest = buttons.PrimaryButton("AUTH_PLAY_AS_GUEST").Default();
                // The guest button has a presenter of its own, apart from the collection beneath
                // it. Its lookup has the single key DeviceId and points at the button's own
                // object, so no group of icon and name is built for it.
                return new AuthSelectionPopup
                {
                    _guestAuthMethodPresenter = guest.SceneObject.Add(
                        new AuthMethodPresenter
                        {
                            _smartButton = guest,
                            _parentLookup = { [AuthMethod.DeviceId] = guest.SceneObject },
                        }
                    ),
                    _authMethodCollectionPresenter = buttons.Methods(AuthMethodWidgets.Choice),
                };
            },
            width: 760
        );

    /// <summary>
    /// Two panels of 460 take 920 of the 1040, which leaves 120 for the gap between them and the
    /// padding.
    /// </summary>
    public static Entry<AccountChoicePopup> Choice { get; } =
        Dialog.Template(
            dialog =>
            {
                dialog.Title("ACCOUNT_CHOICE_TITLE", Icons.Swap, isDismissible: false);
                dialog.Description("ACCOUNT_CHOICE_DESCRIPTION");
                var sides = dialog.Body.Row(Space.Apart);
                var (left, right) = (Account(sides, "ACCOUNT_CHOICE_CURRENT"), Account(sides, "ACCOUNT_CHOICE_OTHER"));
                // Each presenter sits on its panel, so its SceneObject is that panel and the
                // button lands beneath the sign-in methods. Only the left button is the default.
                return new AccountChoicePopup
                {
                    _leftPresenter = left,
                    _rightPresenter = right,
                    _leftButton = left.SceneObject.Button("ACCOUNT_CHOICE_KEEP").Default(),
                    _rightButton = right.SceneObject.Button("ACCOUNT_CHOICE_KEEP"),
                };
            },
            width: 1040
        );

    private static AccountPresenter Account(SceneObject sides, string caption)
    {
        var panel = sides.Tile(caption).Wide(460).Padded(Space.Apart);
        panel.Require<ColumnLayout>().Spacing = Space.Near;
        panel.Label(caption, TextStyle.Caption);
        var card = panel.Row().Named("Profile");
        card.Icon(Icons.Mask, 72, UiColors.Text);
        var words = card.Column(0).Grow();
        var profile = card.Add(
            new PlayerProfilePresenter
            {
                _nameText = words.Words("", TextStyle.Lead with { Size = 32 }),
                _levelText = words.Words("", TextStyle.Number).Colored(UiColors.Gold),
            }
        );
        panel.Divider();
        // The fixed height gives the lists equal room in both panels, whatever each account has
        // linked.
        var methods = panel.Column(Space.Tight).Named("Methods").Tall(100).Methods(AuthMethodWidgets.Line);
        return panel.Add(
            new AccountPresenter { _playerProfilePresenter = profile, _authMethodCollectionPresenter = methods }
        );
    }
}
