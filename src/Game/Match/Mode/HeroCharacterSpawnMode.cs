namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whether a hero is spawned when somebody needs one, or all of them as the match begins.</summary>
public enum HeroCharacterSpawnMode
{
    SpawnOnDemand = 0,
    SpawnOnInitialize = 1,
}
