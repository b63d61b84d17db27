namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component of a match mode that hears, on every peer, of a character who has been put into the match.</summary>
public interface IOnRespawned
{
    void OnRespawned(Respawner respawner);
}
