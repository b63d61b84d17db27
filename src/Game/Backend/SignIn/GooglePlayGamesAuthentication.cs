/*
 * Turns a Google Play Games sign-in into a backend login, and links or unlinks that identity on
 * the account already signed in. Signing in and linking first make sure the client has a player,
 * then fetch a fresh server auth code for the backend; the login also copies the player's e-mail
 * address to the account. The client is null on platforms without one: what needs it then throws,
 * while the validity check, the link status and forgetting credentials still work.
 */
using Backend;
using Backend.ClientModels;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Signs in with a Google Play Games account, where the platform has a client for it.</summary>
public sealed class GooglePlayGamesAuthentication(
    PlayFabAsync playFabAsync,
    ILogger logger,
    SimpleAnalyticsFacade simpleAnalyticsFacade,
    IPlayGamesClient? client = null
) : IAuthenticate
{
    private static readonly PlayGamesConfiguration Configuration = new(
        "profile",
        RequestEmail: true,
        RequestServerAuthCode: true,
        ForceRefresh: false
    );

    /// <summary>
    /// Throws instead of returning null, so members that can do without a client read the
    /// constructor parameter instead.
    /// </summary>
    private IPlayGamesClient Client =>
        client ?? throw new PlatformNotSupportedException("There is no Google Play Games here.");

    public async Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> taskProgress)
    {
        await EnsureAuthenticated();
        var result = await taskProgress.AddDependency<LoginResult>("PLAYFAB_AUTH", AuthenticatePlayFab);
        // Read anew, since the player may have signed out while the backend login was under way.
        var user =
            Client.User ?? throw new SocialAuthenticationException("The player has left Google Play Games meanwhile.");
        await taskProgress.AddDependency("UPDATE_EMAIL", step => UpdateEmail(step, user));
        return new(result, user.DisplayName, user.Id, this);
    }

    public AuthMethod GetAuthMethod() => AuthMethod.GooglePlayGames;

    public bool IsValidOnCurrentPlatform() => client is not null;

    public async Task Link(bool force)
    {
        await EnsureAuthenticated();
        await playFabAsync.WrapAsync<LinkGoogleAccountRequest, EmptyResult>(
            PlayFabClientAPI.LinkGoogleAccount,
            new() { ServerAuthCode = await GetNewServerAuthCode(), ForceLink = force }
        );
    }

    public Task Unlink() =>
        playFabAsync.WrapAsync<UnlinkGoogleAccountRequest, EmptyResult>(PlayFabClientAPI.UnlinkGoogleAccount, new());

    /// <summary>
    /// Does not prompt. With GoogleId "a" on the account, a signed-in user "a" gives Linked, while
    /// user "b", no user or no client gives LinkedWithUnknownCredentials.
    /// </summary>
    public AuthLinkStatus GetLinkStatus(UserAccountInfo accountInfo) =>
        accountInfo.GoogleInfo switch
        {
            null => AuthLinkStatus.Unlinked,
            var linked when client?.User is { } user && linked.GoogleId == user.Id => AuthLinkStatus.Linked,
            _ => AuthLinkStatus.LinkedWithUnknownCredentials,
        };

    public Task ForgetCredentials()
    {
        client?.SignOut();
        return Task.CompletedTask;
    }

    private static void Complete(BaseTaskProgress step)
    {
        step.AppendDescription("Authenticated!");
        step.ReportComplete();
    }

    private async Task EnsureAuthenticated()
    {
        // Activated on each call, before User is read; a player who is already signed in then
        // skips the sign-in and its analytics events.
        Client.Activate(Configuration);
        if (Client.User is not null)
        {
            return;
        }

        logger.LogInformation("PlayGamesPlatform.Authenticate()");
        simpleAnalyticsFacade.WriteBreadcrumbEvent("GPG_AUTH");
        var status = await Client.SignIn();
        simpleAnalyticsFacade.WriteBreadcrumbEvent($"GPG_AUTH_{status}");
        logger.LogInformation("PlayGamesPlatform.Authenticate() => {0}", status);
        if (status != SignInStatus.Success)
        {
            var message = $"PlayGamesPlatform auth failed: {status}";
            // A cancelled prompt has to surface as OperationCanceledException, as IAuthenticate
            // promises; for SocialAuthenticationException, RequestUtils.TryHandleSpecificException
            // has popup texts.
            throw status == SignInStatus.Canceled
                ? new OperationCanceledException(message)
                : new SocialAuthenticationException(message);
        }
    }

    /// <summary>
    /// Null and the empty string both fail here, before the backend is asked. A code can be
    /// redeemed once, so login and link each fetch their own.
    /// </summary>
    private async Task<string> GetNewServerAuthCode() =>
        await Client.GetAnotherServerAuthCode() is { Length: > 0 } code
            ? code
            : throw new SocialAuthenticationException("Invalid auth code");

    private async Task<LoginResult> AuthenticatePlayFab(OutputTaskProgress<LoginResult> step)
    {
        var result = await playFabAsync.WrapAsync<LoginWithGoogleAccountRequest, LoginResult>(
            PlayFabClientAPI.LoginWithGoogleAccount,
            new()
            {
                TitleId = PlayFabSettings.TitleId,
                ServerAuthCode = await GetNewServerAuthCode(),
                CreateAccount = true,
            }
        );
        Complete(step);
        return result;
    }

    private async Task UpdateEmail(TaskProgress step, PlayGamesUser user)
    {
        await playFabAsync.WrapAsync<AddOrUpdateContactEmailRequest, EmptyResult>(
            PlayFabClientAPI.AddOrUpdateContactEmail,
            new() { EmailAddress = user.Email }
        );
        Complete(step);
    }
}
