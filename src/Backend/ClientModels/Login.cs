/*
 * Shapes for signing a player in by Android device, Google or Apple. The three requests differ in
 * the proof they carry, but share TitleId and CreateAccount and are all answered by LoginResult.
 * The result holds a session ticket for the player and, one level down, a separate token for the
 * entity.
 */
namespace Backend.ClientModels;

public sealed class LoginResult
{
    public string? PlayFabId { get; set; }
    public string? SessionTicket { get; set; }
    /// <summary>
    /// The token's text lies one level further in, at EntityToken.EntityToken, beside the entity it
    /// belongs to and its expiry.
    /// </summary>
    public EntityTokenResponse? EntityToken { get; set; }
    public bool NewlyCreated { get; set; }

    /// <summary>The sign-in before this one.</summary>
    public DateTime? LastLoginTime { get; set; }
}

public sealed class EntityTokenResponse
{
    public EntityKey? Entity { get; set; }
    public string? EntityToken { get; set; }
    public DateTime? TokenExpiration { get; set; }
}

[Operation("Client/LoginWithAndroidDeviceID")]
public sealed class LoginWithAndroidDeviceIDRequest : IRequest<LoginResult>, ILoginRequest
{
    public string? TitleId { get; set; }

    /// <summary>A guest's only key: random and of 16 characters or more.</summary>
    public string? AndroidDeviceId { get; set; }
    public string? AndroidDevice { get; set; }
    /// <summary>
    /// Three states: null leaves the choice unsaid, which is not the same as false.
    /// </summary>
    public bool? CreateAccount { get; set; }
}

[Operation("Client/LoginWithGoogleAccount")]
public sealed class LoginWithGoogleAccountRequest : IRequest<LoginResult>, ILoginRequest
{
    public string? TitleId { get; set; }
    public string? ServerAuthCode { get; set; }
    public bool? CreateAccount { get; set; }
}

[Operation("Client/LoginWithApple")]
public sealed class LoginWithAppleRequest : IRequest<LoginResult>, ILoginRequest
{
    public string? TitleId { get; set; }
    public string? IdentityToken { get; set; }
    public bool? CreateAccount { get; set; }
}
