using Engine;
using Engine.Device;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Knows how the player signs in at the start: as the last time, or as they say when asked.</summary>
public sealed class AuthMethodSelector
{
    private const string PreferenceKey = "AuthenticationMethod";

    private readonly Preferences _preferences = Application.Current.Preferences;

    public async Task<AuthMethod> GetAuthMethod()
    {
        if (Enum.TryParse<AuthMethod>(_preferences.GetText(PreferenceKey), out var stored) && stored != AuthMethod.None)
        {
            return stored;
        }

        var chosen = await Task.FromResult(AuthMethod.DeviceId);
        SetAuthMethodPref(chosen);
        return chosen;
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
