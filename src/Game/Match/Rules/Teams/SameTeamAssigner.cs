using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Puts all heroes into one crew.</summary>
public sealed class SameTeamAssigner : TeamAssigner
{
    protected override NetworkTeamId NextTeam(IEnumerable<TeamOwner> placed) => NetworkTeamId.Heisters;
}
