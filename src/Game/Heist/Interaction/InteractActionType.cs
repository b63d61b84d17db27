/*
 * Tells kinds of interaction apart by fixed numbers; a field left unset reads as Default, not
 * None, because Default is zero.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Chooses the icon of an interaction.</summary>
public enum InteractActionType
{
    Default = 0,
    None = 1,
    PlaceDrill = 2,
    Lockpick = 3,
    C4 = 4,
    Revive = 5,
    Loot = 6,
    Hack = 7,
    UseKeycard = 8,
    OpenDoor = 9,
    Repair = 10,
    Ziptie = 11,
}
