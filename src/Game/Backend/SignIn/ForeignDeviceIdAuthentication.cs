/*
 * Lets an account's iOS or custom id be seen and removed, while signing in and linking fail. The
 * base class answers the whole IAuthenticate contract and leaves two things to its subclasses:
 * which account field shows the link, and which request removes it.
 */
using Backend;
using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A kind of device identity that an account may have from elsewhere: it is recognised and unlinked, never used.</summary>
public abstract class ForeignDeviceIdAuthentication : IAuthenticate
{
    /// <summary>
    /// The error is in the returned task, so it appears on await and not at the call.
    /// </summary>
    public Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> taskProgress) =>
        Task.FromException<AuthenticationOutput>(new NotImplementedException($"{GetType().Name} does not sign in."));

    public AuthMethod GetAuthMethod() => AuthMethod.DeviceId;

    /// <summary>
    /// Must stay false: these share the DeviceId method with the guest's sign-in, and
    /// AuthenticatorFactory throws on a second valid one.
    /// </summary>
    public bool IsValidOnCurrentPlatform() => false;

    public Task Link(bool force) => Task.FromException(new NotImplementedException($"{GetType().Name} does not link."));

    public abstract Task Unlink();

    /// <summary>
    /// Never gives Linked, because no local id exists to compare with.
    /// </summary>
    public AuthLinkStatus GetLinkStatus(UserAccountInfo accountInfo) =>
        IsLinkedTo(accountInfo) ? AuthLinkStatus.LinkedWithUnknownCredentials : AuthLinkStatus.Unlinked;

    public Task ForgetCredentials() => Task.CompletedTask;

    protected abstract bool IsLinkedTo(UserAccountInfo accountInfo);
}

public sealed class IOSDeviceIdAuthentication(PlayFabAsync playFabAsync) : ForeignDeviceIdAuthentication
{
    public override Task Unlink() =>
        playFabAsync.WrapAsync<UnlinkIOSDeviceIDRequest, EmptyResult>(PlayFabClientAPI.UnlinkIOSDeviceID, new());

    protected override bool IsLinkedTo(UserAccountInfo accountInfo) => accountInfo.IosDeviceInfo is not null;
}

public sealed class StandaloneDeviceIdAuthentication(PlayFabAsync playFabAsync) : ForeignDeviceIdAuthentication
{
    public override Task Unlink() =>
        playFabAsync.WrapAsync<UnlinkCustomIDRequest, EmptyResult>(PlayFabClientAPI.UnlinkCustomID, new());

    protected override bool IsLinkedTo(UserAccountInfo accountInfo) => accountInfo.CustomIdInfo is not null;
}
