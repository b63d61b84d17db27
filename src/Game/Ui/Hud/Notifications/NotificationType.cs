/*
 * Kinds of banner message, from which NotificationView picks header, colour and stinger.
 */
namespace RadazUvodarIderezi.Scripts.UI.HUD;

public enum NotificationType
{
    LootSecured = 0,
    ObjectiveActivated = 1,
    PoliceAlerted = 2,
    CivilianKilled = 3,
    ObtainedMissionEquipment = 4,
    NotorietyIncreased = 5,
    NotorietyMaxed = 6,
}
