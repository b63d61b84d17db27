namespace RadazUvodarIderezi.Scripts.PlayFab;

public enum AppleCredentialState
{
    Revoked,
    Authorized,
    NotFound,
    Transferred,
}

public record AppleCredential(string User);

public sealed record AppleIdCredential(string User, byte[] IdentityToken, string? Email) : AppleCredential(User);

/// <summary>How the operations of an <see cref="IAppleAuthManager"/> fail.</summary>
public sealed class AppleErrorException(int code, string description) : Exception(description)
{
    public const int Canceled = 1001;

    public int Code { get; } = code;
}

/// <summary>The device's Apple sign-in. A platform that has one registers it; the desktop has none.</summary>
public interface IAppleAuthManager
{
    event Action? CredentialsRevoked;

    /// <summary>Shows the sign-in sheet, asking for the e-mail address only.</summary>
    Task<AppleCredential> LoginWithAppleId();

    Task<AppleCredentialState> GetCredentialState(string userId);
}
