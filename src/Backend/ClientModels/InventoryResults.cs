/*
 * Holds answers about items and currency; the collections start empty, and WireJson leaves them so
 * if the JSON omits them or gives null.
 */
namespace Backend.ClientModels;

public sealed class GetUserInventoryResult
{
    public List<ItemInstance> Inventory { get; set; } = [];
    public Dictionary<string, int> VirtualCurrency { get; set; } = [];
}

public sealed class ModifyUserVirtualCurrencyResult
{
    public string VirtualCurrency { get; set; } = "";
    public int Balance { get; set; }
}

public sealed class PurchaseItemResult
{
    public List<ItemInstance> Items { get; set; } = [];
}
