namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>What a game event can tell about itself.</summary>
public enum MetaDataType
{
    None = 0,
    EquippedWeapon = 1,
    CurrentHealthPoints = 2,
    CurrentArmourPoints = 3,
    ObjectiveAmount = 4,

    /// <summary>Worth of all secured loot in whole units of cash, as is <see cref="LootCashValue"/>.</summary>
    TotalLootSecuredAmount = 5,
    Location = 6,
    InteractableType = 7,
    LootItemType = 8,
    LootCashValue = 9,

    /// <summary>A number by which a level tells its doors, zones and readers apart.</summary>
    Specialization = 10,

    /// <summary>1 once the masks are on.</summary>
    MaskUp = 11,
    Kills = 12,
    ObjectiveItemType = 13,
}
