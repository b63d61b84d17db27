/*
 * Chooses among _numberOfTeams ids, counted up from MinimumCustomTeamId, by how many placed heroes
 * each has. Five heroes and two teams go 1, 2, 1, 2, 1, which makes 3 against 2 and logs the
 * warning, as 5 % 2 is 1.
 */
using Engine.Content;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Each hero joins the smallest team, of equals the first.</summary>
public sealed class EqualTeamAssigner : TeamAssigner
{
    /// <summary>
    /// Must be above 0, since the remainder in AssignTeams throws on 0.
    /// </summary>
    [Serialized]
    internal int _numberOfTeams = 2;

    public override void AssignTeams(IReadOnlyList<TeamOwner> heroes)
    {
        base.AssignTeams(heroes);
        if (heroes.Count % _numberOfTeams != 0)
        {
            Logger.LogWarning(
                "Equal team assigner has created unbalanced teams. This may be because of player count indivisible by team count."
            );
        }
    }

    protected override NetworkTeamId NextTeam(IEnumerable<TeamOwner> placed) =>
        Enumerable
            .Range(NetworkTeamId.MinimumCustomTeamId, _numberOfTeams)
            .Select(NetworkTeamId.FromId)
            .MinBy(team => placed.Count(hero => hero.Team == team));
}
