/*
 * Sends requests about groups and their members through the calling thread's BackendConnection.
 * Joining involves two players, each on his own connection: one calls InviteToGroup, the other
 * finds the invitation with ListMembershipOpportunities and takes it up with
 * AcceptGroupInvitation, while RemoveGroupInvitation withdraws it. Nothing is stored here, so
 * lists fetched before a change stay as they were until they are asked for again.
 */
using Backend.GroupsModels;

namespace Backend;

/// <summary>Groups of players, joined by invitation.</summary>
public static class PlayFabGroupsAPI
{
    /// <summary>
    /// A ConnectionError does not prove that no group was made, so look with GetGroup before
    /// creating it again.
    /// </summary>
    public static void CreateGroup(
        CreateGroupRequest request,
        Action<CreateGroupResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void GetGroup(
        GetGroupRequest request,
        Action<GetGroupResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void ListGroupMembers(
        ListGroupMembersRequest request,
        Action<ListGroupMembersResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// The EmptyResult does not name who remains; call ListGroupMembers from resultCallback to show
    /// the new state.
    /// </summary>
    public static void RemoveMembers(
        RemoveMembersRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Success means that the invitation stands, not that the player has joined: that takes his own
    /// AcceptGroupInvitation.
    /// </summary>
    public static void InviteToGroup(
        InviteToGroupRequest request,
        Action<InviteToGroupResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Any credential the operation needs comes from this thread's Player, so the invited player
    /// must be the one signed in here, not the inviter.
    /// </summary>
    public static void AcceptGroupInvitation(
        AcceptGroupInvitationRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void RemoveGroupInvitation(
        RemoveGroupInvitationRequest request,
        Action<EmptyResult>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    /// <summary>
    /// Shows invitations from the group's side; ListMembershipOpportunities shows them from the
    /// player's.
    /// </summary>
    public static void ListGroupInvitations(
        ListGroupInvitationsRequest request,
        Action<ListGroupInvitationsResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);

    public static void ListMembershipOpportunities(
        ListMembershipOpportunitiesRequest request,
        Action<ListMembershipOpportunitiesResponse>? resultCallback,
        Action<PlayFabError>? errorCallback,
        object? customData = null,
        Dictionary<string, string>? extraHeaders = null
    ) => BackendConnection.Current.Call(request, resultCallback, errorCallback, customData, extraHeaders);
}
