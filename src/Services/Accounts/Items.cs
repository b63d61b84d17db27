using System.Text.Json;
using Backend.ClientModels;
using Services.Storage;

namespace Services.Accounts;

/// <summary>An account's item instances. Those past their expiration count as gone. A record that was read is a copy.</summary>
public sealed class Items
{
    private readonly Call _call;
    private readonly long _account;

    internal Items(Call call, long account) => (_call, _account) = (call, account);

    /// <summary>In the order in which they were acquired.</summary>
    public List<ItemInstance> All() =>
        _call.Sql.List($"SELECT record FROM items WHERE account = {_account} ORDER BY rowid", Read).FindAll(IsCurrent);

    /// <summary>The instances of one catalogue item.</summary>
    public List<ItemInstance> AllOf(string itemId) =>
        _call
            .Sql.List(
                $"SELECT record FROM items WHERE account = {_account} AND record ->> 'ItemId' = {itemId} ORDER BY rowid",
                Read
            )
            .FindAll(IsCurrent);

    public ItemInstance? Find(string? instanceId) =>
        _call.Sql.First($"SELECT record FROM items WHERE account = {_account} AND id = {instanceId}", Read) is { } item
        && IsCurrent(item)
            ? item
            : null;

    /// <summary>Stores a new or changed instance; one without an instance id is given one.</summary>
    public void Put(ItemInstance item)
    {
        if (item.ItemInstanceId is "")
        {
            item.ItemInstanceId = Ids.New();
        }

        var record = JsonSerializer.Serialize(item, StoredJson.Default.ItemInstance);
        _call.Sql.Run(
            $"INSERT INTO items VALUES ({_account}, {item.ItemInstanceId}, {record}) ON CONFLICT DO UPDATE SET record = excluded.record"
        );
    }

    public bool Remove(string instanceId) =>
        _call.Sql.Run($"DELETE FROM items WHERE account = {_account} AND id = {instanceId}") > 0;

    private static ItemInstance Read(Row row)
    {
        var item = JsonSerializer.Deserialize(row.Bytes(0), StoredJson.Default.ItemInstance)!;
        item.UsesIncrementedBy = null;
        return item;
    }

    private bool IsCurrent(ItemInstance item) => item.Expiration is not { } end || end > _call.Now;
}
