/*
 * Signs in, or links an account, with an Apple identity token that is reused while it is accepted.
 * Authenticate and Link hand their backend call to WithIdentity, which tries the kept identity
 * first and shows Apple's sheet only if there is none or the backend refuses it. The user id lives
 * in the preferences and the token in the credential store; both are needed to reuse them. Unlink
 * and GetLinkStatus need neither an identity nor Apple's manager.
 */
using System.Text;
using Backend;
using Backend.ClientModels;
using Engine;
using Engine.Device;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Signs in with an Apple ID where the platform can, and spares the sheet while Apple stands by the kept credential.</summary>
public sealed class AppleSignInAuthentication : IAuthenticate
{
    public const string AppleUserIdKey = "AppleUserId";
    public const string AppleIdentityTokenKey = "AppleIdentityToken";

    private readonly Application _application = Application.Current;
    private readonly PlayFabAsync _playFabAsync;
    private readonly ILogger _logger;
    private readonly IAppleAuthManager? _appleAuthManager;
    /// <summary>
    /// The stored identity that Apple has confirmed in this run. A fresh login goes only to the
    /// stores, so the next call has it confirmed before it lands here.
    /// </summary>
    private Identity? _verified;

    public AppleSignInAuthentication(
        PlayFabAsync playFabAsync,
        ILogger logger,
        IAppleAuthManager? appleAuthManager = null
    )
    {
        (_playFabAsync, _logger, _appleAuthManager) = (playFabAsync, logger, appleAuthManager);
        // Clears only the memory, not the stores: the next call asks Apple about the stored user
        // again.
        appleAuthManager?.CredentialsRevoked += () => _verified = null;
    }

    private IAppleAuthManager Manager =>
        _appleAuthManager ?? throw new PlatformNotSupportedException("There is no Apple sign-in here.");

    public async Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> taskProgress)
    {
        var (identity, result) = await WithIdentity(token =>
            _playFabAsync.WrapAsync<LoginWithAppleRequest, LoginResult>(
                PlayFabClientAPI.LoginWithApple,
                new()
                {
                    TitleId = PlayFabSettings.TitleId,
                    CreateAccount = true,
                    IdentityToken = token,
                }
            )
        );
        // Null for a kept identity, as the address is not stored; the contact is therefore updated
        // only after a sheet that supplied one. The login has to come first, since this request
        // acts on the signed-in account.
        if (identity.Email is not null)
        {
            await _playFabAsync.WrapAsync<AddOrUpdateContactEmailRequest, EmptyResult>(
                PlayFabClientAPI.AddOrUpdateContactEmail,
                new() { EmailAddress = identity.Email }
            );
        }

        taskProgress.ReportComplete();
        return new(result, "", identity.UserId, this);
    }

    public AuthMethod GetAuthMethod() => AuthMethod.AppleSignIn;

    public bool IsValidOnCurrentPlatform() => _appleAuthManager is not null;

    public Task Link(bool force) =>
        WithIdentity(token =>
            _playFabAsync.WrapAsync<LinkAppleRequest, EmptyResult>(
                PlayFabClientAPI.LinkApple,
                new() { IdentityToken = token, ForceLink = force }
            )
        );

    public Task Unlink() =>
        _playFabAsync.WrapAsync<UnlinkAppleRequest, EmptyResult>(PlayFabClientAPI.UnlinkApple, new());

    /// <summary>
    /// The account's Apple ID is not compared with the stored one, so even the player's own gives
    /// LinkedWithUnknownCredentials and Linked is never returned.
    /// </summary>
    public AuthLinkStatus GetLinkStatus(UserAccountInfo accountInfo) =>
        accountInfo.AppleAccountInfo is null ? AuthLinkStatus.Unlinked : AuthLinkStatus.LinkedWithUnknownCredentials;

    /// <summary>
    /// Clears the memory along with both stores; otherwise WithIdentity would go on using the old
    /// token until the game ends. The account's link at the backend stays.
    /// </summary>
    public Task ForgetCredentials()
    {
        _verified = null;
        _application.Credentials.Delete(AppleIdentityTokenKey);
        _application.Preferences.Delete(AppleUserIdKey);
        _application.Preferences.Save();
        return Task.CompletedTask;
    }

    /// <summary>A kept token expires though Apple still stands by its user; the sheet then gets a new one.</summary>
    private async Task<(Identity, T)> WithIdentity<T>(Func<string, Task<T>> call)
    {
        // The call may run twice, first with the kept token and then with a fresh one. Only
        // NotAuthenticated leads to the second try; other errors reach the caller and leave the
        // credentials in place.
        if ((_verified ??= await VerifyStoredIdentity()) is { } kept)
        {
            try
            {
                return (kept, await call(kept.Token));
            }
            catch (PlayFabErrorException refusal) when (refusal.Error.Error == PlayFabErrorCode.NotAuthenticated)
            {
                // Done before the sheet opens, so a player who cancels it does not leave the
                // refused token behind.
                await ForgetCredentials();
            }
        }

        var fresh = await DoFullLoginAsync();
        return (fresh, await call(fresh.Token));
    }

    /// <summary>
    /// Null sends WithIdentity on to the sheet. That happens when either half is missing, when
    /// Apple's answer is not Authorized, or when asking fails with an AppleErrorException.
    /// </summary>
    private async Task<Identity?> VerifyStoredIdentity()
    {
        var userId = _application.Preferences.GetText(AppleUserIdKey);
        if (userId == "" || _application.Credentials.Read(AppleIdentityTokenKey) is not { } token)
        {
            return null;
        }

        _logger.LogInformation("Stored credentials found. Verifying");
        try
        {
            return await Manager.GetCredentialState(userId) == AppleCredentialState.Authorized
                ? new(userId, token, null)
                : null;
        }
        catch (AppleErrorException error)
        {
            var failure = new AppleSignInException(
                $"Error while trying to get credential state {error.Code} {error.Message}",
                error
            );
            _logger.LogInformation(failure, "Could not sign in with stored credentials");
            return null;
        }
    }

    private async Task<Identity> DoFullLoginAsync()
    {
        _logger.LogInformation("Attempting Full Login");
        if (await ShowSheet() is not AppleIdCredential credential)
        {
            throw new SocialAuthenticationException("Unexpected credentials format received.");
        }

        var token = Encoding.UTF8.GetString(credential.IdentityToken);
        // Kept before the backend has seen the token. If it is refused later, WithIdentity forgets
        // it on the next use.
        _application.Credentials.Write(AppleIdentityTokenKey, token);
        _application.Preferences.SetText(AppleUserIdKey, credential.User);
        _application.Preferences.Save();
        return new(credential.User, token, credential.Email);
    }

    /// <summary>
    /// Closing the sheet becomes an OperationCanceledException, so callers can tell it from a
    /// failure, and it is not logged. Other Apple errors are logged with their code and reach the
    /// caller as a general SocialAuthenticationException.
    /// </summary>
    private async Task<AppleCredential> ShowSheet()
    {
        try
        {
            return await Manager.LoginWithAppleId();
        }
        catch (AppleErrorException error)
        {
            var message = $"Full sign in failed with code {error.Code}: {error.Message}";
            if (error.Code == AppleErrorException.Canceled)
            {
                throw new OperationCanceledException(message);
            }

            _logger.LogInformation(new AppleSignInException(message, error), "Apple Sign In Full login failed");
            _logger.LogError("Apple Sign In did not return credentials.");
            throw new SocialAuthenticationException("Apple Sign In failed.");
        }
    }

    /// <summary>
    /// Only built here to give log entries their code and cause; it is not thrown in this class.
    /// </summary>
    public sealed class AppleSignInException(string message, Exception? inner = null)
        : SocialAuthenticationException(message, inner);

    private sealed record Identity(string UserId, string Token, string? Email);
}
