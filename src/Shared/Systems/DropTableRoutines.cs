using static RadazUvodarIderezi.Shared.Inventory.SafeInventoryConfig;

namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>The rule by which a safe's commands become items.</summary>
public sealed class DropTableRoutines(DropTableCatalogue dropTableCatalogue, ThreadSafeRandom random)
{
    /// <summary>Draws each command once and adds the counts. Every draw gives at least one, so there may be more than required.</summary>
    public void EvaluateDropTableCommands(
        IReadOnlyList<DropTableCommand> dropTableCommands,
        int requiredDrops,
        IDictionary<string, int> outDropCounts
    )
    {
        var open = requiredDrops - dropTableCommands.Sum(command => command.GuaranteedDrops);
        if (open < 0)
        {
            throw new InvalidOperationException("Number of guaranteed drops must be <= to total number of drops");
        }

        var draws = dropTableCommands.Select(Draw).ToLookup(draw => draw.IsFiller);
        var left = requiredDrops;
        foreach (var (drop, guaranteed, _) in draws[false])
        {
            var count = guaranteed >= 1 ? guaranteed : Math.Max(1, (int)MathF.Round(open * drop.DropRate));
            outDropCounts.AddToCount(drop.Id, count);
            left -= count;
        }

        if (left >= 1 && draws.Contains(true))
        {
            Fill([.. draws[true].Select(draw => draw.Drop)], left, outDropCounts);
        }
    }

    private static void Fill(DropTable.Drop[] fillers, int room, IDictionary<string, int> counts)
    {
        var total = fillers.Aggregate(0f, (sum, filler) => sum + filler.DropRate);
        var left = room;
        foreach (var filler in fillers)
        {
            var count = Math.Max(1, (int)MathF.Floor(filler.DropRate / total * room));
            counts.AddToCount(filler.Id, count);
            left -= count;
        }

        if (left > 0)
        {
            counts.AddToCount(fillers[0].Id, left);
        }
    }

    private (DropTable.Drop Drop, int Guaranteed, bool IsFiller) Draw(DropTableCommand command)
    {
        if (dropTableCatalogue.TryGetDropTable(command.Id, out var table))
        {
            var drop = table.Evaluate(random.NextDouble());
            return (drop, command.GuaranteedDrops, dropTableCatalogue.IsFiller(drop.Id));
        }

        return command.GuaranteedDrops >= 1
            ? (new(command.Id, 0), command.GuaranteedDrops, false)
            : throw new InvalidOperationException("Non DropTable ids can only be used as guaranteed drops");
    }
}
