/*
 * Derives from a progression track the values that screens show: waiting rewards, season state,
 * the current level and experience. The reward members build on one another, from the indices over
 * their count to a flag, which the season state combines with the time. Others answer once from
 * the current values and have to be called again after a change.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Progression;

public enum ProgressionTrackState
{
    NotStarted,
    Active,
    Ended,
    /// <summary>
    /// Also reported after the season has ended, for as long as rewards wait.
    /// </summary>
    HasUnclaimedRewards,
}

/// <summary>What screens follow of a track.</summary>
public static class ProgressionTrackObservables
{
    /// <summary>
    /// Level counts completed levels from zero, so it is also the index of the one in progress: at
    /// level 3, the levels 0, 1 and 2 are complete and index 3 is being worked on. Tiers count from
    /// zero too, and the unlocked tier is included, hence the + 1 in the ranges.
    /// </summary>
    extension(ProgressionTrackComponent track)
    {
        /// <summary>The indices of the rewards that a claim would bring: of completed levels, on unlocked tiers.</summary>
        public IEnumerable<int> GetUnclaimedRewards() =>
            from level in Enumerable.Range(0, Math.Max(0, track.ProgressionState.Value.Level))
            from tier in Enumerable.Range(0, track.UnlockedTier.Value + 1)
            let reward = track.Config.TryGetRewardEntry(level, tier, out var entry) ? entry.RewardIndex : -1
            where reward >= 0 && !track.ClaimedRewards.Get(reward)
            select reward;

        // The three properties serve as triggers; the count is taken from the track anew, so the
        // combined value is ignored.
        public IObservable<int> GetNumUnclaimedRewards() =>
            track
                .ProgressionState.ToTuple(track.UnlockedTier, track.ClaimedRewards)
                .Select(_ => track.GetUnclaimedRewards().Count())
                .ToDerivedProperty();

        /// <summary>How many rewards will wait as well once so much experience has been turned into levels.</summary>
        public int CountRewardsAhead(int experience)
        {
            // Experience already earned in the current level counts towards its threshold, so both
            // are added up first.
            var (level, rest) = track.ProgressionState.Value;
            rest += experience;
            // The predicate uses up the rest as it goes, so the query may be enumerated only once,
            // as Count does. At level 2 with 30 earned and 250 added, thresholds of 100, 150 and
            // 200 leave 180, 30 and -170: two levels are reached. A rest of exactly 0 still
            // completes a level.
            var reached = track.Config.Levels.Skip(level).TakeWhile(next => (rest -= next.XpThreshold) >= 0).Count();
            // Goes through the levels about to be completed, 2 and 3 in that case, and counts the
            // entries on unlocked tiers. What already waits is not included.
            return Enumerable
                .Range(Math.Max(0, level), reached)
                .Sum(done =>
                    Enumerable
                        .Range(0, track.UnlockedTier.Value + 1)
                        .Count(tier => track.Config.TryGetRewardEntry(done, tier, out _))
                );
        }

        public IObservable<bool> GetHasUnclaimedRewards() => track.GetNumUnclaimedRewards().Select(count => count > 0);

        // The order of the cases matters: before the start nothing else counts, and waiting
        // rewards hide the end of the season. The start time itself belongs to the season, the end
        // time no longer does.
        public IReadOnlyReactiveProperty<ProgressionTrackState> GetProgressionTrackState(PlayFabTimeFacade time) =>
            track
                .GetHasUnclaimedRewards()
                .CombineLatest(
                    time.CurrentTime,
                    (hasRewards, now) =>
                        now < track.Config.SeasonStartTime ? ProgressionTrackState.NotStarted
                        : hasRewards ? ProgressionTrackState.HasUnclaimedRewards
                        : now >= track.Config.SeasonEndTime ? ProgressionTrackState.Ended
                        : ProgressionTrackState.Active
                )
                .ToDerivedProperty();

        /// <summary>The level being worked on; once all are complete, the last.</summary>
        public IObservable<LevelModel> GetCurrentLevelModel() =>
            track
                .ProgressionState.Select(state => track.GetLevelModels().ElementAtOrDefault(LastOr(track, state.Level)))
                .Where(level => level is not null)
                .Select(level => level!)
                .DistinctUntilChanged();

        // The state holds only the experience within the current level, so the cumulative sum of
        // the last completed level is added. Where there is no such level, 0 is added.
        public IObservable<int> GetTotalXp() =>
            track.ProgressionState.Select(state =>
                state.Xp + (track.TryGetLevelModel(state.Level - 1, out var done) ? done.CumulativeXP : 0)
            );

        /// <summary>What is still to be earned until so many levels are complete; 0 once they are.</summary>
        public int GetXpRequiredForLevel(int level)
        {
            var (current, earned) = track.ProgressionState.Value;
            // At level 2 with 30 earned, and thresholds of 100 and 150 for the next two levels,
            // reaching level 4 takes 250 - 30 = 220. A target beyond the last level sums only the
            // levels that exist.
            return level <= current
                ? 0
                : track.Config.Levels.Skip(current).Take(level - current).Sum(entry => entry.XpThreshold) - earned;
        }

        /// <summary>How full the bar of the level being worked on is, or that of one level.</summary>
        public IObservable<AnimatedReactiveProperty<NormalisedProgressionState>.ChangeEvent> GetNormalisedProgressionState(
            AnimatedReactivePropertyFactory animations,
            int? specificLevel = null
        ) =>
            animations
                .GetAnimatedReactiveProperty(track.ProgressionState)
                .Select(state => new NormalisedProgressionState(
                    state.Level,
                    !track.TryGetLevelModel(state.Level, out var level) || state.Level > specificLevel ? 1
                        : state.Level < specificLevel ? 0
                        : Math.Clamp((float)state.Xp / level.LevelEntry.XpThreshold, 0, 1)
                ));
    }

    /// <summary>
    /// With ten levels, a state at level 10 gives index 9. With none it gives 0, where the lookup
    /// finds nothing and GetCurrentLevelModel emits no value.
    /// </summary>
    private static int LastOr(ProgressionTrackComponent track, int level) =>
        Math.Clamp(level, 0, Math.Max(0, track.Config.Levels.Length - 1));
}
