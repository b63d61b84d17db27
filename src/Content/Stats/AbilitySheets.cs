using BackendData;
using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>How often class abilities and throwables can be used.</summary>
[Package("Stats")]
internal static class AbilitySheets
{
    private static readonly Dictionary<string, float> CoolDowns = new()
    {
        ["HoldFast"] = 60,
        ["HardRounds"] = 45,
        ["SoftSoles"] = 60,
        ["DeadAir"] = 100,
        ["FieldKitchen"] = 90,
        ["RallyFlag"] = 75,
        ["DoorWarden"] = 100,
        ["ListeningPost"] = 55,
    };

    private static readonly Dictionary<string, int> Quantities = new()
    {
        ["ShrapnelTin"] = 2,
        ["FlashTin"] = 3,
        ["AmmoSatchel"] = 2,
        ["CobbleKnife"] = 4,
        ["ListeningPin"] = 2,
        ["MedicSatchel"] = 1,
        ["TripCharge"] = 2,
        ["PlateSatchel"] = 1,
    };

    public static IReadOnlyDictionary<string, Entry<AbilityConfig>> All { get; } =
        Shelf.Of(Heisters.ClassAbilities.Concat(Gear.All.OfType<AbilityInventoryConfig>()), Build);

    private static AbilityConfig Build(AbilityInventoryConfig item)
    {
        var (id, isClass) = (item.Id.Value!, item.Category == AbilityCategory.Class);
        return new()
        {
            Category = item.Category,
            InventoryRarity = item.Rarity,
            MinimumDistrict = item.MinimumDistrict,
            ClassAbilityStats = new() { CoolDownDuration = isClass ? CoolDowns[id] : 0 },
            ThrowableStats = new() { Quantity = isClass ? 0 : Quantities[id] },
            ThrowableLevelStats = isClass ? [] : Change<ThrowableStats>.ByLevel(OneMore),
            ChargeDuration = 0.25f,
            ActiveDuration = 0.45f,
            ResetDuration = 0.3f,
            IsDeployable = DeployableSheets.All.ContainsKey(id),
        };
    }

    private static Change<ThrowableStats>? OneMore(int level) =>
        level is 4 or 9 ? Change<ThrowableStats>.Plus(1, nameof(ThrowableStats.Quantity)) : null;
}
