/*
 * Hands one player's sign-in, account, shop, statistics, friend and event requests to the
 * BackendConnection of the calling main thread. Call writes the request to JSON before it returns,
 * sends it in the background and posts the answer back to the same thread, where one of the two
 * callbacks runs. A login comes first, because its LoginResult fills Player, and operations marked
 * as needing a credential take theirs from there. A missing address, title or sign-in throws a
 * PlayFabException at once instead of reaching errorCallback; refusals and network failures do
 * reach it.
 */
using Backend.ClientModels;

namespace Backend;

/// <summary>Calls of a signed-in player, and signing in.</summary>
public static class PlayFabClientAPI
{
    /// <summary>
    /// Bypasses Call, so no callback reports it. PlayFabAuthenticationAPI offers the same method on
    /// the same property.
    /// </summary>
    public static void ForgetAllCredentials() => PlayFabSettings.StaticPlayer.ForgetAllCredentials();

    /// <summary>
    /// Before resultCallback runs, Accept stores the LoginResult in Player, so the callback may
    /// already start calls that need a sign-in. Accept is evaluated as the argument of that
    /// callback, so pass one: with null, Player stays as it was.
    /// </summary>
    public static void LoginWithAndroidDeviceID(
        LoginWithAndroidDeviceIDRequest request,
        Action<LoginResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A request that implements ILoginRequest and has no TitleId gets the connection's TitleId
    /// written into the caller's own object, which keeps it if it is sent again.
    /// </summary>
    public static void LoginWithGoogleAccount(
        LoginWithGoogleAccountRequest request,
        Action<LoginResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A connection holds a single Player, so a second login on the same main thread hands its
    /// result to the same one. Another account in the process needs another synchronization
    /// context.
    /// </summary>
    public static void LoginWithApple(
        LoginWithAppleRequest request,
        Action<LoginResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Even an EmptyResult needs a data object in the answer: a status 200 without one ends in
    /// errorCallback as JsonParseError.
    /// </summary>
    public static void LinkAndroidDeviceID(
        LinkAndroidDeviceIDRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The method returns before the account is linked, so whatever depends on the link belongs in
    /// resultCallback.
    /// </summary>
    public static void LinkGoogleAccount(
        LinkGoogleAccountRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A refusal arrives with the backend's own error code and message, and with the status in
    /// HttpCode. If no response came, HttpCode is 0.
    /// </summary>
    public static void LinkApple(
        LinkAppleRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Two calls started together run as separate background tasks and may finish in either order.
    /// To have another sign-in linked before this one goes, unlink from the link call's
    /// resultCallback.
    /// </summary>
    public static void UnlinkAndroidDeviceID(
        UnlinkAndroidDeviceIDRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Only the removal exists here: this class has neither a login nor a link for iOS device ids,
    /// and the same holds for custom ids.
    /// </summary>
    public static void UnlinkIOSDeviceID(
        UnlinkIOSDeviceIDRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// customData is not sent. It comes back as CustomData of the error, and resultCallback does
    /// not get it.
    /// </summary>
    public static void UnlinkCustomID(
        UnlinkCustomIDRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// With both callbacks null the request is sent all the same, and only IsAnswering still shows
    /// whether the line is up.
    /// </summary>
    public static void UnlinkGoogleAccount(
        UnlinkGoogleAccountRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// extraHeaders are added after the credential header, and a null dictionary counts as an empty
    /// one.
    /// </summary>
    public static void UnlinkApple(
        UnlinkAppleRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The request is already written to JSON when this returns, so the same object may be changed
    /// and used for the next account.
    /// </summary>
    public static void GetAccountInfo(
        GetAccountInfoRequest request,
        Action<GetAccountInfoResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// On a ConnectionError the name may have been changed all the same, so read it back before
    /// telling the player that it failed.
    /// </summary>
    public static void UpdateUserTitleDisplayName(
        UpdateUserTitleDisplayNameRequest request,
        Action<UpdateUserTitleDisplayNameResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void AddOrUpdateContactEmail(
        AddOrUpdateContactEmailRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A push library may call back on a thread without a SynchronizationContext. From there this
    /// throws an InvalidOperationException before anything is sent, so switch to the main thread
    /// first.
    /// </summary>
    public static void AndroidDevicePushNotificationRegistration(
        AndroidDevicePushNotificationRegistrationRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The token is meant for the chat service, whose clients connect with the connection's
    /// ChatApplicationId; this call opens no chat itself.
    /// </summary>
    public static void GetChatAuthenticationToken(
        GetChatAuthenticationTokenRequest request,
        Action<GetChatAuthenticationTokenResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Whether a sign-in is needed is read from the OperationAttribute of the request's type, not
    /// decided here.
    /// </summary>
    public static void GetTitleData(
        GetTitleDataRequest request,
        Action<GetTitleDataResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// An answer over 16 MiB (16 &lt;&lt; 20 = 16777216 bytes) fails while it is buffered and
    /// arrives as a ConnectionError, a limit to remember as a catalogue grows.
    /// </summary>
    public static void GetCatalogItems(
        GetCatalogItemsRequest request,
        Action<GetCatalogItemsResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void GetStoreItems(
        GetStoreItemsRequest request,
        Action<GetStoreItemsResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// An unreadable answer with status 503 becomes ServiceUnavailable, any other unreadable one
    /// JsonParseError, so the caller can tell an outage from a broken answer.
    /// </summary>
    public static void GetTitleNews(
        GetTitleNewsRequest request,
        Action<GetTitleNewsResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The result is a snapshot: items gained or spent after it was made show only in a further
    /// call.
    /// </summary>
    public static void GetUserInventory(
        GetUserInventoryRequest request,
        Action<GetUserInventoryResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// After 5 seconds without an answer IsAnswering turns false, but the call goes on until the
    /// 30-second timeout. An answer after 12 seconds still reaches resultCallback and turns it true
    /// again.
    /// </summary>
    public static void GetPlayerStatistics(
        GetPlayerStatisticsRequest request,
        Action<GetPlayerStatisticsResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Call does not retry. After a ConnectionError, GetPlayerStatistics can show whether the
    /// values arrived before they are sent twice.
    /// </summary>
    public static void UpdatePlayerStatistics(
        UpdatePlayerStatisticsRequest request,
        Action<UpdatePlayerStatisticsResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// A list fetched earlier does not follow AddFriend or RemoveFriend; ask again from their
    /// result callbacks.
    /// </summary>
    public static void GetFriendsList(
        GetFriendsListRequest request,
        Action<GetFriendsListResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// PendingCalls drops only after the answer has been posted, so a callback may still find its
    /// own call counted.
    /// </summary>
    public static void AddFriend(
        AddFriendRequest request,
        Action<AddFriendResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void RemoveFriend(
        RemoveFriendRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The result type is GetLeaderboardResult, not one named after the method. Call takes TResult
    /// from IRequest&lt;TResult&gt;, so a callback for an unrelated type does not compile.
    /// </summary>
    public static void GetFriendLeaderboard(
        GetFriendLeaderboardRequest request,
        Action<GetLeaderboardResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Null callbacks suit events whose outcome does not matter, but an exception from composing
    /// the request, such as for a missing address, still reaches the caller.
    /// </summary>
    public static void WritePlayerEvent(
        WriteClientPlayerEventRequest request,
        Action<WriteEventResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
