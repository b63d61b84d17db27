/*
 * Makes the stats of everybody in a heist from the rows of Bodies: heisters, guards, police, the
 * sentry gun and civilians. Build joins a row with the heister of the same name, if there is one,
 * and that match decides more than the labels: only heisters have a skill tree, recover health and
 * armour, and bleed out before they die. What is not in the table, such as acceleration or the
 * time to crouch, is the same for all.
 */
using BackendData;
using Content.Baking;
using Content.Characters;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Inventory;

namespace Content.Stats;

/// <summary>The stats of the heisters, and of everybody else at full strength: the difficulty takes from that.</summary>
[Package("Stats")]
internal static class CharacterSheets
{
    // csharpier-ignore
    private static readonly Body[] Bodies =
    [
        //  name             speed  health  armour  unnoticed  footsteps  bags
        new("Tavrin",        3.9f,  230,    60,     1,         0.45f,     2),
        new("Oskel",         3.95f, 220,    40,     1,         0.45f,     2),
        new("Benvar",        4.3f,  175,    0,      1.9f,      0.2f),
        new("Ludrik",        4.25f, 180,    0,      1.7f,      0.22f),
        new("Pemmer",        4.1f,  200,    20,     1.2f,      0.35f,     2),
        new("Sarrow",        4.1f,  200,    20,     1.2f,      0.35f),
        new("Ithel",         4.05f, 190,    30,     1.2f,      0.35f),
        new("Quenby",        4.15f, 185,    20,     1.4f,      0.3f),

        new("Guard",         3.4f,  170,    0),
        new("Bodyguard",     3.4f,  170,    0),
        new("PatrolOfficer", 3.8f,  210,    90),
        new("RiotOfficer",   3.6f,  250,    260),
        new("PlateOfficer",  2.9f,  380,    900),
        new("RoofMarksman",  3.4f,  190,    60),

        new("SentryGun",     0.1f,  450,    0),

        .. People.Civilians.Select(person => new Body(person.Name, 3.4f, 60, 0)),
    ];

    public static IReadOnlyDictionary<string, Entry<CharacterStatsAsset>> All { get; } =
        Shelf.Named(Bodies.Select(body => body.Name), Build);

    /// <summary>
    /// The other speeds and noises follow from the row: at 3.9 forwards, "Tavrin" moves at 3.51
    /// sideways and 2.925 backwards, and footsteps of 0.45 make a landing of 0.63.
    /// </summary>
    private static CharacterStatsAsset Build(string name)
    {
        // Names must be unique among all rows, the civilians' included, or this throws.
        var body = Bodies.Single(body => body.Name == name);
        // Null for everyone who is not a heister. A heister whose row is spelt otherwise than his
        // id would be built as an opponent.
        var heister = Heisters.All.FirstOrDefault(heister => heister.Id == name);
        // The skill tree's id must be the name of a member of the enum, or parsing throws.
        // Unnoticed fills two stats, the time to spot and the concealment, so one number moves
        // both.
        return new()
        {
            _inventoryRarity = heister?.Rarity ?? InventoryRarity.Unavailable,
            _skillTreeID = heister is null
                ? default
                : Enum.Parse<CharacterStatsAsset.SkillTree>(heister.SkillTreeId.Value!),
            _characterStats = new()
            {
                Category = heister?.Category ?? CharacterCategory.Disabled,
                ForwardSpeed = body.Speed,
                StrafeSpeed = 0.9f * body.Speed,
                BackwardSpeed = 0.75f * body.Speed,
                AccelerationRate = 30,
                BrakingRate = 40,
                JumpVerticalImpulse = 4.6f,
                AirborneAccelerationMultiplier = 0.3f,
                CrouchDuration = 0.2f,
                AimDownSightsDuration = 0.18f,
                SprintRecoveryDuration = 0.2f,
                HitPointStats = HitPointsOf(body, recovers: heister is not null),
                TimeToSpotMultiplier = body.Unnoticed,
                Concealment = body.Unnoticed,
                FootstepNoiseLevel = body.Footsteps,
                LandNoiseLevel = 1.4f * body.Footsteps,
                BagSize = body.Bags,
            },
        };
    }

    /// <summary>
    /// For those who do not recover, the rates are 0, so the delays have no effect and lost armour
    /// and health stay lost. A heister's 120 points of bleeding out, drained at 4, last for 30
    /// units of the rate's time.
    /// </summary>
    private static HitPointStats HitPointsOf(Body body, bool recovers) =>
        new()
        {
            MaxArmour = body.Armour,
            ArmourRechargeDelay = 5,
            ArmourRechargeRate = recovers ? 28 : 0,
            MaxHealth = body.Health,
            HealthRechargeDelay = 10,
            HealthRechargeRate = recovers ? 4 : 0,
            // With none, one is dead in the tick of the hit, and falls as it throws him.
            BleedOutMaxHealth = recovers ? 120 : 0,
            BleedOutHealthDechargeRate = 4,
        };

    /// <summary>
    /// The defaults serve the opponents and civilians, whose rows stop after the armour. Heisters
    /// give their own values, but may leave out the bags and then carry 1.
    /// </summary>
    private sealed record Body(
        string Name,
        float Speed,
        int Health,
        int Armour,
        float Unnoticed = 1,
        float Footsteps = 0.4f,
        int Bags = 1
    );
}
