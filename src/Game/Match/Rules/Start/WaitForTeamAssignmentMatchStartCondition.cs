/*
 * Lets the match start once no TeamMember lacks an assigned team, which is also so when there are
 * none. The list is refilled on each check and feeds ToString.
 */
using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed class WaitForTeamAssignmentMatchStartCondition : SimulationBehaviour, IMatchStartCondition
{
    private readonly List<TeamMember> _unassigned = [];

    public bool CheckMatchStarted(MatchMode matchMode)
    {
        _unassigned.Clear();
        Runner.GetAllBehaviours(_unassigned).RemoveAll(static member => member.TeamOwner.TeamAssigned);
        return _unassigned.Count == 0;
    }

    public override string ToString() => $"CountUnassignedTeamMembers: {_unassigned.Count}";
}
