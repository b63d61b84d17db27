using Backend;
using Backend.ClientModels;
using Engine;
using Engine.Injection;
using Engine.Reactive;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Owns the player's login, and is the gateway of every backend call that is made in the player's name.</summary>
public sealed partial class AuthFacade
{
    public const string PlayFabIdMetaDataKey = "playfab-id";

    [Inject]
    private readonly PlayFabAsync _playFabAsync = null!;

    [Inject]
    private readonly AuthMethodSelector _authMethodSelector = null!;

    [Inject]
    private readonly AuthenticatorFactory _authenticatorFactory = null!;

    [Inject]
    private readonly IReadOnlyList<IAuthenticate> _authenticators = null!;

    [Inject]
    private readonly LoadingRoot _loadingRoot = null!;

    [Inject]
    private readonly SimpleAnalyticsFacade _simpleAnalyticsFacade = null!;

    [Inject]
    private readonly ILogger _logger = null!;

    [Inject]
    private readonly AsyncPopupUtils _asyncPopupUtils = null!;

    [Inject]
    private readonly AsyncPopupManager _asyncPopupManager = null!;

    [Inject]
    private readonly Scope _scope = null!;

    private readonly LogAttributesSource _logAttributesSource;
    private readonly TaskCompletionSource<AuthenticationOutput> _authenticated = new();
    private readonly ReactiveProperty<UserAccountInfo?> _lastUserAccountInfo = new(null);
    private Task<AuthenticationOutput>? _ongoingAuthentication;
    private Task _lastInventoryCall = Task.CompletedTask;
    private AuthenticationOutput? _lastAuthenticationOutput;
    private int _loginCount;

    public AuthFacade(LogAttributesSource logAttributesSource)
    {
        _logAttributesSource = logAttributesSource;
        _logAttributesSource.UpsertPayload(PlayFabIdMetaDataKey, "NOT AUTHENTICATED");
    }

    /// <summary>True once the player has logged out or removed the account: calls can only fail from then on.</summary>
    public bool HasLoggedOut => _authenticated.Task.IsCompleted && _lastAuthenticationOutput is null;

    /// <summary>A login that had expired when it was made says only that the device's clock is ahead.</summary>
    public static bool IsExistingAuthenticationValid(AuthenticationOutput login) =>
        !(login.TokenExpiration < Application.Current.Clock.UtcNow) || login.TokenExpiration < login.CurrentLoginTime;

    /// <summary>The valid login; an expired one is renewed. Only the start-up is not passive: all others wait for its sign-in.</summary>
    public Task<AuthenticationOutput> EnsureAuthenticated(bool passive = true)
    {
        if (_ongoingAuthentication is not null)
        {
            return _ongoingAuthentication;
        }

        if (_lastAuthenticationOutput is { } login && IsExistingAuthenticationValid(login))
        {
            return Task.FromResult(login);
        }

        if (_lastAuthenticationOutput is null && passive)
        {
            return WaitForFirstLogin();
        }

        return Renew();
    }

    /// <summary><see cref="PlayFabAsync.WrapAsync"/>, once there is a valid login.</summary>
    public async Task<TResult> WrapAPICall<TRequest, TResult>(
        PlayFabAsync.APICallDelegate<TRequest, TResult> apiCall,
        TRequest request,
        LogLevel exceptionLogLevel = LogLevel.Error,
        Dictionary<string, string>? extraHeaders = null,
        bool isRepeatable = false
    )
        where TRequest : class =>
        await SignedIn(() =>
            InOrder(() => _playFabAsync.WrapAsync(apiCall, request, exceptionLogLevel, extraHeaders, isRepeatable))
        );

    /// <summary><see cref="PlayFabAsync.WrapCloudScript"/>, once there is a valid login.</summary>
    public async Task<TResult?> WrapCloudScript<TRequest, TResult>(
        string functionName,
        TRequest request,
        CommonEntityKey? entity = null,
        Dictionary<string, string>? customTags = null
    )
        where TResult : class =>
        await SignedIn(() =>
            InOrder(() => _playFabAsync.WrapCloudScript<TRequest, TResult>(functionName, request, entity, customTags))
        );

    /// <summary>Reads the account of a login that is still being made, so it does not wait for one.</summary>
    public Task<GetAccountInfoResult> GetAccountInfo(AuthenticationOutput login) =>
        _playFabAsync.WrapAsync<GetAccountInfoRequest, GetAccountInfoResult>(
            PlayFabClientAPI.GetAccountInfo,
            new() { PlayFabId = login.PlayFabId }
        );

    /// <summary>When the account signed in before this time.</summary>
    public DateTime? GetLastLoginTime() => _lastAuthenticationOutput?.LastLoginTime;

    public DateTime? GetCurrentLoginTime() => _lastAuthenticationOutput?.CurrentLoginTime;

    public async Task ForgetAllCredentials()
    {
        _authMethodSelector.ClearPrefs();
        foreach (var authenticator in _authenticators)
        {
            await authenticator.ForgetCredentials();
        }

        PlayFabClientAPI.ForgetAllCredentials();
    }

    /// <summary>Logs out. Calls through the gateway fail from now on.</summary>
    public async Task ClearAuthentication()
    {
        await (_ongoingAuthentication ?? Task.CompletedTask);
        _lastAuthenticationOutput = null;
        await ForgetAllCredentials();
        _logAttributesSource.UpsertPayload(PlayFabIdMetaDataKey, "AUTHENTICATION CLEARED");
    }

    /// <summary>
    /// A device whose clock is behind, or stood still while it slept, takes an expired login for valid. The backend knows
    /// better, and has not carried out what it refused for that.
    /// </summary>
    private async Task<TResult> SignedIn<TResult>(Func<Task<TResult>> call)
    {
        await EnsureAuthenticated();
        var login = _loginCount;
        try
        {
            return await call();
        }
        catch (PlayFabErrorException refusal)
            when (refusal.Error.Error is PlayFabErrorCode.InvalidSessionTicket or PlayFabErrorCode.EntityTokenInvalid
                && !HasLoggedOut
            )
        {
            await (login == _loginCount && _ongoingAuthentication is null ? Renew() : EnsureAuthenticated());
            return await call();
        }
    }

    private Task<AuthenticationOutput> Renew()
    {
        PlayFabAuthenticationAPI.ForgetAllCredentials();
        return Authenticate();
    }

    /// <summary>
    /// An answer with items holds them as they were when it was given. Two at once could be merged in the wrong order, and
    /// what was just claimed would be there to claim again, so each of these calls waits for the one before.
    /// </summary>
    private async Task<TResult> InOrder<TResult>(Func<Task<TResult>> call)
    {
        if (
            !typeof(TResult).IsAssignableTo(typeof(IInventoryResult))
            && typeof(TResult) != typeof(GetUserInventoryResult)
        )
        {
            return await call();
        }

        var (earlier, ended) = (_lastInventoryCall, new TaskCompletionSource());
        _lastInventoryCall = ended.Task;
        await earlier;
        try
        {
            return await call();
        }
        finally
        {
            ended.SetResult();
        }
    }

    private async Task<AuthenticationOutput> WaitForFirstLogin()
    {
        if (HasLoggedOut)
        {
            throw new InvalidOperationException("The player has logged out, so there is no login to wait for.");
        }

        _logger.LogTrace("Waiting for auth...");
        var login = await _authenticated.Task;
        _logger.LogTrace("Auth complete...");
        return login;
    }
}
