/*
 * Recommends a target to each living member whose group knows of a living enemy. UpdateTeam first
 * lists every such pair with a score for nearness, then repeatedly takes the best pair, drops the
 * other pairs of that member and lowers the score of the chosen enemy for those who still wait.
 * The results go into each agent's TeamResources.
 */
using static RadazUvodarIderezi.Scripts.Ai.TeamAiManager;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Shares out the enemies of whom a team's groups know. All get one who is near, and the more have somebody already the
/// less he counts for the others.
/// </summary>
public sealed class TeamBehaviour
{
    public const float LowerDesirabilityMultiplier = 0.5f;

    /// <summary>
    /// Working list for one call of UpdateTeam: refilled at its start and used up by its end.
    /// </summary>
    private readonly List<DesirabilityInfo> _combinationCache = new(20);

    public void UpdateTeam(TeamData team)
    {
        CreateCombinations(team);
        DistributeTargets();
    }

    /// <summary>
    /// Gives 200 at no distance, 100 at 50 square metres and 50 at 150. The added 50 keeps it
    /// finite when both stand in the same place.
    /// </summary>
    public static float ComputeDesirabilityByDistance2(float distance2) => 10000 / (distance2 + 50);

    private static void ClearTargets(TeamResources resources) =>
        (resources.RecommendedTarget, resources.RecommendedTargetDesirability) = (null, 0);

    private void CreateCombinations(TeamData team)
    {
        _combinationCache.Clear();
        foreach (var member in team.Teammates)
        {
            var (agent, group) = (member.AiAgent, member.Group);
            // Done for the dead as well, so their lists of teammates and enemies stay current too.
            agent.TeamResources.Follow(agent, group);
            var before = _combinationCache.Count;
            foreach (var enemy in group.KnownEnemies)
            {
                if (agent.Status is { IsAlive: true } && enemy.Status is { IsAlive: true })
                {
                    _combinationCache.Add(new(agent, enemy, ComputeDesirability(agent, enemy)));
                }
            }

            // No pair was added for this member, so DistributeTargets will not reach him and his
            // old recommendation has to be cleared here.
            if (_combinationCache.Count == before)
            {
                ClearTargets(agent.TeamResources);
            }
        }
    }

    private static float ComputeDesirability(AiAgent source, AiAgent target) =>
        ComputeDesirabilityByDistance2(Vector3.DistanceSquared(source.Transform.Position, target.Transform.Position));

    /// <summary>
    /// If A scores X at 100 and B scores X at 90 and Y at 50, A gets X. For B, X then falls to 45,
    /// so he gets Y. Each round removes at least the chosen pair, so the loop ends.
    /// </summary>
    private void DistributeTargets()
    {
        while (_combinationCache.Count > 0)
        {
            var best = FindHighestDesirability();
            best.Source.TeamResources.RecommendedTarget = best.Target;
            best.Source.TeamResources.RecommendedTargetDesirability = best.Desirability;
            RemoveSourceFromCombinations(best.Source);
            LowerDesirabilityOfTargetOnAllSources(best.Target);
        }
    }

    /// <summary>
    /// Needs a list that is not empty. Between equal scores the earlier pair wins.
    /// </summary>
    private DesirabilityInfo FindHighestDesirability()
    {
        var best = _combinationCache[0];
        foreach (var pair in _combinationCache)
        {
            best = pair.Desirability > best.Desirability ? pair : best;
        }

        return best;
    }

    /// <summary>
    /// Moves the pairs to keep forward over the others and cuts off the rest, which keeps their
    /// order and needs no second list.
    /// </summary>
    private void RemoveSourceFromCombinations(AiAgent source)
    {
        var kept = 0;
        for (var index = 0; index < _combinationCache.Count; index++)
        {
            if (_combinationCache[index].Source != source)
            {
                _combinationCache[kept++] = _combinationCache[index];
            }
        }

        _combinationCache.RemoveRange(kept, _combinationCache.Count - kept);
    }

    /// <summary>
    /// The cut adds up: after two have taken an enemy, he counts a quarter for the next. The pairs
    /// are values, so the changed copy has to be written back.
    /// </summary>
    private void LowerDesirabilityOfTargetOnAllSources(AiAgent target)
    {
        for (var index = 0; index < _combinationCache.Count; index++)
        {
            if (_combinationCache[index] is var pair && pair.Target == target)
            {
                _combinationCache[index] = pair with { Desirability = pair.Desirability * LowerDesirabilityMultiplier };
            }
        }
    }

    private readonly record struct DesirabilityInfo(AiAgent Source, AiAgent Target, float Desirability);
}
