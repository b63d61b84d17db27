/*
 * Makes the stats of each armour from one row of the table Vests, joined with the inventory item
 * of the same name for rarity, district and category. Build turns the row into changes to the
 * wearer's hit points and movement, and derives from it what each level adds. The table decides
 * which armours exist here; an armour in the inventory without a row gets no entry.
 */
using BackendData;
using Content.Baking;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;
using static Content.Stats.CharacterChanges;
using static Content.Stats.HitPointChanges;

namespace Content.Stats;

/// <summary>How much each armour takes, how soon it is back, and what it costs in speed and notice.</summary>
[Package("Stats")]
internal static class BodyArmourSheets
{
    /// <summary>For those whose own numbers are all they have: every loadout must name an armour.</summary>
    public const string None = "NoArmour";

    // csharpier-ignore
    private static readonly Vest[] Vests =
    [
        //  name            points  delay   rate   speed   unnoticed
        new("Suit",         130,    0,      0,     0,      0),
        new("HarbourVest",  240,    0,      0,     -0.05f, -0.15f),
        new("CourierVest",  100,    -0.4f,  0.35f, 0.05f,  0.1f),
        new("LatticeVest",  200,    -0.25f, 0.6f,  -0.05f, -0.15f),
        new("FoundryPlate", 390,    0.15f,  -0.1f, -0.12f, -0.35f),
        new("VaultShell",   520,    0.6f,   -0.3f, -0.17f, -0.45f),
        new(None,           0,      0,      0,     0,      0),
    ];

    public static IReadOnlyDictionary<string, Entry<BodyArmourStatsAsset>> All { get; } =
        Shelf.Named(Vests.Select(vest => vest.Name), Build);

    /// <summary>
    /// Levels that divide by three quicken the recharge by 0.05; the others add a fortieth of the
    /// points, rounded. "HarbourVest" gains 240 / 40 = 6 and "FoundryPlate" 9.75, so 10, but
    /// "CourierVest" gains 2, since a half rounds to the even number. Levels 5 and 9 give back 0.01
    /// of forward speed, and only to armour that slows its wearer.
    /// </summary>
    private static BodyArmourStatsAsset Build(string name)
    {
        // Throws if two rows share a name.
        var vest = Vests.Single(vest => vest.Name == name);
        // Null for a row that is not in the inventory; it is then marked unavailable and disabled,
        // but keeps its numbers.
        var item = Gear.All.OfType<BodyArmourInventoryConfig>().FirstOrDefault(item => item.Id == name);
        return new()
        {
            _inventoryRarity = item?.Rarity ?? InventoryRarity.Unavailable,
            _minimumDistrict = item?.MinimumDistrict ?? District.None,
            _bodyArmourStatsConfig = new()
            {
                Category = item?.Category ?? BodyArmourCategory.Disabled,
                HitPointStatsModifiers = (
                    ArmourPoints(vest.Points) + ArmourDelay(vest.Delay) + ArmourRate(vest.Rate)
                ).Modifiers,
                CharacterStatsModifiers = (Speed(vest.Speed) + Unnoticed(vest.Unnoticed)).Modifiers,
            },
            _bodyArmourStatsPerLevel = new()
            {
                _hitPointsLevelStats = Change<HitPointStats>.ByLevel(level =>
                    level % 3 == 0 ? ArmourRate(0.05f) : ArmourPoints(MathF.Round(vest.Points / 40f))
                ),
                _characterLevelStats = Change<CharacterStats>.ByLevel(level =>
                    level is 5 or 9 && vest.Speed < 0 ? Forward(0.01f) : null
                ),
            },
        };
    }

    /// <summary>All but the points are fractions of the wearer's own numbers.</summary>
    private sealed record Vest(string Name, int Points, float Delay, float Rate, float Speed, float Unnoticed);
}
