namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Writes into the character's controller in every tick, before that steps; in the order of the components.</summary>
public interface IProcessEarlyFixedInput
{
    void ProcessEarlyFixedInput();
}

/// <summary>Turns the look of the local player's character in every frame, before it is shown.</summary>
public interface IProcessEarlyRenderInput
{
    void ProcessEarlyRenderInput();
}
