using Engine;
using Engine.Device;
using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Sign-ins to services beside the backend, which only prove that the player has an account there.</summary>
public sealed class LoginFacade
{
    public const string LoginSourcePrefixPlayerPrefsKey = "LoginSource_";

    private readonly Preferences _preferences = Application.Current.Preferences;
    private readonly OAuthClient<FeldquistTokenResponse> _feldquistOAuthClient;
    private readonly LoginResult _feldquist = new(LoginSource.Feldquist);

    public LoginFacade(OAuthClient<FeldquistTokenResponse> feldquistOAuthClient)
    {
        _feldquistOAuthClient = feldquistOAuthClient;
        feldquistOAuthClient.TokenReceived += Accept;
        if (feldquistOAuthClient.Token is { } token)
        {
            Accept(token);
        }
    }

    public enum LoginSource
    {
        None,
        Feldquist,
    }

    /// <summary>Whether this build can sign in there, so that a button for it makes sense.</summary>
    public bool IsAvailable(LoginSource source) =>
        source == LoginSource.Feldquist && _feldquistOAuthClient.IsConfigured;

    public LoginResult GetLoginResult(LoginSource source) => source == LoginSource.Feldquist ? _feldquist : new(source);

    /// <summary>Returns at once; the result succeeds when the player is back from the browser, or again if they were.</summary>
    public Task<LoginResult> Login(LoginSource source)
    {
        if (source == LoginSource.Feldquist)
        {
            if (_feldquistOAuthClient.Token is { } token)
            {
                Accept(token);
            }
            else
            {
                _feldquistOAuthClient.StartAuth();
            }
        }

        return Task.FromResult(GetLoginResult(source));
    }

    /// <summary>Who last signed in there on this device, in any run. It proves nothing.</summary>
    public string? GetExisitingLogin(LoginSource source) =>
        _preferences.GetText(LoginSourcePrefixPlayerPrefsKey + source) is { Length: > 0 } id ? id : null;

    private void Accept(FeldquistTokenResponse token)
    {
        _feldquist.Id = token.UserId;
        SaveExisitingLogin(_feldquist.LoginSource, token.UserId);
        _feldquist.Success.SetValueAndForceNotify(true);
    }

    private void SaveExisitingLogin(LoginSource source, string id) =>
        _preferences.SetText(LoginSourcePrefixPlayerPrefsKey + source, id);

    public sealed class LoginResult(LoginSource loginSource)
    {
        public LoginSource LoginSource { get; } = loginSource;
        public ReactiveProperty<bool> Success { get; } = new(false);

        /// <summary>The account's user id, once known.</summary>
        public string? Id { get; internal set; }
    }
}
