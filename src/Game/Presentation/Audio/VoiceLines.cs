namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What a character may call out. A bank has each under its own name; the last four begin with "Civilian".</summary>
public enum VoiceLines
{
    Spotted = 0,
    HealthDrop = 1,
    Reloading = 2,
    Downed = 3,
    Reviving = 4,
    Revived = 5,
    LoudModeStart = 6,
    PlaceDrill = 7,
    DrillJammed = 8,
    DoctorBag = 9,
    AmmoBag = 10,
    FragGrenade = 11,
    ConcussionGrenade = 12,
    GetDown = 13,
    CallPolice = 14,
    FearAlert = 15,
    FearGasp = 16,
    FearTied = 17,
}
