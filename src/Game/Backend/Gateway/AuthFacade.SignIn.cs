using Engine;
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
        var authenticator = _authenticatorFactory.GetAuthenticator(await _authMethodSelector.GetAuthMethod());
        try
        {
            return await SignInWith(authenticator, progress);
        }
        catch (OperationCanceledException cancellation)
        {
            _authMethodSelector.ClearPrefs();
            throw new ForceRestartException(cancellation.ToString());
        }
        catch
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

        _simpleAnalyticsFacade.WriteBreadcrumbEvent("WRITE_LAST_LOGIN_TIME");
        RecordLastLoginTime(login);

        _simpleAnalyticsFacade.WriteBreadcrumbEvent("GET_ACCOUNT_INFO");
        _lastUserAccountInfo.Value = (await GetAccountInfo(login)).AccountInfo;
        _authenticated.TrySetResult(login);
        return login;
    }

    private Task ConfirmAccount(string identityKey, string entityId)
    {
        var preferences = Application.Current.Preferences;
        preferences.SetText(identityKey, entityId);
        preferences.Save();
        return Task.CompletedTask;
    }

    partial void RecordLastLoginTime(AuthenticationOutput login);
}
