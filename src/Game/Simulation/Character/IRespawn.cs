namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Told on every peer when the character comes back into the match.</summary>
public interface IRespawn
{
    void Respawn();
}
