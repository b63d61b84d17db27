namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A rule that holds the countdown back. Only the authority asks; its text is logged if it never gives way.</summary>
public interface IMatchStartCondition
{
    bool CheckMatchStarted(MatchMode matchMode);
}

/// <summary>A rule that ends the match. Only the authority asks.</summary>
public interface IMatchEndedCondition
{
    bool CheckMatchEnded();
}

/// <summary>A component of the match mode's object that follows the state of the match.</summary>
public interface IMatchStateChangedHandler
{
    void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState);
}

/// <summary>Hears of deaths in the match mode's tick, on every peer.</summary>
public interface IMatchPlayerDiedHandler
{
    void HandleDeath(MatchMode.CharacterDiedEvent death);
}

/// <summary>Hears, on every peer, of a character who has been put into the match, the first time too.</summary>
public interface IMatchPlayerRespawnedHandler
{
    void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn);
}

/// <summary>Hears of kills in the match mode's tick, on every peer.</summary>
public interface IMatchPlayerKillHandler
{
    void HandleKill(MatchMode.CharacterKilledEvent kill);
}

/// <summary>A rule that adds one kind of result, on every peer. Those that pay come after the one that names the winners.</summary>
public interface IPopulateMatchResults
{
    int ExecutionOrder { get; }

    Task PopulateMatchResults(MatchResults results);
}

/// <summary>Anything that has registered with the match mode to be given this peer's results.</summary>
public interface IMatchOutputCalculatedHandler
{
    void OnMatchOutputCalculated(MatchOutput matchOutput);
}

/// <summary>A rule that needs the dead to stay dead for longer.</summary>
public interface IAddRespawnTime
{
    float ExtraRespawnTime { get; }
}
