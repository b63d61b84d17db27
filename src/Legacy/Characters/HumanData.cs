using Engine.Content;
using Engine.Scenes;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Characters;

/// <summary>Who a human is in the match.</summary>
public class HumanData : Component
{
    /// <summary>The first is the character's own level.</summary>
    [Serialized]
    internal int[] m_InventoryItemLevels = new int[7];

    [field: Serialized]
    public PlayerCharacter CurrentCharacter { get; set; }

    /// <summary>For casual matches on the easy level.</summary>
    [field: Serialized]
    public float EasyCasualDamageMultiplier { get; set; } = 1;

    public AbilityType Ability { get; set; }
    public int CurrentCharacterLevel => m_InventoryItemLevels[0];
}
