using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Everybody is a team of his own. None is given twice, or a newcomer would inherit the score of one who has left.</summary>
public sealed class IndividualTeamAssigner : TeamAssigner
{
    private int _teamsGiven;

    protected override NetworkTeamId NextTeam(IEnumerable<TeamOwner> placed) =>
        new(NetworkTeamId.MinimumCustomTeamId + _teamsGiven++);
}
