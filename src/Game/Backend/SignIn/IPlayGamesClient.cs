namespace RadazUvodarIderezi.Scripts.PlayFab;

public enum SignInStatus
{
    Success,
    UiSignInRequired,
    DeveloperError,
    NetworkError,
    InternalError,
    Canceled,
    AlreadyInProgress,
    Failed,
    NotAuthenticated,
}

public sealed record PlayGamesUser(string Id, string DisplayName, string? Email);

public sealed record PlayGamesConfiguration(
    string OAuthScope,
    bool RequestEmail,
    bool RequestServerAuthCode,
    bool ForceRefresh
);

/// <summary>The device's Google Play Games client. A platform that has one registers it; the desktop has none.</summary>
public interface IPlayGamesClient
{
    /// <summary>The player who is signed in, or null.</summary>
    PlayGamesUser? User { get; }

    void Activate(PlayGamesConfiguration configuration);

    /// <summary>Signs in, and asks the player if it has to.</summary>
    Task<SignInStatus> SignIn();

    /// <summary>A code that the backend can redeem once; null or empty on failure. May prompt again.</summary>
    Task<string?> GetAnotherServerAuthCode();

    void SignOut();
}
