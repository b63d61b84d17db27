/*
 * Judges one cover against one enemy. GetShootingPoses turns the way to a position into a
 * distance, a heading and a steepness band, and looks these up in the cover's shooting ranges.
 * PopulateCoverData builds a score from those poses: being hidden while crouching and able to
 * shoot while standing earn points, a good distance adds some, and occupied neighbours or passing
 * the enemy take some away by default. Nothing is stored between calls.
 */
using Engine.Mathematics;
using static RadazUvodarIderezi.Scripts.Ai.CoverDefs;
using Pose = RadazUvodarIderezi.Scripts.Ai.CoverDefs.Pose;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>What a cover is worth against somebody.</summary>
public static class CoverMath
{
    public const float DefaultSpread = 2;

    /// <summary>The cosines of 15°, 45° and 65°.</summary>
    public const float DotAngleUpLow = 0.9659258f;
    public const float DotAngleUpMid = 0.70710677f;
    public const float DotAngleUpHigh = 0.42261824f;
    public const float DotAngleDownLow = -DotAngleUpLow;
    public const float DotAngleDownMid = -DotAngleUpMid;
    public const float DotAngleDownHigh = -DotAngleUpHigh;

    /// <summary>The poses from which somebody at the cover can shoot at the position.</summary>
    public static Pose GetShootingPoses(Cover? cover, Vector3 position)
    {
        // No cover means no shooting poses, and GetCoveredPoses therefore gives both poses for
        // null.
        if (cover is null)
        {
            return default;
        }

        var way = position - cover.Position;
        var (distance, direction) = (way.Length(), way.Normalized);
        var band = GetUpDownAngleFromVector(direction);
        return (CheckRanges(direction, distance, cover.GetCrouchingShootRanges(band)) ? Pose.Crouching : default)
            | (CheckRanges(direction, distance, cover.GetStandingShootRanges(band)) ? Pose.Standing : default);
    }

    /// <summary>The poses in which the cover hides somebody from the position.</summary>
    public static Pose GetCoveredPoses(Cover? cover, Vector3 position) =>
        (Pose.Crouching | Pose.Standing) & ~GetShootingPoses(cover, position);

    /// <summary>
    /// For a unit direction, the dot product with its level part is the cosine of the slope, and
    /// the sign tells up from down. 30° up gives 0.866 and UpLow, 30° down gives -0.866 and
    /// DownLow; 10° down gives -0.985, which none of the bands takes, and so Center.
    /// </summary>
    public static UpDownAngle GetUpDownAngleFromVector(Vector3 direction) =>
        (Vector3.Dot(direction, direction.Flat.Normalized) * (direction.Y >= 0 ? 1 : -1)) switch
        {
            > DotAngleDownLow and <= DotAngleDownMid => UpDownAngle.DownLow,
            > DotAngleDownMid and <= DotAngleDownHigh => UpDownAngle.DownMid,
            > DotAngleDownHigh and < 0 => UpDownAngle.DownHigh,
            >= DotAngleUpMid and < DotAngleUpLow => UpDownAngle.UpLow,
            >= DotAngleUpHigh and < DotAngleUpMid => UpDownAngle.UpMid,
            >= 0 and < DotAngleUpHigh => UpDownAngle.UpHigh,
            _ => UpDownAngle.Center,
        };

    /// <summary>Scores a cover against one enemy, for somebody who now stands at <paramref name="agentPosition"/>.</summary>
    public static CoverData PopulateCoverData(
        Cover cover,
        Vector3 agentPosition,
        AiAgent enemy,
        CoverSearch.ScoreSettings settings
    )
    {
        var enemyPosition = enemy.Status!.CurrWorldPosition;
        var (value, poses) = (0f, default(Pose));
        // A cosine: the default minimum of 0.5 admits enemies within 60° of the cover's direction.
        // Others earn no points but still bring the penalties below.
        var alignment = Vector3.Dot((enemyPosition - cover.Position).Normalized, cover.CoverDirection.Normalized);
        if (alignment > settings.MinimumCoverDirectionAlignment)
        {
            poses = GetShootingPoses(cover, enemyPosition);
            // With the defaults, shooting only from standing gives 5 + 4 = 9, from both poses 4,
            // from neither 5 and only from crouching 0.
            value =
                GetProtectedFromBonus(poses) * settings.CoverBonusMultiplier
                + GetCanShootBonus(poses) * settings.ShootBonusMultiplier;
            if (value > 0.1f)
            {
                value +=
                    settings.IdealEnemyDistanceBonusMultiplier
                    * GetIdealDistanceFromEnemyBonus(
                        enemyPosition,
                        agentPosition,
                        settings.IdealEnemyDistance,
                        settings.IdealEnemyDistanceBonusSpread
                    );
            }
        }

        // Added, not subtracted, because the default multipliers are negative. The value can drop
        // below 0, which weighs against the cover when CoverSearch sums over enemies.
        value +=
            settings.NearbyOccupiedCoversPenaltyMultiplier * cover.OccupiedCoversNearBy
            + settings.PassEnemyPenaltyMultiplier * GetPassEnemyPenalty(agentPosition, cover, enemyPosition);
        return new(value, poses, enemy, cover);
    }

    /// <summary>1 if the agent's distance from the enemy is the ideal one, give or take the spread.</summary>
    public static float GetIdealDistanceFromEnemyBonus(
        Vector3 enemyPosition,
        Vector3 agentPosition,
        float idealDistance,
        float spread
    )
    {
        // The test below is a strict less-than, which a spread of 0 or less could never pass.
        if (spread <= 0)
        {
            Engine.Application.Current.Log.Warning(
                $"Trying to get bonus with less than zero spread, using default spread {DefaultSpread}"
            );
            spread = DefaultSpread;
        }

        // Lies on the line from enemy to agent. With an ideal of 10 and a spread of 2, an agent
        // 11.5 metres from the enemy gets 1 and one at 12 gets 0.
        var ideal = enemyPosition + (agentPosition - enemyPosition).Normalized * idealDistance;
        return Vector3.Distance(ideal, agentPosition) < spread ? 1 : 0;
    }

    /// <summary>Up to 1 for a cover straight behind the enemy.</summary>
    public static float GetPassEnemyPenalty(Vector3 agentPosition, Cover cover, Vector3 enemyPosition)
    {
        const float WidestAngle = 60;
        // Both vectors end at the agent, so their angle is the one he sees between cover and
        // enemy. An angle of 15 gives (60 - 15) / 60 = 0.75; a cover no further away than the
        // enemy gives 0.
        var (toCover, toEnemy) = (agentPosition - cover.Position, agentPosition - enemyPosition);
        var angle = toCover.AngleTo(toEnemy);
        return angle < WidestAngle && toCover.Length() > toEnemy.Length() ? (WidestAngle - angle) / WidestAngle : 0;
    }

    private static float GetProtectedFromBonus(Pose shootingPoses) => shootingPoses.HasFlag(Pose.Crouching) ? 0 : 1;

    private static float GetCanShootBonus(Pose shootingPoses) => shootingPoses.HasFlag(Pose.Standing) ? 1 : 0;

    /// <summary>What a cover is worth against one enemy.</summary>
    public readonly record struct CoverData(float Value, Pose ShootingPoses, AiAgent AiAgent, Cover Cover);
}
