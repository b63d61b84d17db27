/*
 * Stands in for a client and its server in one process: each Call runs a function on a freshly
 * opened economy at the current Now and merges the returned update into Has.
 */
namespace Careers;

/// <summary>A new account whose calls go straight to the functions, at a time of its own.</summary>
public sealed class MemoryPlayer
{
    private readonly EconomyRules _rules;
    private readonly IPlayerRecords _records;
    private readonly ThreadSafeRandom _random;

    public MemoryPlayer(EconomyRules rules, int seed = 0, IPlayerRecords? records = null)
    {
        (_rules, _random, Has) = (rules, new(seed), new(rules));
        _records = records ?? new MemoryRecords();
        // Items already in the records are merged first, so that Has starts from them before the
        // inventory check adds its own update.
        Has.Merge(InventoryUpdate.Create() with { ItemInstances = [.. _records.GetItems()] });
        Call(player => player.CheckInventoryRequirements());
    }

    public DateTime Now { get; set; } = Season.Opens;
    public Belongings Has { get; }

    public PlayerEconomy Open() => new(_records, _rules, _random, Now);

    public T Call<T>(Func<PlayerEconomy, T> function)
        where T : IInventoryResult
    {
        var result = function(Open());
        Has.Merge(result.InventoryUpdate);
        return result;
    }
}
