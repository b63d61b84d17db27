/*
 * Signs a guest in with the device id as the whole identity, and links or unlinks that id on an
 * existing account. Each request goes through PlayFabAsync, and the id comes from
 * DeviceIdProvider, so nothing is kept here.
 */
using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The guest's sign-in. Every platform uses this kind of identity, the desktop too.</summary>
public sealed class AndroidDeviceIdAuthentication(PlayFabAsync playFabAsync, DeviceIdProvider device) : IAuthenticate
{
    private const string DeviceModel = "Standalone";

    public async Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> taskProgress)
    {
        var result = await playFabAsync.WrapAsync<LoginWithAndroidDeviceIDRequest, LoginResult>(
            PlayFabClientAPI.LoginWithAndroidDeviceID,
            new()
            {
                TitleId = PlayFabSettings.TitleId,
                AndroidDeviceId = device.DeviceId,
                AndroidDevice = DeviceModel,
                CreateAccount = true,
            }
        );
        // Reached only when the login succeeded; a refused one leaves through the exception before
        // progress is reported.
        taskProgress.ReportComplete();
        return new(result, "", device.DeviceId, this);
    }

    public AuthMethod GetAuthMethod() => AuthMethod.DeviceId;

    /// <summary>
    /// AuthenticatorFactory throws unless a valid authenticator for DeviceId exists, and this class
    /// fills that place.
    /// </summary>
    public bool IsValidOnCurrentPlatform() => true;

    public Task Link(bool force) =>
        playFabAsync.WrapAsync<LinkAndroidDeviceIDRequest, EmptyResult>(
            PlayFabClientAPI.LinkAndroidDeviceID,
            new()
            {
                AndroidDeviceId = device.DeviceId,
                AndroidDevice = DeviceModel,
                ForceLink = force,
            }
        );

    public Task Unlink() =>
        playFabAsync.WrapAsync<UnlinkAndroidDeviceIDRequest, EmptyResult>(
            PlayFabClientAPI.UnlinkAndroidDeviceID,
            new()
        );

    /// <summary>
    /// Another installation's id on the account, say "b" where this one has "a", gives
    /// LinkedWithUnknownCredentials rather than Linked.
    /// </summary>
    public AuthLinkStatus GetLinkStatus(UserAccountInfo accountInfo) =>
        accountInfo.AndroidDeviceInfo switch
        {
            null => AuthLinkStatus.Unlinked,
            var linked when linked.AndroidDeviceId == device.DeviceId => AuthLinkStatus.Linked,
            _ => AuthLinkStatus.LinkedWithUnknownCredentials,
        };

    /// <summary>
    /// Leaves the device id in place on purpose: it is the only key to a guest's account.
    /// </summary>
    public Task ForgetCredentials() => Task.CompletedTask;
}
