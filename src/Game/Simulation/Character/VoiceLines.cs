namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>What a character may call out; <see cref="VoicePlayer.NameOf"/> names it in a bank.</summary>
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

    /// <summary>To him who is being helped up.</summary>
    Helping = 18,
    OutOfAmmunition = 19,
    Loot = 20,

    /// <summary>He has noticed something, or lost sight of somebody.</summary>
    Wonder = 21,
    Challenge = 22,
    Report = 23,
    AllClear = 24,
    Arriving = 25,
    Flanking = 26,
    FallingBack = 27,

    // Those of the abilities that have no line above: an ability's name is read as that of its line.
    PlateSatchel = 28,
    CobbleKnife = 29,
    ListeningPin = 30,
    TripCharge = 31,
    HoldFast = 32,
    HardRounds = 33,
    SoftSoles = 34,
    DeadAir = 35,
    FieldKitchen = 36,
    RallyFlag = 37,
    DoorWarden = 38,
    ListeningPost = 39,
}
