using Services.Storage;

namespace Services.Accounts;

/// <summary>Finds accounts.</summary>
public readonly struct AccountBook(Call call)
{
    /// <summary>By master id or entity id.</summary>
    public Account? Find(string? id) =>
        Query($"SELECT id, master_id, entity_id FROM accounts WHERE master_id = {id} OR entity_id = {id}");

    /// <summary>As <see cref="Find"/>, but refuses the call if there is none.</summary>
    public Account Get(string? id) => Find(id) ?? throw NotFound();

    internal Account GetOrCaller(string? id) => id is null || id == call.Player.EntityId ? call.Player : Get(id);

    /// <summary>Refuses a request that names an entity other than the caller.</summary>
    internal Account RequireCaller(string? entityId) =>
        entityId is null || entityId == call.Player.EntityId
            ? call.Player
            : throw Refusal.Forbidden("This can be done for one's own entity only.");

    /// <summary>In whatever capitals, since no two names differ in them alone.</summary>
    internal Account GetByName(string? name) =>
        Query($"SELECT id, master_id, entity_id FROM accounts WHERE folded_name = {DisplayNames.Fold(name ?? "")}")
        ?? throw NotFound();

    internal Account Create()
    {
        var (masterId, entityId) = (Ids.New(), Ids.New());
        var key = call.Sql.Number(
            $"INSERT INTO accounts (master_id, entity_id, created) VALUES ({masterId}, {entityId}, {call.Now}) RETURNING id"
        );
        return new Account(call, key, masterId, entityId);
    }

    /// <summary>Runs a query for id, master_id and entity_id.</summary>
    internal Account? Query(FormattableString query) => call.Sql.First(query, Read);

    /// <summary>Reads a row that begins with id, master_id and entity_id.</summary>
    internal Account Read(Row row) => new(call, row.Long(0), row.Text(1), row.Text(2));

    private static Refusal NotFound() => new(PlayFabErrorCode.AccountNotFound, "There is no such player.");
}
