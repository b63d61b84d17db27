/*
 * Numbers the kinds of generic event; GameEventVariant converts each to its number, by which
 * publishers look up subscribers, and a tracker cannot be built with Invalid.
 */
namespace RadazUvodarIderezi.Scripts.Heist;

public enum GenericGameEventVariant
{
    Invalid = 0,
    FiredFirearm = 1,
    Moved1Metre = 2,
    Objective = 3,
    LootSecured = 4,
    EnteredLocation = 5,
    Interacted = 6,
    PickedUpLoot = 7,
    DrillFinished = 8,
    DoorOpened = 9,
    MaskUp = 10,
    Kills = 11,
    DrillPlaced = 12,
    PickedUpBonusLoot = 13,
    ObjectiveItemConsumed = 14,
    CivilianTiedDown = 15,
    WeaponSwap = 16,
    UseAbility = 17,
    SecurityCamerasDisabled = 18,
}
