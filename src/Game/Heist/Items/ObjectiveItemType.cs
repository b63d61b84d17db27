namespace RadazUvodarIderezi.Scripts.Heist;

public enum ObjectiveItemType
{
    None = 0,
    Keycard = 1,
    KeycardVip = 2,
    C4 = 3,
    File = 4,
}
