/*
 * Describes the playable heisters and their class abilities as inventory configurations, which
 * ItemCatalogue adds to the catalogue. Of derives a heister's ids, rarity and skill tree from the
 * enum value, trade and district in its row. The abilities come from a list of names and are
 * matched to heisters by place alone.
 */
namespace BackendData;

/// <summary>The eight heisters, two of each trade, and what the trades can do.</summary>
public static class Heisters
{
    /// <summary>
    /// Each trade has one heister from WestEnd and one from a later district. Keep the rows in step
    /// with ClassAbilities: HoldFast stands first there, as Tavrin does here.
    /// </summary>
    public static IReadOnlyList<CharacterInventoryConfig> All { get; } =
    [
        Of(Heister.Tavrin, CharacterCategory.Enforcer, District.WestEnd),
        Of(Heister.Oskel, CharacterCategory.Enforcer, District.Downtown),
        Of(Heister.Benvar, CharacterCategory.Ghost, District.WestEnd),
        Of(Heister.Ludrik, CharacterCategory.Ghost, District.FoggyBottom),
        Of(Heister.Pemmer, CharacterCategory.Mastermind, District.WestEnd),
        Of(Heister.Sarrow, CharacterCategory.Mastermind, District.Shaw),
        Of(Heister.Ithel, CharacterCategory.Technician, District.WestEnd),
        Of(Heister.Quenby, CharacterCategory.Technician, District.Georgetown),
    ];

    /// <summary>One for each heister, in their order.</summary>
    public static IReadOnlyList<AbilityInventoryConfig> ClassAbilities { get; } =
    [
        .. "HoldFast HardRounds SoftSoles DeadAir FieldKitchen RallyFlag DoorWarden ListeningPost"
            .Split(' ')
            .Select(id => new AbilityInventoryConfig
            {
                Id = id,
                Category = AbilityCategory.Class,
                MinimumDistrict = District.None,
            }),
    ];

    /// <summary>
    /// Rarity follows from the district: Tavrin from WestEnd is common, Oskel from Downtown rare.
    /// Both name the tree Enforcer, since the tree belongs to the trade.
    /// </summary>
    private static CharacterInventoryConfig Of(Heister heister, CharacterCategory trade, District district) =>
        new()
        {
            Id = heister.ToString(),
            Category = trade,
            Rarity = district == District.WestEnd ? InventoryRarity.Common : InventoryRarity.Rare,
            MinimumDistrict = district,
            SkinIds = [$"{heister}_Default"],
            SkillTreeId = trade.ToString(),
            DefaultComponents = Components.Of(SkillFlagsComponent.Default()),
        };
}
