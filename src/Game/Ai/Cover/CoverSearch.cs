/*
 * Ranks the covers of the non-objective groups and returns the top few. ProcessCovers refills
 * _coverCache with the covers that pass IsWithin, each with its total score; Search then sorts
 * them and copies the leaders to _best. Both lists belong to the instance and are reused, so a
 * result holds only until the next call on the same CoverSearch. The scoring against a single
 * enemy is left to CoverMath.
 */
namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Finds the best free covers of a level against some enemies. Covers that guard an objective are left to squads.</summary>
public sealed class CoverSearch(CoverManager coverManager)
{
    public const int NumberOfCoversToReturnInSearch = 5;

    private const float LeastScore = 0.1f;

    private readonly List<CoverWithScore> _coverCache = new(100);
    private readonly List<CoverWithScore> _best = new(NumberOfCoversToReturnInSearch);

    /// <summary>Best first. The list is used again by the next search.</summary>
    public IReadOnlyList<CoverWithScore> Search(
        Vector3 agentPosition,
        List<AiAgent>? enemyAgents,
        FilterSettings filter,
        ScoreSettings settings
    )
    {
        // Cleared before the early return, so that without enemies the last result doesn't come
        // back.
        _best.Clear();
        if (enemyAgents is not { Count: > 0 })
        {
            return _best;
        }

        ProcessCovers(agentPosition, enemyAgents, filter, settings);
        _coverCache.Sort(static (one, other) => other.Score.CompareTo(one.Score));
        foreach (var cover in _coverCache)
        {
            // The cache is sorted by falling score, so the first one at or below LeastScore ends
            // the list.
            if (_best.Count == NumberOfCoversToReturnInSearch || cover.Score <= LeastScore)
            {
                break;
            }

            _best.Add(cover);
        }

        return _best;
    }

    private static bool IsWithin(FilterSettings filter, Vector3 agentPosition, Cover cover)
    {
        // Squares are compared with squares: the defaults allow 4 to 625, which is 2 to 25 metres,
        // both ends included. The height limit applies on top.
        var distance = Vector3.DistanceSquared(cover.Position, agentPosition);
        return cover.IsActiveAndEnabled
            && !cover.IsLocked
            && distance >= filter.MinimumDistanceToCover * filter.MinimumDistanceToCover
            && distance <= filter.MaximumDistanceToCover * filter.MaximumDistanceToCover
            && Math.Abs(cover.Position.Y - agentPosition.Y) <= filter.MaxVerticalDistanceToCover;
    }

    private static float GetTotalScore(
        Cover cover,
        Vector3 agentPosition,
        List<AiAgent> enemies,
        ScoreSettings settings
    )
    {
        var total = 0f;
        foreach (var enemy in enemies)
        {
            total += CoverMath.PopulateCoverData(cover, agentPosition, enemy, settings).Value;
        }

        // The nearness bonus must not rescue a bad cover: a total of -0.5 would become 0.5 with
        // the default bonus and pass LeastScore.
        return total > 0
            ? total
                + settings.MaxDistanceToCoverBonusMultiplier
                    * GetDistanceToCoverBonus(cover.Position, agentPosition, settings.MaxDistanceToCoverBonus)
            : total;
    }

    private static float GetDistanceToCoverBonus(Vector3 coverPosition, Vector3 agentPosition, float distance) =>
        Vector3.Distance(coverPosition, agentPosition) < distance ? 1 : 0;

    private void ProcessCovers(
        Vector3 agentPosition,
        List<AiAgent> enemies,
        FilterSettings filter,
        ScoreSettings settings
    )
    {
        _coverCache.Clear();
        // Whether a squad uses the group isn't asked; the locks of its covers decide.
        foreach (var group in coverManager.GetCoverGroups(isObjective: false))
        {
            foreach (var cover in group.Covers)
            {
                if (IsWithin(filter, agentPosition, cover))
                {
                    _coverCache.Add(new(cover, GetTotalScore(cover, agentPosition, enemies, settings)));
                }
            }
        }
    }

    public readonly record struct CoverWithScore(Cover Cover, float Score);

    /// <summary>Which covers come into question. Metres.</summary>
    [Serializable]
    public sealed class FilterSettings
    {
        public float MinimumDistanceToCover = 2;
        public float MaximumDistanceToCover = 25;
        public float MaxVerticalDistanceToCover = 2;
    }

    /// <summary>
    /// Products with these multipliers are added to the score, so a penalty needs a negative one to
    /// count against a cover.
    /// </summary>
    [Serializable]
    public sealed class ScoreSettings
    {
        public float IdealEnemyDistance = 10;
        public float IdealEnemyDistanceBonusSpread = 2;
        public float IdealEnemyDistanceBonusMultiplier = 1;
        public float MaxDistanceToCoverBonus = 5;
        public float MaxDistanceToCoverBonusMultiplier = 1;
        public float CoverBonusMultiplier = 5;
        public float ShootBonusMultiplier = 4;
        public float NearbyOccupiedCoversPenaltyMultiplier = -0.5f;
        public float PassEnemyPenaltyMultiplier = -1;
        public float MinimumCoverDirectionAlignment = 0.5f;
    }
}
