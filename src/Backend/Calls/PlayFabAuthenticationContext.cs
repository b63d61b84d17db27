/*
 * Holds the ids and both credentials of one player, filled from a login's answer by SignIn or from
 * another context by CopyFrom.
 */
using Backend.ClientModels;

namespace Backend;

/// <summary>Who is signed in. Every successful login overwrites it.</summary>
public sealed class PlayFabAuthenticationContext
{
    public string? PlayFabId { get; set; }
    public string? EntityId { get; set; }
    public string? EntityType { get; set; }
    public string? ClientSessionTicket { get; set; }
    public string? EntityToken { get; set; }

    public void CopyFrom(PlayFabAuthenticationContext other) =>
        (PlayFabId, EntityId, EntityType, ClientSessionTicket, EntityToken) = (
            other.PlayFabId,
            other.EntityId,
            other.EntityType,
            other.ClientSessionTicket,
            other.EntityToken
        );

    /// <summary>
    /// A new context has nothing set, so this clears the two ids and the type along with the
    /// credentials.
    /// </summary>
    public void ForgetAllCredentials() => CopyFrom(new());

    internal void SignIn(LoginResult login)
    {
        PlayFabId = login.PlayFabId;
        // A login without an entity token sets these to null, so nothing of the previous player
        // remains.
        EntityId = login.EntityToken?.Entity?.Id;
        EntityType = login.EntityToken?.Entity?.Type;
        ClientSessionTicket = login.SessionTicket;
        EntityToken = login.EntityToken?.EntityToken;
    }
}
