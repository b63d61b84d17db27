namespace RadazUvodarIderezi.Scripts.UI.HUD;

public enum NotificationType
{
    LootSecured = 0,
    ObjectiveActivated = 1,
    CivilianKilled = 3,
}
