using System.Globalization;
using Engine;
using Engine.Async;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>What the player is asked when the game's own services cannot read the account. The boot waits for them meanwhile.</summary>
public static class DamagedAccounts
{
    /// <summary>Whether to go on with the copy made at that time (UTC), or without one with a new account; else the game ends.</summary>
    public static async Task<bool> MayRestore(Application application, DateTime? copiedAt)
    {
        await application.MainThread.Switch();
        BootstrapScope? root = null;
        await Frame.Until(() => (root = application.Scenes.FindFirst<BootstrapScope>()) is { IsBuilt: true });
        if (application.Device.IsBatchMode)
        {
            return false;
        }

        var (description, confirm) = copiedAt is { } time
            ? (
                "ACCOUNT_DAMAGED_COPY".LocaliseFormat(
                    time.ToLocalTime().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture)
                ),
                "ACCOUNT_USE_COPY"
            )
            : ("ACCOUNT_DAMAGED_NO_COPY".Localise(), "ACCOUNT_START_ANEW");
        var mayRestore = await root!
            .Container.Resolve<AsyncPopupUtils>()
            .ShowChoicePopup(
                new AsyncPopupConfig(
                    "ACCOUNT_DAMAGED_TITLE".Localise(),
                    description,
                    [(ButtonType.Confirm, confirm), (ButtonType.Cancel, "QUIT")]
                )
            );
        if (!mayRestore)
        {
            application.Quit();
        }

        return mayRestore;
    }
}
