using Engine;
using Engine.Device;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Knows how the player signs in at the start: as the last time, or as they say when asked.</summary>
public sealed class AuthMethodSelector(AuthenticatorFactory authenticatorFactory, AsyncPopupManager asyncPopupManager)
{
    private const string PreferenceKey = "AuthenticationMethod";

    private readonly Preferences _preferences = Application.Current.Preferences;

    public async Task<AuthMethod> GetAuthMethod()
    {
        // A method that this platform lacks, from a data folder that was moved here, would fail every start.
        if (
            Enum.TryParse<AuthMethod>(_preferences.GetText(PreferenceKey), out var stored)
            && authenticatorFactory.GetValidAuthenticators().Any(each => each.GetAuthMethod() == stored)
        )
        {
            return stored;
        }

        var chosen = Application.Current.Facility<App.FirstMatch>().SkipsQuestions
            ? AuthMethod.DeviceId
            : await ShowAuthenticationSelectionPopup();
        SetAuthMethodPref(chosen);
        return chosen;
    }

    public async Task<AuthMethod> ShowAuthenticationSelectionPopup()
    {
        var choice = await asyncPopupManager.AddToQueue<AuthSelectionPopup, AuthSelectionPopup.Input, AuthMethod>(
            new(authenticatorFactory.GetAvailableAuthMethods())
        );
        return choice.HasOutput
            ? choice.Output
            : throw new InvalidOperationException("Must always have output from ShowAuthenticationSelectionPopup");
    }

    public void SetAuthMethodPref(AuthMethod method)
    {
        _preferences.SetText(PreferenceKey, method.ToString());
        _preferences.Save();
    }

    public void ClearPrefs()
    {
        _preferences.Delete(PreferenceKey);
        _preferences.Save();
    }
}
