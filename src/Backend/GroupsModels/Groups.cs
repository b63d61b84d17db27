/*
 * Creates and looks up groups, lists their members and removes some of them. A group is known by
 * its entity key or its name, and GetGroup has room for either. RemoveMembers has nothing to
 * report, so its result is EmptyResult.
 */
namespace Backend.GroupsModels;

[Operation("Group/CreateGroup")]
public sealed class CreateGroupRequest : IRequest<CreateGroupResponse>
{
    public EntityKey? Entity { get; set; }
    public string? GroupName { get; set; }
}

public sealed class CreateGroupResponse
{
    public EntityKey? Group { get; set; }
    public string? GroupName { get; set; }
}

[Operation("Group/GetGroup")]
public sealed class GetGroupRequest : IRequest<GetGroupResponse>
{
    public EntityKey? Group { get; set; }
    public string? GroupName { get; set; }
}

public sealed class GetGroupResponse
{
    public EntityKey? Group { get; set; }
    public string? GroupName { get; set; }
}

[Operation("Group/ListGroupMembers")]
public sealed class ListGroupMembersRequest : IRequest<ListGroupMembersResponse>
{
    public EntityKey? Group { get; set; }
}

public sealed class ListGroupMembersResponse
{
    /// <summary>
    /// One entry per role, not per member. To count the members, add up the inner lists: roles with
    /// 1 and 3 members make 4.
    /// </summary>
    public List<EntityMemberRole> Members { get; set; } = [];
}

[Operation("Group/RemoveMembers")]
public sealed class RemoveMembersRequest : IRequest<EmptyResult>
{
    public EntityKey? Group { get; set; }
    public List<EntityKey> Members { get; set; } = [];
}

public sealed class EntityMemberRole
{
    public string? RoleId { get; set; }
    public List<EntityWithLineage> Members { get; set; } = [];
}

public sealed class EntityWithLineage
{
    /// <summary>
    /// The key sits one level down, so a member's id is read as Key.Id.
    /// </summary>
    public EntityKey? Key { get; set; }
}
