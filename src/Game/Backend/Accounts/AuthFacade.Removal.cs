using Backend;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public sealed partial class AuthFacade
{
    private const int MostUnlinkPasses = 3;

    /// <summary>Deletes the account for good, and ends the login. If that fails, the player keeps the account and the way into it.</summary>
    public async Task<bool> RemovePlayer()
    {
        await UnlinkAllAuth();

        // Whoever found the account gone before the answer is here would sign in anew, and so make another.
        var login = _lastAuthenticationOutput;
        _lastAuthenticationOutput = null;
        if (await DeleteTitlePlayer())
        {
            if (_scope.TryResolve<PlayFabEntityObjectsFacade>(out var saves))
            {
                saves.StopSaving();
            }

            return true;
        }

        _lastAuthenticationOutput = login;
        await RelinkUsedAuthenticator();
        return false;
    }

    /// <summary>-1 without a login, 0 when nothing is linked any more, else how many identities could not be unlinked.</summary>
    public async Task<int> UnlinkAllAuth()
    {
        if (_lastAuthenticationOutput is not { } login)
        {
            return -1;
        }

        for (var pass = 0; ; pass++)
        {
            var linked = GetLinkedAuthenticators((await GetAccountInfo(login)).AccountInfo).ToList();
            if (linked.Count == 0 || pass == MostUnlinkPasses)
            {
                return linked.Count;
            }

            var failures = 0;
            foreach (var authenticator in linked)
            {
                failures += await TryUnlink(authenticator) ? 0 : 1;
            }

            if (failures > 0)
            {
                return failures;
            }
        }
    }

    private async Task<bool> TryUnlink(IAuthenticate authenticator)
    {
        try
        {
            await authenticator.Unlink();
            return true;
        }
        catch (Exception exception)
        {
            _logger.LogError(
                "UnlinkAllAuth unable to unlink player for {0} because of {1}, will still try to delete",
                authenticator.GetAuthMethod(),
                exception.Message
            );
            return false;
        }
    }

    private async Task<bool> DeleteTitlePlayer()
    {
        try
        {
            var result =
                await _playFabAsync.WrapCloudScript<DeleteTitlePlayerRequest, DeleteTitlePlayerResult>(
                    CloudFunctionNames.DeleteTitlePlayer,
                    new()
                ) ?? throw new InvalidDataException("no result");
            if (result.Error is { } error)
            {
                _logger.LogError("RemovePlayer failed with result {0} {1}", error.HttpCode, error.ErrorMessage);
            }

            return result.Error is null;
        }
        catch (PlayFabErrorException refusal) when (refusal.Error.Error == PlayFabErrorCode.EntityTokenInvalid)
        {
            // The account was there a moment ago. It has been deleted, and only the answer to that was lost.
            return true;
        }
        catch (Exception exception)
        {
            _logger.LogError(exception, "RemovePlayer failed with {0}", exception.Message);
            return false;
        }
    }

    private async Task RelinkUsedAuthenticator()
    {
        if (_lastAuthenticationOutput is not { } login)
        {
            return;
        }

        try
        {
            await login.UsedAuthenticator.Link(force: true);
            _lastUserAccountInfo.Value = (await GetAccountInfo(login)).AccountInfo;
        }
        catch (Exception exception)
        {
            _logger.LogError(exception, "The account was not removed, and the next start may not find it again.");
        }
    }
}
