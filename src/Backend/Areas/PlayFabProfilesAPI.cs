/*
 * Reads entity profiles, singly or several per request, and translates account ids, through the
 * calling thread's BackendConnection; nothing is cached here, so a profile is as old as the answer
 * that brought it.
 */
using Backend.ProfilesModels;

namespace Backend;

/// <summary>What players see of each other.</summary>
public static class PlayFabProfilesAPI
{
    public static void GetProfile(
        GetEntityProfileRequest request,
        Action<GetEntityProfileResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// One request for a whole list spares a GetProfile per player, and its single answer goes to a
    /// single callback.
    /// </summary>
    public static void GetProfiles(
        GetEntityProfilesRequest request,
        Action<GetEntityProfilesResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Turns ids such as the MasterPlayerAccountId from ValidateEntityToken into title players.
    /// </summary>
    public static void GetTitlePlayersFromMasterPlayerAccountIds(
        GetTitlePlayersFromMasterPlayerAccountIdsRequest request,
        Action<GetTitlePlayersFromMasterPlayerAccountIdsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
