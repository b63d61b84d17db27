/*
 * Makes a character's base stats, rarity and skill tree from content readable to other code,
 * without changing them.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class CharacterStatsAsset : NamedAsset
{
    [Serialized]
    internal CharacterStats _characterStats;

    [Serialized]
    internal InventoryRarity _inventoryRarity;

    [Serialized]
    internal SkillTree _skillTreeID;

    public enum SkillTree
    {
        None = 0,
        Enforcer = 1,
        Ghost = 2,
        Mastermind = 3,
        Technician = 4,
    }

    public CharacterStats CharacterStats => _characterStats;
    public InventoryRarity Rarity => _inventoryRarity;
    /// <summary>
    /// The id is made from the member's name, not its number, so renaming a SkillTree member
    /// changes the id. None gives "None", not an empty id.
    /// </summary>
    public ShortId SkillTreeID => _skillTreeID.ToString();
}
