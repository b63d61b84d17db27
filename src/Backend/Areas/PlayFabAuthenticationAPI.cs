/*
 * Passes two requests about proof of identity to BackendConnection.Current: one player gets a
 * token made out to an Audience, and another hands it in to learn who the first one is. The answer
 * comes later, on the calling main thread.
 */
using Backend.AuthenticationModels;

namespace Backend;

/// <summary>Proving who one is to another player.</summary>
public static class PlayFabAuthenticationAPI
{
    public static void ForgetAllCredentials() => PlayFabSettings.StaticPlayer.ForgetAllCredentials();

    public static void GetProofToken(
        GetProofTokenRequest request,
        Action<GetProofTokenResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// EntityToken takes the ProofToken that GetProofToken brought; a sign-in's own token is
    /// refused.
    /// </summary>
    public static void ValidateEntityToken(
        ValidateEntityTokenRequest request,
        Action<ValidateEntityTokenResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
