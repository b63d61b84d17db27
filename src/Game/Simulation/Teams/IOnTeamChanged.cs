namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component beside a <see cref="TeamOwner"/> that follows its team, on every peer. Despawning is leaving.</summary>
public interface IOnTeamChanged
{
    void OnLeftTeam(NetworkTeamId team);

    void OnJoinedTeam(NetworkTeamId team);
}
