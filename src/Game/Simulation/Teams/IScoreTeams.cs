using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component of a match mode that keeps scores. Only the authority tells it.</summary>
public interface IScoreTeams
{
    /// <summary>A team has got its first member.</summary>
    void LinkTeamScoreToForwardedEvents(NetworkTeamId team, ForwardingGameEventPublisher events) { }

    /// <summary>A character has joined a team of players, which may be his second, and needs his columns.</summary>
    void SpawnScoreBehaviours(NetworkTeamId team, TeamMember member) { }
}
