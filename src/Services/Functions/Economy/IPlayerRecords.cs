using Backend.ClientModels;

namespace Services.Functions;

/// <summary>What is stored of one player: in the services' database, or in memory where thousands of careers are simulated.</summary>
public interface IPlayerRecords
{
    int GetBalance(string currency);
    void SetBalance(string currency, int balance);

    /// <summary>Every instance, or those of one item, oldest first.</summary>
    IReadOnlyList<ItemInstance> GetItems(string? itemId = null);
    ItemInstance? FindItem(string instanceId);
    void PutItem(ItemInstance item);
    void RemoveItem(string instanceId);

    /// <summary>A text that only the functions can read and write.</summary>
    string? GetNote(string key);
    void SetNote(string key, string text);

    /// <summary>An entity object, which the player can write too.</summary>
    string? GetObject(string name);
    void SetObject(string name, string json);
}
