/*
 * Runs a browser sign-in and turns its return into a token of type T. StartAuth keeps a fresh
 * state and verifier in the credential store and opens the service's page. The return comes
 * through OnDeepLinkActivated or the loopback listener, and both lead to OnRedirect. After that
 * the state is compared, the attempt is used up and the code is redeemed; then Token is set and
 * TokenReceived raised. Deep links arrive only once StartReceivingAuthentication has been called,
 * whereas the loopback works without it.
 */
using Backend.OAuth;
using Engine;
using Engine.Async;
using Engine.Device;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>
/// Signs in to a service through the player's browser: an authorisation code with PKCE. The browser returns by a deep
/// link where the game's scheme is registered, else to a port on this machine. All of it runs on the main thread.
/// </summary>
public sealed class OAuthClient<T>(OAuthClientSettings settings, ILogger logger, LocalisationFacade localisation)
    : IDisposable
    where T : class
{
    public const string RedirectPath = "/oauth-authorized";

    private readonly Application _application = Application.Current;
    private readonly CancellationTokenSource _ending = new();
    private LoopbackRedirect? _loopback;
    private bool _isActive;

    /// <summary>
    /// Raised after Token is set. A later subscriber gets no replay and has to look at Token
    /// itself, as LoginFacade does in its constructor.
    /// </summary>
    public event Action<T>? TokenReceived;

    /// <summary>The token that was received last. It is never stored.</summary>
    public T? Token { get; private set; }

    /// <summary>False without the service's addresses: the sign-in must not be offered then.</summary>
    public bool IsConfigured => settings.IsComplete;

    private string Name => settings.ClientName;
    /// <summary>
    /// The client's name is part of both keys, so clients with different names keep their attempts
    /// apart.
    /// </summary>
    private string StateKey => $"{Name}-oauth-state";
    private string VerifierKey => $"{Name}-oauth-verifier";

    /// <summary>Listens for deep links from now on, and handles the one that the game was started with.</summary>
    public void StartReceivingAuthentication()
    {
        // A second call would subscribe the handler twice and process the launch link again.
        if (_isActive)
        {
            return;
        }

        _isActive = true;
        logger.LogTrace("{0} OAuthClient ready to receive deep links", Name);
        _application.DeepLinks.Activated += OnDeepLinkActivated;
        if (_application.DeepLinks.LaunchUrl is { } url)
        {
            OnDeepLinkActivated(url);
        }
    }

    /// <summary>Opens the service's page. An earlier attempt can no longer succeed.</summary>
    public void StartAuth()
    {
        if (!IsConfigured)
        {
            throw new InvalidOperationException($"The runtime configuration does not say where {Name} is.");
        }

        var (state, verifier) = (OAuthUtils.GenerateRandomString(), OAuthUtils.GenerateRandomString());
        // Stored rather than held in fields, so a deep link that starts the game anew still finds
        // them. Writing over the old pair is what ends an earlier attempt.
        _application.Credentials.Write(StateKey, state);
        _application.Credentials.Write(VerifierKey, verifier);
        // Only the hash goes to the browser; the verifier itself is sent with the code in
        // GetTokenAsync. The 32 bytes of the hash become 43 characters that need no escaping in a
        // URL.
        var challenge = OAuthUtils.Base64UrlEncode(OAuthUtils.Sha256Hash(verifier));

        // The service reads "redirect_url", not the standard's "redirect_uri".
        logger.LogTrace("{0} Beginning OAuth with url: {1}", Name, settings.GetAuthUrl);
        _application.Window.OpenUrl(
            $"{settings.GetAuthUrl}?response_type=code&client_id={Uri.EscapeDataString(settings.ClientId!)}"
                + $"&redirect_url={Uri.EscapeDataString(OpenWayBack())}"
                + $"&code_challenge_method=S256&code_challenge={challenge}&state={state}"
        );
    }

    public void Dispose()
    {
        _application.DeepLinks.Activated -= OnDeepLinkActivated;
        _loopback?.Dispose();
        _ending.Cancel();
    }

    private string OpenWayBack()
    {
        if (_application.DeepLinks.RegisteredSchemes.Contains(settings.RedirectScheme))
        {
            return $"{settings.RedirectScheme}:{RedirectPath}";
        }

        // One listener serves repeated attempts until a return is accepted. It is created while
        // the address is being built, so before the browser opens.
        _loopback ??= new(
            RedirectPath,
            localisation.Localise("OAUTH_RETURN_TO_GAME".Localise()),
            query => _application.MainThread.Post(_ => OnRedirect(query), null)
        );
        return _loopback.Url.AbsoluteUri;
    }

    private void OnDeepLinkActivated(string url)
    {
        logger.LogDebug("{0} OAuthClient received deep link url: {1}", Name, url.Split('?', '#')[0]);
        // With the scheme "game", game:/oauth-authorized?code=a&state=b matches and passes on
        // ?code=a&state=b. Uri gives the scheme in lower case, so RedirectScheme must be written
        // that way.
        if (
            Uri.TryCreate(url, UriKind.Absolute, out var link)
            && link.Scheme == settings.RedirectScheme
            && link.AbsolutePath == RedirectPath
        )
        {
            OnRedirect(link.Query);
            return;
        }

        logger.LogDebug("{0} OAuthClient ignoring deep link that does not match expected scheme/host", Name);
    }

    private void OnRedirect(string query)
    {
        var pairs = OAuthUtils.ParseQueryString(
            query,
            (key, parts) =>
                logger.LogDebug(
                    "query string '{0}' incorrect, has {1} part{2} instead of 2",
                    key,
                    parts,
                    parts == 1 ? "" : "s"
                )
        );
        if (pairs.TryGetValue("code", out var code) && pairs.TryGetValue("state", out var state))
        {
            OnAuthorizationCodeReceivedAsync(code, state).Forget();
            return;
        }

        logger.LogDebug("{0} OAuthClient received a deep link with invalid query parameters. Ignoring.", Name);
    }

    private async Task OnAuthorizationCodeReceivedAsync(string code, string state)
    {
        var credentials = _application.Credentials;
        // A wrong state leaves the stored pair and the listener alone, so a stray return does not
        // spoil the attempt that is still waiting.
        if (credentials.Read(StateKey) != state || credentials.Read(VerifierKey) is not { } verifier)
        {
            logger.LogInformation("{0} State mismatch.  Will not process this authorization.", Name);
            return;
        }

        // An attempt is good for one return.
        credentials.Delete(StateKey);
        credentials.Delete(VerifierKey);
        _loopback?.Dispose();
        _loopback = null;

        logger.LogDebug("OAuthClient received authorization response.");
        if (await GetTokenAsync(code, verifier) is { } token)
        {
            Token = token;
            TokenReceived?.Invoke(token);
            logger.LogDebug("{0} OAuthClient successfully received token.", Name);
        }
    }

    /// <summary>
    /// Gives null after a logged failure, an empty answer included; the attempt is used up by then,
    /// so the player has to start again. Once Dispose has cancelled, the filter lets exceptions
    /// through instead of logging them.
    /// </summary>
    private async Task<T?> GetTokenAsync(string code, string verifier)
    {
        try
        {
            var answer = await TokenEndpoint.RedeemAsync(
                settings.GetTokenUrl!,
                settings.ClientId!,
                code,
                verifier,
                _ending.Token
            );
            return JsonConvert.DeserializeObject<T>(answer) ?? throw new JsonException("The answer is empty.");
        }
        catch (Exception exception) when (!_ending.IsCancellationRequested)
        {
            logger.LogError(exception, "{0} OAuthClient token request failed", Name);
            return null;
        }
    }
}
