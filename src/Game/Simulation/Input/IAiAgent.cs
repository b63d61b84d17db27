namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>A part of a character that works only while no player controls it.</summary>
public interface IAiComponent
{
    void EnableAI();

    void DisableAI();
}

/// <summary>Plays a character through the same input as a player would.</summary>
public interface IAiAgent : IAiComponent
{
    /// <summary>
    /// Called also while a player is in control, so that the agent knows the situation when it takes over.
    /// </summary>
    void Tick(float deltaTime);

    NetworkCharacterInput GetInput();

    /// <summary>He has looked into a flash: for so many seconds he does nothing.</summary>
    void Daze(float seconds) { }

    /// <summary>Whether its own behaviour tree is meant for the match, rather than the match's.</summary>
    bool KeepsBehaviourTree => false;
}
