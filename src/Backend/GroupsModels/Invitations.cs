/*
 * Carries an invitation to a group from its sending to its end. InviteToGroup opens it and says
 * when it expires; AcceptGroupInvitation or RemoveGroupInvitation closes it, naming the same group
 * and entity. Open invitations can be listed from both sides, by group or by invited entity, and
 * both lists are made of GroupInvitation.
 */
namespace Backend.GroupsModels;

[Operation("Group/InviteToGroup")]
public sealed class InviteToGroupRequest : IRequest<InviteToGroupResponse>
{
    public EntityKey? Group { get; set; }
    public EntityKey? Entity { get; set; }
}

public sealed class InviteToGroupResponse
{
    public EntityKey? Group { get; set; }
    public DateTime Expires { get; set; }
}

[Operation("Group/AcceptGroupInvitation")]
public sealed class AcceptGroupInvitationRequest : IRequest<EmptyResult>
{
    public EntityKey? Group { get; set; }
    /// <summary>
    /// The invited entity, who joins the group by this call.
    /// </summary>
    public EntityKey? Entity { get; set; }
}

[Operation("Group/RemoveGroupInvitation")]
public sealed class RemoveGroupInvitationRequest : IRequest<EmptyResult>
{
    public EntityKey? Group { get; set; }
    public EntityKey? Entity { get; set; }
}

[Operation("Group/ListGroupInvitations")]
public sealed class ListGroupInvitationsRequest : IRequest<ListGroupInvitationsResponse>
{
    public EntityKey? Group { get; set; }
}

public sealed class ListGroupInvitationsResponse
{
    public List<GroupInvitation> Invitations { get; set; } = [];
}

[Operation("Group/ListMembershipOpportunities")]
public sealed class ListMembershipOpportunitiesRequest : IRequest<ListMembershipOpportunitiesResponse>
{
    /// <summary>
    /// The entity whose invitations are wanted; ListGroupInvitations asks by group instead.
    /// </summary>
    public EntityKey? Entity { get; set; }
}

public sealed class ListMembershipOpportunitiesResponse
{
    public List<GroupInvitation> Invitations { get; set; } = [];
}

public sealed class GroupInvitation
{
    public EntityKey? Group { get; set; }

    /// <summary>Only our own services say it; elsewhere a call for the group does.</summary>
    public string? GroupName { get; set; }
    public EntityWithLineage? InvitedEntity { get; set; }
    public EntityWithLineage? InvitedByEntity { get; set; }
    /// <summary>
    /// An entry may run out between listing and accepting, so a listed invitation is no promise
    /// that accepting it will work.
    /// </summary>
    public DateTime Expires { get; set; }
}
