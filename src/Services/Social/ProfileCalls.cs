using Backend.ProfilesModels;
using Services.Accounts;
using Services.SaveData;

namespace Services.Social;

internal static class ProfileCalls
{
    private const int LargestBatch = 25;

    public static GetEntityProfileResponse Get(Call call, GetEntityProfileRequest request) =>
        call.Accounts.Find(request.Entity?.Id ?? call.Player.EntityId) is { } account
            ? new() { Profile = Describe(account, account.Objects.All(), request.DataAsObject) }
            : throw new Refusal(PlayFabErrorCode.ProfileDoesNotExist, "There is no such player.");

    public static GetEntityProfilesResponse Get(Call call, GetEntityProfilesRequest request) =>
        request.Entities.Count > LargestBatch
            ? throw Refusal.Invalid($"{LargestBatch} profiles are read at once at most.")
            : new()
            {
                Profiles =
                [
                    .. FindAll(call, request.Entities.Select(entity => entity.Id))
                        .Select(account => Describe(account, account.Objects.Smallest(), request.DataAsObject)),
                ],
            };

    public static GetTitlePlayersFromMasterPlayerAccountIdsResponse FindEntities(
        Call call,
        GetTitlePlayersFromMasterPlayerAccountIdsRequest request
    ) =>
        new()
        {
            TitlePlayerAccounts = FindAll(call, request.MasterPlayerAccountIds)
                .ToDictionary(account => account.PlayFabId, KeyOf),
        };

    private static IEnumerable<Account> FindAll(Call call, IEnumerable<string?> ids) =>
        ids.Select(call.Accounts.Find).OfType<Account>().DistinctBy(account => account.Key);

    private static EntityKey KeyOf(Account account) => new() { Id = account.EntityId, Type = Account.EntityType };

    private static EntityProfileBody Describe(
        Account account,
        List<(string Name, string Content)> objects,
        bool? dataAsObject
    ) =>
        new()
        {
            Entity = KeyOf(account),
            DisplayName = account.DisplayName,
            Lineage = new() { MasterPlayerAccountId = account.PlayFabId, TitlePlayerAccountId = account.EntityId },
            VersionNumber = account.Objects.Version.Current,
            Objects = objects.ToDictionary(
                stored => stored.Name,
                stored =>
                    dataAsObject == true
                        ? new EntityDataObject
                        {
                            ObjectName = stored.Name,
                            DataObject = EscapedJson.UnescapeLater(stored.Content),
                        }
                        : new EntityDataObject { ObjectName = stored.Name, EscapedDataObject = stored.Content }
            ),
        };
}
