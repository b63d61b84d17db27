using Backend.ClientModels;
using Services.Accounts;

namespace Services.Functions;

internal sealed class AccountRecords(Account account) : IPlayerRecords
{
    public int GetBalance(string currency) => account.Balances[currency];

    public void SetBalance(string currency, int balance) =>
        account.Balances.Add(currency, (long)balance - GetBalance(currency));

    public IReadOnlyList<ItemInstance> GetItems(string? itemId = null) =>
        itemId is null ? account.Items.All() : account.Items.AllOf(itemId);

    public ItemInstance? FindItem(string instanceId) => account.Items.Find(instanceId);

    public void PutItem(ItemInstance item) => account.Items.Put(item);

    public void RemoveItem(string instanceId) => account.Items.Remove(instanceId);

    public string? GetNote(string key) => account.Private[key];

    public void SetNote(string key, string text) => account.Private[key] = text;

    public string? GetObject(string name) => account.Objects.Find(name);

    public void SetObject(string name, string json) => account.Objects.Set(name, json);
}
