using Backend.ClientModels;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A way to sign in. It is stored by name.</summary>
public enum AuthMethod
{
    None,
    DeviceId,
    GooglePlayGames,
    GoogleOpenId,
    AppleSignIn,
}

public enum AuthLinkStatus
{
    Unlinked,
    Linked,

    /// <summary>The account has an identity of this kind, but not one that is known on this device.</summary>
    LinkedWithUnknownCredentials,
}

/// <summary>Provides one <see cref="AuthMethod"/> on the platforms where it is valid.</summary>
public interface IAuthenticate
{
    /// <summary>Signs in: every later call runs as this login.</summary>
    /// <exception cref="OperationCanceledException">The player has called it off.</exception>
    Task<AuthenticationOutput> Authenticate(OutputTaskProgress<AuthenticationOutput> taskProgress);

    AuthMethod GetAuthMethod();

    bool IsValidOnCurrentPlatform();

    /// <summary>Adds this identity to the account that is signed in; by force, also if another account has it.</summary>
    Task Link(bool force);

    Task Unlink();

    AuthLinkStatus GetLinkStatus(UserAccountInfo accountInfo);

    /// <summary>Forgets what is kept on this device to sign in without asking.</summary>
    Task ForgetCredentials();
}
