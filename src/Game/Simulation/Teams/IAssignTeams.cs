namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The component of a match mode that shares the heroes out among the teams.</summary>
public interface IAssignTeams
{
    void AssignTeams(IReadOnlyList<TeamOwner> heroes);
}
