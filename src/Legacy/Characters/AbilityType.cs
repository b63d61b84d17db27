namespace Legacy.Characters;

/// <summary>The names are stored, and texts go by them.</summary>
public enum AbilityType
{
    Unknown = 0,
    Heal = 1,
    HeavyFrame = 2,
    SentryGun = 3,
    TripMine = 4,
    HealSelf = 5,
    Wrecker = 6,
    AmmoDrop = 7,
    Jammer = 8,
    Sensor = 9,
    Feedback = 10,
    ThreatSense = 11,
    Revitalise = 12,
    ArmorShredding = 13,
    Decoy = 14,
    ArmorBag = 15,

    // Everybody has these three.
    CrouchControl = 16,
    Sprint = 17,
    ExplosiveWeapons = 18,

    /// <summary>Defined, but given to nobody.</summary>
    Shurikens = 19,
}
