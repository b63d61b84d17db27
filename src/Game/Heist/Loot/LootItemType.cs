/*
 * Names kinds of loot by fixed numbers, which also travel as plain ints in event metadata.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

public enum LootItemType
{
    None = 0,
    Cash = 1,
    Jewelery = 2,
    Gold = 3,
    Painting = 4,
    Server = 5,
    FileBox = 6,
    CashGrabPayload = 7,
    TestPayload = 8,
    Tiara = 9,
    Sculpture = 10,
}
