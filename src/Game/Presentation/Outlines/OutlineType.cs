namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What an outline tells the player. Content stores the numbers.</summary>
public enum OutlineType
{
    None = 0,
    Objective = 1,
    Teammate = 2,
    SpottedEnemy = 3,
    Invulnerable = 4,
    Focus = 5,
    Found = 6,
    Jammed = 7,
    LootBag = 8,
    FoundBonusLoot = 9,
    SpottedCivilian = 10,
    EscapeVehicle = 11,
    FoundLowVisiblityOnObstructed = 12,
}
