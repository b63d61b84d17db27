namespace Backend;

public enum PlayFabExceptionCode
{
    AddressNotSet,
    TitleNotSet,
    NotLoggedIn,
}

/// <summary>A call could not even be sent.</summary>
public sealed class PlayFabException(PlayFabExceptionCode code, string message) : Exception(message)
{
    public PlayFabExceptionCode Code { get; } = code;
}
