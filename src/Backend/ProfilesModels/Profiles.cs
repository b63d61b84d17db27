/*
 * Looks up entity profiles, one or several at a time, and turns master account ids into the
 * title's player entities. Whoever has only master ids first calls
 * GetTitlePlayersFromMasterPlayerAccountIds, then passes the keys it returns to GetProfiles. A
 * profile's Lineage leads the other way, back to the master account.
 */
namespace Backend.ProfilesModels;

[Operation("Profile/GetProfile")]
public sealed class GetEntityProfileRequest : IRequest<GetEntityProfileResponse>
{
    public EntityKey? Entity { get; set; }
    public bool? DataAsObject { get; set; }
}

[Operation("Profile/GetProfiles")]
public sealed class GetEntityProfilesRequest : IRequest<GetEntityProfilesResponse>
{
    public List<EntityKey> Entities { get; set; } = [];
    /// <summary>
    /// True asks for the objects as JSON in DataObject, otherwise they come as text in
    /// EscapedDataObject. EscapeObject in GetObjectsRequest has the opposite sense.
    /// </summary>
    public bool? DataAsObject { get; set; }
}

[Operation("Profile/GetTitlePlayersFromMasterPlayerAccountIds")]
public sealed class GetTitlePlayersFromMasterPlayerAccountIdsRequest
    : IRequest<GetTitlePlayersFromMasterPlayerAccountIdsResponse>
{
    public List<string> MasterPlayerAccountIds { get; set; } = [];
    public string? TitleId { get; set; }
}

public sealed class GetTitlePlayersFromMasterPlayerAccountIdsResponse
{
    /// <summary>
    /// Keyed by master account id. Look ids up with TryGetValue, as one without a player in the
    /// title may be missing.
    /// </summary>
    public Dictionary<string, EntityKey> TitlePlayerAccounts { get; set; } = [];
}

public sealed class GetEntityProfileResponse
{
    public EntityProfileBody? Profile { get; set; }
}

public sealed class GetEntityProfilesResponse
{
    /// <summary>
    /// Match profiles to the request by their Entity, not by their place in the list.
    /// </summary>
    public List<EntityProfileBody> Profiles { get; set; } = [];
}

public sealed class EntityProfileBody
{
    public EntityKey? Entity { get; set; }
    public string? DisplayName { get; set; }
    public EntityLineage? Lineage { get; set; }
    /// <summary>
    /// Keyed by object name, which the entry repeats in ObjectName.
    /// </summary>
    public Dictionary<string, EntityDataObject> Objects { get; set; } = [];
    public int VersionNumber { get; set; }
}

public sealed class EntityLineage
{
    public string? MasterPlayerAccountId { get; set; }
    public string? TitlePlayerAccountId { get; set; }
}

public sealed class EntityDataObject
{
    public string ObjectName { get; set; } = "";
    public object? DataObject { get; set; }
    /// <summary>
    /// Text that must be parsed before use; which of the two fields is filled follows from
    /// DataAsObject in the request.
    /// </summary>
    public string? EscapedDataObject { get; set; }
}
