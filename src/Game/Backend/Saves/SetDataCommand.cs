/*
 * Serves both kinds of storage: a true DeleteObject marks a deletion, which needs no text, while
 * null or false marks a write of the text.
 */
using Backend.DataModels;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>One write or deletion of an entity object or file.</summary>
public readonly record struct SetDataCommand(string ObjectName, string? EscapedDataObject, bool? DeleteObject = null)
{
    public static SetDataCommand Delete(string name) => new(name, null, DeleteObject: true);

    public SetObject ToSetObject() =>
        new()
        {
            ObjectName = ObjectName,
            EscapedDataObject = EscapedDataObject,
            DeleteObject = DeleteObject,
        };
}
