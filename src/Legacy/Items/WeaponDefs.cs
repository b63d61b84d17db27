namespace Legacy.Items;

/// <summary>What each weapon is, and which one a character likes best.</summary>
public static partial class WeaponDefs
{
    /// <summary>All that a hand can hold or play, in the order of the older tables.</summary>
    public enum WeaponID
    {
        Error = 0,
        BareHands = 1,
        Paralyzer = 2,

        // Small firearms.
        Sparrow = 3,
        Wren = 4,
        Finch = 5,
        Magpie = 6,
        Jackdaw = 7,
        Rook = 8,
        Starling = 9,
        Swift = 10,
        Thrush = 11,
        Kestrel = 12,
        Merlin = 13,
        Hobby = 14,
        Shrike = 15,
        Nightjar = 16,
        Hornet = 17,
        Marten = 18,

        // Rifles.
        Larch = 19,
        Rowan = 20,
        Alder = 21,
        Hazel = 22,
        Juniper = 23,
        Cedar = 24,
        Aspen = 25,
        Linden = 26,
        Hawthorn = 27,
        Sycamore = 28,
        Hickory = 29,
        Walnut = 30,
        Cypress = 31,
        Laurel = 32,
        Myrtle = 33,
        Willow = 34,
        Poplar = 35,
        Tamarind = 36,
        Acacia = 37,
        Ironwood = 38,
        Blackthorn = 39,
        Elder = 40,

        // Submachine guns.
        Wasp = 41,
        Locust = 42,
        Cricket = 43,

        // Shotguns.
        Boar = 44,
        Bison = 45,
        Hound = 46,
        Wolverine = 47,
        Ram = 48,

        // For long distances.
        Heron = 49,
        Osprey = 50,
        Crossbow = 51,

        // Thrown.
        FragGrenade = 52,
        FlashGrenade = 53,
        ThrowingKnife = 54,

        Mask = 100,

        // Abilities and devices.
        HeavyFrame = 101,
        SentryGun = 102,
        TripMine = 103,
        Heal = 104,
        Wrecker = 105,
        HealSelf = 106,
        AmmoDrop = 107,
        Jammer = 108,
        Sensor = 109,
        Feedback = 110,
        ThreatSense = 111,
        Revitalise = 112,
        Decoy = 113,
        ArmorBag = 114,

        // What is played at the end of a match.
        HeistersWinPose = 120,
        HeistersLosePose = 121,
        EnforcersWinPose = 122,
        EnforcersLosePose = 123,
        NeutralWinPose = 124,
        NeutralLosePose = 125,
    }

    public enum WeaponSlot
    {
        None = 0,
        Small = 1,
        Big = 2,
        Melee = 3,
        Special = 4,
        Explosive = 5,
        Mask = 6,
        HandAnimation = 7,
    }

    public enum WeaponTypeCategory
    {
        None = 0,
        Pistol = 1,
        Rifle = 2,
        Melee = 3,
        Revolver = 4,
        Shotgun = 5,
        SniperRifle = 6,
        CrossBow = 10,
        Bow = 11,
        Special = 99,

        /// <summary>The same number as <see cref="None"/>, so no number leads back to this name.</summary>
        Mask = 0,
        HandAnimation = 101,
        Ability = 102,
    }

    public enum WeaponClass
    {
        Pistol = 1,
        Rifle = 2,
        SMG = 3,
        Shotgun = 5,
        SniperRifle = 6,
        Explosive = 7,
        DoublePistols = 8,
        SmallShotgun = 9,
        Unknown = 10,
        Ability = 11,
    }
}
