/*
 * Combines an armour's own modifiers with those of the levels reached into one BodyArmourStats.
 * BuildBodyArmourStats gathers the level modifiers before Join looks at the armour's own list, so
 * OnValidate converts the level entries even where that list is missing. It passes int.MaxValue
 * because the level is clamped to the table, which takes in every level.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class BodyArmourStatsAsset : NamedAsset, IValidated
{
    [Serialized]
    internal BodyArmourStatsConfig _bodyArmourStatsConfig;

    [Serialized]
    internal InventoryRarity _inventoryRarity;

    [Serialized]
    internal District _minimumDistrict;

    [Serialized]
    internal BodyArmourStatsPerLevel _bodyArmourStatsPerLevel = new();

    public BodyArmourStatsConfig BodyArmourStatsConfig => _bodyArmourStatsConfig;
    public InventoryRarity Rarity => _inventoryRarity;
    public District MinimumDistrict => _minimumDistrict;
    public BodyArmourStatsPerLevel BodyArmourStatsPerLevel => _bodyArmourStatsPerLevel;

    /// <summary>Where the configuration has no list, the levels add none either.</summary>
    public BodyArmourStats BuildBodyArmourStats(int level) =>
        new(
            Join(
                _bodyArmourStatsConfig.HitPointStatsModifiers,
                _bodyArmourStatsPerLevel.GetHitpointsLevelStatsModifiers(level)
            ),
            Join(
                _bodyArmourStatsConfig.CharacterStatsModifiers,
                _bodyArmourStatsPerLevel.GetCharacterLevelStatsModifiers(level)
            )
        );

    /// <summary>Fails on a name that is no field.</summary>
    public void OnValidate() => BuildBodyArmourStats(int.MaxValue);

    /// <summary>
    /// Null stays null, whatever the levels hold; an empty list still takes the level modifiers.
    /// Two of its own and one from each of levels 0 and 1 make four, its own first.
    /// </summary>
    private static StatModifier<T>[]? Join<T>(StatModifierConfig<T>[]? own, StatModifier<T>[] ofLevels)
        where T : unmanaged => own is null ? null : [.. StatModifierConfig<T>.Convert(own), .. ofLevels];
}
