namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Whom a trigger, an ability or an area effect is for, as seen from its own team.</summary>
public enum TeamType
{
    Friendlies,
    NonFriendlies,
    Civilians,
    Cops,
    NPCs,
    Heisters,
    HostileNonCivilians,
}
