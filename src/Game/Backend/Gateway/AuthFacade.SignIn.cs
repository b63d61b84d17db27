using Engine;
using Engine.Async;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class AuthFacade
{
    private Task<AuthenticationOutput> Authenticate()
    {
        // Marked as running before its first step, which may itself lead to a call that asks for the login.
        var outcome = new TaskCompletionSource<AuthenticationOutput>();
        _ongoingAuthentication = outcome.Task;
        _ = Run();
        return outcome.Task;

        async Task Run()
        {
            try
            {
                var login = await _loadingRoot.DisplayTaskProgress<AuthenticationOutput>(
                    "Authenticate",
                    LoadingType.Authentication,
                    Authenticate,
                    LogLevel.Debug
                );
                _logAttributesSource.UpsertPayload(PlayFabIdMetaDataKey, login.PlayFabId);
                _logger.LogInformation("Authenticated successfully with id: {0}", login.Entity.Id);
                _ongoingAuthentication = null;
                outcome.SetResult(login);
            }
            catch (Exception exception)
            {
                _ongoingAuthentication = null;
                outcome.SetException(exception);
            }
        }
    }

    private async Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> progress)
    {
        // A game that is closed meanwhile has not failed to sign in, and keeps its method.
        var ending = _scope.Ending;
        var authenticator = _authenticatorFactory.GetAuthenticator(await _authMethodSelector.GetAuthMethod());
        try
        {
            return await SignInWith(authenticator, progress);
        }
        catch (OperationCanceledException cancellation) when (!ending.IsCancellationRequested)
        {
            _authMethodSelector.ClearPrefs();
            throw new ForceRestartException(cancellation.ToString());
        }
        catch when (!ending.IsCancellationRequested)
        {
            _authMethodSelector.ClearPrefs();
            throw;
        }
    }

    private async Task<AuthenticationOutput> SignInWith(IAuthenticate authenticator, BaseTaskProgress progress)
    {
        var method = authenticator.GetAuthMethod();
        _simpleAnalyticsFacade.WriteBreadcrumbEvent($"AUTHENTICATE_{method}");
        var login = await progress.AddDependency<AuthenticationOutput>("AUTHENTICATING", authenticator.Authenticate);
        _simpleAnalyticsFacade.WriteBreadcrumbEvent($"AUTHENTICATE_SUCCESS_{method}");

        await ConfirmAccount($"{method}_{login.LocalAuthId}", login.Entity.Id!);
        _lastAuthenticationOutput = login;
        _loginCount++;

        _simpleAnalyticsFacade.WriteBreadcrumbEvent("WRITE_LAST_LOGIN_TIME");
        RecordLastLoginTime(login).Forget();

        _simpleAnalyticsFacade.WriteBreadcrumbEvent("GET_ACCOUNT_INFO");
        _lastUserAccountInfo.Value = (await GetAccountInfo(login)).AccountInfo;
        _authenticated.TrySetResult(login);
        return login;
    }

    /// <summary>Lets the player turn back if the identity has led to another account than the last time.</summary>
    private async Task ConfirmAccount(string identityKey, string entityId)
    {
        var preferences = Application.Current.Preferences;
        var expected = preferences.GetText(identityKey);
        if (
            expected != ""
            && expected != entityId
            && !await _asyncPopupUtils.ShowChoiceWithCancelPopup(
                "UNEXPECTED_TITLE_PLAYER_TITLE",
                "UNEXPECTED_TITLE_PLAYER_DESCRIPTION",
                "CONTINUE",
                "LOGOUT"
            )
        )
        {
            await ForgetAllCredentials();
            throw new ForceRestartException("LOGOUT");
        }

        preferences.SetText(identityKey, entityId);
        preferences.Save();
    }

    private async Task RecordLastLoginTime(AuthenticationOutput login)
    {
        // The statistics call through this gateway, so it cannot be given them when it is made.
        if (_scope.TryResolve<PlayFabStatisticsFacade>(out var statistics))
        {
            await statistics.SaveLastLoginTime(login.LastLoginTime);
        }
    }
}
