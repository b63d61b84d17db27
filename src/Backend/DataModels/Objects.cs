/*
 * Reads and writes the small named JSON objects kept on an entity's profile. A value travels
 * either as JSON in DataObject or as text in EscapedDataObject, and a read chooses between them
 * with EscapeObject.
 */
namespace Backend.DataModels;

[Operation("Object/GetObjects")]
public sealed class GetObjectsRequest : IRequest<GetObjectsResponse>
{
    public EntityKey? Entity { get; set; }
    public bool? EscapeObject { get; set; }
}

public sealed class GetObjectsResponse
{
    public EntityKey? Entity { get; set; }
    public Dictionary<string, ObjectResult> Objects { get; set; } = [];
    public int ProfileVersion { get; set; }
}

[Operation("Object/SetObjects")]
public sealed class SetObjectsRequest : IRequest<SetObjectsResponse>
{
    public EntityKey? Entity { get; set; }
    /// <summary>
    /// Guards against overwriting another writer's change: send the ProfileVersion of the last
    /// answer, or null for no check.
    /// </summary>
    public int? ExpectedProfileVersion { get; set; }
    public List<SetObject> Objects { get; set; } = [];
}

public sealed class SetObjectsResponse
{
    public int ProfileVersion { get; set; }
}

public sealed class ObjectResult
{
    public string ObjectName { get; set; } = "";
    public object? DataObject { get; set; }
    /// <summary>
    /// The same value as text: an object {"a":1} comes here as a string that still has to be
    /// parsed.
    /// </summary>
    public string? EscapedDataObject { get; set; }
}

public sealed class SetObject
{
    public string ObjectName { get; set; } = "";
    public object? DataObject { get; set; }
    public string? EscapedDataObject { get; set; }
    /// <summary>
    /// True removes the object of this name, so no value is needed beside it.
    /// </summary>
    public bool? DeleteObject { get; set; }
}
