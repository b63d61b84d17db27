using System.Reactive.Linq;
using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class AuthFacade
{
    /// <summary>Adds a way of signing in to the account, and makes it the one that the next start uses.</summary>
    /// <exception cref="ForceRestartException">The identity had an account already, and the player goes on with that one.</exception>
    /// <exception cref="AccountLinkFailedException">The player would not replace the identity that the account has.</exception>
    public async Task Link(AuthMethod method, BaseTaskProgress taskProgress)
    {
        var current =
            _lastAuthenticationOutput ?? throw new InvalidOperationException("Nobody is signed in to link to.");
        var chosen = await LinkInternal(current, _authenticatorFactory.GetAuthenticator(method), taskProgress);
        if (method != AuthMethod.DeviceId)
        {
            _authMethodSelector.SetAuthMethodPref(method);
        }

        if (chosen.Entity.Id != current.Entity.Id)
        {
            throw new ForceRestartException("Linked with different user");
        }

        _lastUserAccountInfo.Value = (await GetAccountInfo(current)).AccountInfo;
    }

    /// <summary>The status now, and whenever a login or a link changes it.</summary>
    public IObservable<AuthLinkStatus> GetLinkStatusObservable(AuthMethod method)
    {
        var authenticator = _authenticatorFactory.GetAuthenticator(method);
        return _lastUserAccountInfo
            .Select(info => info is null ? AuthLinkStatus.Unlinked : authenticator.GetLinkStatus(info))
            .DistinctUntilChanged();
    }

    private static PlayFabErrorCode? CodeOf(Exception failure) =>
        failure switch
        {
            PlayFabErrorException refusal => refusal.Error.Error,
            AggregateException attempts => CodeOf(attempts.InnerExceptions[^1]),
            _ => null,
        };

    private IEnumerable<IAuthenticate> GetLinkedAuthenticators(UserAccountInfo? info) =>
        _authenticators.Where(authenticator =>
            info is not null && authenticator.GetLinkStatus(info) != AuthLinkStatus.Unlinked
        );

    /// <summary>Gives the login of the account that has the identity afterwards.</summary>
    private async Task<AuthenticationOutput> LinkInternal(
        AuthenticationOutput current,
        IAuthenticate authenticator,
        BaseTaskProgress progress
    )
    {
        try
        {
            await authenticator.Link(force: false);
            return current;
        }
        catch (Exception failure)
            when (CodeOf(failure) is PlayFabErrorCode.AccountAlreadyLinked or PlayFabErrorCode.DeviceAlreadyLinked)
        {
            if (
                !await _asyncPopupUtils.ShowChoiceWithCancelPopup(
                    "ALREADY_LINKED_TITLE",
                    "ALREADY_LINKED_DESCRIPTION",
                    "FORCE_LINK",
                    "LOGOUT"
                )
            )
            {
                throw new AccountLinkFailedException();
            }

            await authenticator.Link(force: true);
            return current;
        }
        catch (Exception failure)
            when (CodeOf(failure)
                    is PlayFabErrorCode.LinkedAccountAlreadyClaimed
                        or PlayFabErrorCode.LinkedDeviceAlreadyClaimed
                        or PlayFabErrorCode.LinkedIdentifierAlreadyClaimed
            )
        {
            return await ChooseAuthenticator(current, authenticator, progress);
        }
    }

    private async Task<AuthenticationOutput> ChooseAuthenticator(
        AuthenticationOutput current,
        IAuthenticate authenticator,
        BaseTaskProgress progress
    )
    {
        var currentAccount = await GetAccountModel(current, (await GetAccountInfo(current)).AccountInfo);
        var otherContext = new PlayFabAuthenticationContext();
        AuthenticationOutput other = default;
        UserAccountInfo? otherInfo = null;
        await _playFabAsync.ActAs(
            otherContext,
            async () =>
            {
                other = await progress.AddDependency<AuthenticationOutput>(
                    "CHECKING_ACCOUNT",
                    authenticator.Authenticate
                );
                otherInfo = (await GetAccountInfo(other)).AccountInfo;
            }
        );

        if (await ChooseAccount(currentAccount, await GetAccountModel(other, otherInfo)) == currentAccount)
        {
            await authenticator.Link(force: true);
            return current;
        }

        await _playFabAsync.ActAs(otherContext, () => current.UsedAuthenticator.Link(force: true));
        return other;
    }

    private async Task<AccountModel> GetAccountModel(AuthenticationOutput login, UserAccountInfo? info) =>
        new(
            // Resolved late, since the profiles themselves are fetched through this gateway.
            await _scope.Resolve<PlayFabProfileFacade>().GetPlayFabProfileModel(login.Entity.Convert())
                ?? throw new InvalidDataException($"The account {login.PlayFabId} has no profile."),
            [.. GetLinkedAuthenticators(info).Select(authenticator => authenticator.GetAuthMethod()).Distinct()]
        );

    /// <summary>An account without a name has never been played, so there is nothing to ask.</summary>
    private async Task<AccountModel> ChooseAccount(AccountModel current, AccountModel other)
    {
        if (!current.PlayerProfileModel.HasDisplayName())
        {
            return other;
        }

        if (!other.PlayerProfileModel.HasDisplayName())
        {
            return current;
        }

        var choice = await _asyncPopupManager.AddToQueue<AccountChoicePopup, AccountChoicePopup.Input, AccountModel>(
            new(current, other)
        );
        return choice.HasOutput ? choice.Output! : throw new ForceRestartException("No account selected");
    }
}
