using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>What a body armour does before any level.</summary>
[Serializable]
public struct BodyArmourStatsConfig
{
    public StatModifierConfig<HitPointStats>[]? HitPointStatsModifiers;
    public StatModifierConfig<CharacterStats>[]? CharacterStatsModifiers;
    public BodyArmourCategory Category;
}
