using Backend.DataModels;
using Services.Accounts;

namespace Services.SaveData;

internal static class ObjectCalls
{
    public static GetObjectsResponse Get(Call call, GetObjectsRequest request)
    {
        var owner = call.Accounts.GetOrCaller(request.Entity?.Id);
        return new()
        {
            Entity = new() { Id = owner.EntityId, Type = Account.EntityType },
            ProfileVersion = owner.Objects.Version.Current,
            Objects = owner
                .Objects.All()
                .ToDictionary(
                    stored => stored.Name,
                    stored =>
                        request.EscapeObject == true
                            ? new ObjectResult { ObjectName = stored.Name, EscapedDataObject = stored.Content }
                            : new ObjectResult
                            {
                                ObjectName = stored.Name,
                                DataObject = EscapedJson.UnescapeLater(stored.Content),
                            }
                ),
        };
    }

    public static SetObjectsResponse Set(Call call, SetObjectsRequest request)
    {
        var objects = call.Accounts.RequireCaller(request.Entity?.Id).Objects;
        var version = objects.Version.Raise(request.ExpectedProfileVersion);
        foreach (var change in request.Objects)
        {
            objects.Store(change.ObjectName, change.DeleteObject == true ? null : TextOf(call, change));
        }

        return new() { ProfileVersion = version };
    }

    private static string TextOf(Call call, SetObject change)
    {
        var text =
            EscapedJson.Join(change.DataObject, change.EscapedDataObject)
            ?? throw Refusal.Invalid("An object needs data, or to be deleted.");
        EntityObjects.RefuseTooLong(text.Length);
        return call.Functions.ReviseObject(call, change.ObjectName, text);
    }
}
