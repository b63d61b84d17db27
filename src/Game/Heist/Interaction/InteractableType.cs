/*
 * Gives each kind of interactable a fixed number from 0 to 23, with None at 0 so that a value
 * nobody has set doesn't read as a real thing.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>What an interactable is, as game events tell it.</summary>
public enum InteractableType
{
    None = 0,
    Keycard = 1,
    Door = 2,
    VaultDoor = 3,
    ThermalDrill = 4,
    Safe = 5,
    ATM = 6,
    Skimmer = 7,
    KeycardReader = 8,
    Keypad = 9,
    Drill = 10,
    HackableComputer = 11,
    Jewelry = 12,
    LootBag = 13,
    FileBox = 14,
    MoneyPile = 15,
    Server = 16,
    CashGrabSafe = 17,
    C4 = 18,
    File = 19,
    Civilian = 20,
    Heister = 21,
    Police = 22,
    ObjectiveLoot = 23,
}
