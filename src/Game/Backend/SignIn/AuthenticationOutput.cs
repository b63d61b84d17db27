using System.Globalization;
using Backend.ClientModels;
using Engine;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A completed login. Its text leaves the token out.</summary>
public readonly struct AuthenticationOutput
{
    /// <exception cref="InvalidDataException">The result does not say who has signed in.</exception>
    public AuthenticationOutput(
        LoginResult result,
        string desiredDisplayName,
        string localAuthId,
        IAuthenticate usedAuthenticator
    )
    {
        if (
            result
            is not { PlayFabId: { } id, EntityToken: { Entity: { Id: not null } entity, EntityToken: { } token } }
        )
        {
            throw new InvalidDataException("The backend accepted the sign-in, but named no account or gave no token.");
        }

        Entity = entity.Convert();
        EntityToken = token;
        TokenExpiration = result.EntityToken.TokenExpiration;
        DesiredDisplayName = desiredDisplayName;
        PlayFabId = id;
        LastLoginTime = result.LastLoginTime;
        CurrentLoginTime = Application.Current.Clock.UtcNow;
        LocalAuthId = localAuthId;
        UsedAuthenticator = usedAuthenticator;
        NewlyCreated = result.NewlyCreated;
    }

    public Backend.AuthenticationModels.EntityKey Entity { get; }
    public string EntityToken { get; }
    public DateTime? TokenExpiration { get; }

    /// <summary>The name that the outside account proposes; empty for a guest.</summary>
    public string DesiredDisplayName { get; }
    public string PlayFabId { get; }

    /// <summary>The sign-in before this one, by the backend's clock.</summary>
    public DateTime? LastLoginTime { get; }

    /// <summary>When this login was made, by the device's clock.</summary>
    public DateTime? CurrentLoginTime { get; }

    /// <summary>The identity that signed in. A guest's is a secret.</summary>
    public string LocalAuthId { get; }
    public IAuthenticate UsedAuthenticator { get; }
    public bool NewlyCreated { get; }

    public override string ToString() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"Entity: {Entity?.Id}, EntityToken: ***, TokenExpiration: {TokenExpiration}, DesiredDisplayName: {DesiredDisplayName}"
        );
}
