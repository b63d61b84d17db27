/*
 * Makes the config of each ability that is put down from its row in Rows, with the category from
 * the item catalogue and, for some, a buff. AbilitySheets asks All whether an ability is
 * deployable and takes its effect from here, so adding or removing a row changes that as well.
 */
using Content.Abilities;
using Content.Baking;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;
using static Content.Stats.Change<RadazUvodarIderezi.Scripts.Simulation.Stats.DeployableStats>;

namespace Content.Stats;

/// <summary>How far and how long that works which is put down, by the name of its ability.</summary>
[Package("Stats")]
internal static class DeployableSheets
{
    private static readonly Dictionary<string, (float Range, float Delay, float Seconds)> Rows = new()
    {
        ["AmmoSatchel"] = (4, 1, 30),
        ["MedicSatchel"] = (4, 1, 15),
        ["PlateSatchel"] = (4, 1, 15),
        ["ListeningPin"] = (13, 0.5f, 45),
        ["TripCharge"] = (3, 1.5f, 120),
        ["FieldKitchen"] = (5, 1.5f, 20),
        ["RallyFlag"] = (8, 1, 20),
        ["DoorWarden"] = (25, 2.5f, 40),
        ["ListeningPost"] = (20, 1, 40),
    };

    public static IReadOnlyDictionary<string, Entry<DeployableConfig>> All { get; } = Shelf.Named(Rows.Keys, Build);

    /// <summary>
    /// Each row needs exactly one ability of that name in the catalogue, or the lookup throws.
    /// Class abilities get no gains by level.
    /// </summary>
    private static DeployableConfig Build(string name)
    {
        var row = Rows[name];
        var category = BackendData
            .ItemCatalogue.All.OfType<AbilityInventoryConfig>()
            .Single(item => item.Id == name)
            .Category;
        return new()
        {
            Category = category,
            BuffTemplate = BuffOf(name)?.Value,
            DeployableStats = new()
            {
                Range = row.Range,
                ActivationDelay = row.Delay,
                ThrowableDuration = row.Seconds,
            },
            LevelStats = category == AbilityCategory.Class ? [] : ByLevel(Gain),
        };
    }

    /// <summary>
    /// Null for those that work without a buff, such as "TripCharge" and "DoorWarden".
    /// </summary>
    private static Entry<Buff>? BuffOf(string name) =>
        name switch
        {
            "AmmoSatchel" => Buffs.AmmoTopUp,
            "MedicSatchel" or "FieldKitchen" => Buffs.Mending,
            "PlateSatchel" => Buffs.FreshPlates,
            "RallyFlag" => Buffs.InTime,
            _ => null,
        };

    /// <summary>
    /// Levels 2, 5 and 8 lengthen the duration and 3, 6 and 9 widen the range; 4 and 7 give
    /// nothing. For "MedicSatchel", 0.08 of 15 seconds is 1.2 more.
    /// </summary>
    private static Change<DeployableStats>? Gain(int level) =>
        (level % 3) switch
        {
            2 => Share(0.08f, nameof(DeployableStats.ThrowableDuration)),
            0 => Share(0.05f, nameof(DeployableStats.Range)),
            _ => null,
        };
}
