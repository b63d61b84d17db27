using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayFab;

internal static class Notices
{
    /// <summary>Tells the player something, with one button.</summary>
    public static Task ShowNotice(
        this AsyncPopupUtils popups,
        LocalisationKey title,
        LocalisationKey description,
        LocalisationKey button
    ) =>
        popups.ShowChoicePopup(
            new AsyncPopupConfig(title.Localise(), description.Localise(), [(ButtonType.Confirm, button)])
        );
}
