/*
 * Holds the rules by which groups are found, created, joined and dropped, while the caller owns
 * the list of groups and passes it in. Distances are taken from Group.Center, which changes only
 * in UpdateCenter, so that has to run before groups are compared. A group occupies its objective
 * from CreateOrGetGroup until RemoveGroup.
 */
using static RadazUvodarIderezi.Scripts.Ai.TeamAiManager;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Decides who goes with whom: newcomers with the nearest, and groups that meet become one if they are small.</summary>
public sealed class Grouping(int maximumInGroup, GroupObjectiveManager? objectives)
{
    /// <summary>Metres between the middles of two groups within which they may join.</summary>
    public const float MaxDistanceToGroup = 5;

    /// <summary>-1 if all groups of the team are full.</summary>
    public int GetNearestOpenGroupId(List<Group> groups, AiAgent agent, TeamData team)
    {
        var (nearest, least) = (-1, float.MaxValue);
        foreach (var group in groups)
        {
            if (
                group.TeamData == team
                && group.Groupmates.Count < maximumInGroup
                && Vector3.Distance(group.Center, agent.Transform.Position) is var distance
                && distance < least
            )
            {
                (nearest, least) = (group.GroupId, distance);
            }
        }

        return nearest;
    }

    /// <summary>
    /// An unknown id makes a new group. Its use of the objective is recorded at once, so that the
    /// next group is led to a less used one. Without a manager or any objectives it has none.
    /// </summary>
    public Group CreateOrGetGroup(List<Group> groups, int groupId, TeamData team)
    {
        var group = groups.Find(each => each.GroupId == groupId);
        if (group is null)
        {
            groups.Add(group = new(groupId, team) { Objective = objectives?.GetFreeObjective() });
            group.Objective?.UseObjective(group);
        }

        return group;
    }

    /// <summary>
    /// Gives the objective back, or it would go on counting as used by a group that is gone.
    /// </summary>
    public void RemoveGroup(List<Group> groups, Group group)
    {
        groups.Remove(group);
        group.Objective?.ReleaseObjective(group);
    }

    /// <summary>Each takes in one other at most.</summary>
    public void GroupTeammates(List<Group> groups)
    {
        // Removal happens behind index, so the groups before it keep their places. Of three single
        // members close together, the first takes in the second and the loop ends; the third has
        // to wait for a later pass.
        for (var index = 0; index < groups.Count - 1; index++)
        {
            for (var other = index + 1; other < groups.Count; other++)
            {
                if (CanBeGrouped(groups[index], groups[other], maximumInGroup))
                {
                    var absorbed = groups[other];
                    Group(groups[index], absorbed);
                    RemoveGroup(groups, absorbed);
                    break;
                }
            }
        }
    }

    /// <summary>
    /// With a maximum of 4, groups of 2 and 2 may join, but not 2 and 3. Exactly 5 metres still
    /// counts.
    /// </summary>
    public static bool CanBeGrouped(Group group, Group other, int maximum) =>
        group.TeamData == other.TeamData
        && group.Groupmates.Count + other.Groupmates.Count <= maximum
        && Vector3.DistanceSquared(group.Center, other.Center) <= MaxDistanceToGroup * MaxDistanceToGroup;

    /// <summary>
    /// Add points each newcomer to the new group, its leader and its objective; the first of the
    /// absorbing group goes on leading. The absorbed group keeps its own list, so the caller has to
    /// remove it, and the centre is not renewed here.
    /// </summary>
    public static void Group(Group group, Group absorbed)
    {
        absorbed.Groupmates.ForEach(group.Add);
        foreach (var enemy in absorbed.KnownEnemies)
        {
            if (!group.KnownEnemies.Contains(enemy))
            {
                group.KnownEnemies.Add(enemy);
            }
        }
    }

    /// <summary>
    /// Needs at least one member, because it divides by their number.
    /// </summary>
    public static void UpdateCenter(Group group)
    {
        var sum = Vector3.Zero;
        foreach (var member in group.Groupmates)
        {
            sum += member.AiAgent.Transform.Position;
        }

        group.Center = sum / group.Groupmates.Count;
    }
}
