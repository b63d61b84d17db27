namespace Legacy.Brains;

/// <summary>The kinds of agents; each has a definition of its brain.</summary>
public enum EnemyType
{
    ZombieStandart = 1,
    ZombieBuzzSaw = 3,
    ZombieMinigun = 4,
    ZombieExplosive = 5,
    Cannibal = 7,
    DogFollow = 8,
    DogSmart = 9,
    DeltaSoldier = 11,
    DeltaSoldierStayBack = 12,
    Drone = 21,
    AndroidStandart = 22,
    AndroidNinja = 25,
    BossZombiePilot = 40,
    BossFleshReaver = 41,
    BossGoliath = 50,
    BossSuperSoldier = 51,
    TripMine = 52,
    Sensor = 53,
    ArmorBag = 54,
    Empty = 99,
}
