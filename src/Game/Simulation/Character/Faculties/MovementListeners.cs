namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Told on the authority when the character has jumped.</summary>
public interface IOnJump
{
    void OnJump();
}

/// <summary>Makes the character's steps audible to guards.</summary>
public interface IFootstepNoise
{
    void FootstepProduced(FootStepType stepType, float simulationTime);
}
