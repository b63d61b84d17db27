namespace RadazUvodarIderezi.Scripts.UI.HUD;

public enum NotificationType
{
    ObjectiveActivated = 1,
    CivilianKilled = 3,
}
