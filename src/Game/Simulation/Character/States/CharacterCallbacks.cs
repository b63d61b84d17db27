namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Told when a player takes the character over from a bot.</summary>
public interface ITransitionFromAiToHuman
{
    void TransitionFromAiToHuman();
}

/// <summary>Told when a bot takes the character over from a player who has left.</summary>
public interface ITransitionFromHumanToAi
{
    void TransitionFromHumanToAi();
}

/// <summary>Told when the character has been helped up, after its health is back.</summary>
public interface IOnRevive
{
    void OnRevive();
}
