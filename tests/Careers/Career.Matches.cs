/*
 * Plays one simulated match and reports it to the services. PlayMatch refreshes the side jobs,
 * picks a queue and the most appealing contract, rolls the outcome, moves the player's clock and
 * then sends side job progress and rewards. OddsOf, Appeal, Payout and Count hold the assumptions
 * behind the numbers. They share _random, so adding, removing or moving a roll shifts the ones
 * after it.
 */
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.SideJobs;

namespace Careers;

// What happens in a match is assumed, not measured. When real matches say otherwise, change it here first.
public sealed partial class Career
{
    private int PlayMatch()
    {
        foreach (var track in new[] { Tracks.Reputation, Tracks.Pass })
        {
            _player.Call(player => player.RefreshSideJobs(new() { ProgressionTrackId = track.Id.Value }));
        }

        // A heist is played in the last listed queue whose district is unlocked, so the order of
        // Queues.All matters.
        var queue = Happens(_habit.Versus)
            ? Queues.All.First(queue => queue.Mode == MatchModeCategory.TeamDeathMatch)
            : Queues.All.Last(queue => queue.IsHeist && Has.Reputation.IsDistrictUnlocked(queue.District));
        // At least one contract must be both unlocked and affordable, as the result is used
        // without a check.
        var contract = queue
            .Contracts.Where(terms => Has.Reputation.IsDifficultyUnlocked(terms.Difficulty) && terms.Cost <= Has.Cash)
            .MaxBy(Appeal)!;
        _player.Call(player =>
            player.BeginContract(
                new()
                {
                    MatchId = $"{_matches}",
                    QueueName = queue.Name,
                    Difficulty = contract.Difficulty,
                },
                crew: []
            )
        );

        var minutes = queue.IsHeist ? MinutesOf(contract) : 8;
        // Outside heists, skill alone decides: 0.5 gives even chances.
        var won = Happens(queue.IsHeist ? OddsOf(contract) : 0.35 + 0.3 * _habit.Skill);
        // The clock moves before progress and rewards are sent, so they are reported at the time
        // the match ends.
        _player.Now += TimeSpan.FromMinutes(minutes);
        // The jobs are listed here, but Count and its rolls run when the request below spreads the
        // sequence.
        var progress = Has.All<SideJobComponent>()
            .Select(job => new GrantSideJobsProgressRequestEntry(job.InstanceId, Count(job, queue, contract, won)));
        _player.Call(player => player.GrantSideJobsProgress(new() { Entries = [.. progress] }));

        List<GrantItemsRequestEntry> rewards =
        [
            .. queue
                .Rewards.Select(reward => new GrantItemsRequestEntry(reward.ItemId, won ? reward.Win : reward.Lose))
                .Where(entry => entry.Count > 0),
        ];
        if (won && queue.IsHeist)
        {
            rewards.Add(new("CA", Payout(contract)));
            rewards.Add(new(Safes.HeistSafeId(Has.Reputation.GetHighestUnlockedDistrict(), contract.Difficulty), 1));
        }

        var paid = _player.Call(player => player.GrantMatchRewards(new() { Entries = [.. rewards] }));
        // A won heist asks for a safe. An answer without any item instance is counted as a safe
        // that never arrived.
        _safesLost += won && queue.IsHeist && paid.InventoryUpdate.ItemInstances is [] ? 1 : 0;
        return minutes;
    }

    /// <summary>
    /// The roll is at least 0 and below 1, so a chance of 0 never happens and one of 1 always does.
    /// Either way a number is used up.
    /// </summary>
    private bool Happens(double chance) => _random.NextDouble() < chance;

    private static int MinutesOf(Contract contract) => 9 + 2 * (int)contract.Difficulty;

    /// <summary>
    /// A logistic curve: difficulty lowers the odds, while skill and the average level of the
    /// favourites raise them. With skill 0.5 and level 0 the exponent at difficulty 0 is -2.2,
    /// giving about 0.90. At difficulty 2 it is -0.7, giving about 0.67. There must be at least one
    /// favourite to average.
    /// </summary>
    private double OddsOf(Contract contract) =>
        1
        / (
            1
            + Math.Exp(
                0.75 * (int)contract.Difficulty
                    - 2.2 * (_habit.Skill + 0.5)
                    - 1.3 * _favourites.Average(LevelOf) / Upgrades.MaxLevel
            )
        );

    /// <summary>Cash to be expected in a minute, a safe counting a fifth of what its copies cost at the counter.</summary>
    private double Appeal(Contract contract)
    {
        // Whatever the district, the safe is valued by its Shaw recipe. The cast needs the numbers
        // of difficulties and safe types to match.
        var safe = Safes.Recipes.First(recipe =>
            recipe.District == District.Shaw && recipe.Type == (SafeType)contract.Difficulty
        );
        // The last copy is priced between rare and epic according to the epic percentage: at 25 it
        // lies a quarter of the way up.
        var lastCopy = double.Lerp(
            Stores.CopyPrice(InventoryRarity.Rare),
            Stores.CopyPrice(InventoryRarity.Epic),
            safe.EpicPercent / 100.0
        );
        var worth =
            contract.Payout + (safe.Draws.Sum(draw => draw.Copies * Stores.CopyPrice(draw.Rarity)) + lastCopy) / 5;
        // An overreaching player looks at the payout alone, whatever the odds, cost or time. For
        // others, odds of 0.5, a worth of 4,000, a cost of 500 and 15 minutes in all give 100.
        return _habit.Overreaches
            ? contract.Payout
            : (OddsOf(contract) * worth - contract.Cost) / (MinutesOf(contract) + MenuMinutes);
    }

    private int Payout(Contract contract)
    {
        // Adds up to 30 percent at random and, if the stealth roll succeeds, the stealth bonus. A
        // payout of 1,000 with a roll of 0.5 and no stealth comes to about 1,150.
        var revenue =
            contract.Payout
            * (1 + 0.3 * _random.NextDouble())
            * (Happens(_habit.Stealth) ? 1 + contract.StealthBonus : 1);
        // Twice the habit times an even roll averages out at the habit itself. The rounded number
        // of civilians is charged, and the cast drops any fraction.
        return (int)(
            revenue - Math.Round(2 * _habit.Civilians * _random.NextDouble()) * contract.CleaningCostPerCivilian
        );
    }

    private int Count(SideJobComponent running, MatchQueue queue, Contract contract, bool won)
    {
        _rules.SideJobs.TryGetSideJob(running.SideJobConfigId.Value, out var job);
        // A job that restricts difficulty, district, mode or map makes no progress in a match
        // outside its limits.
        if (
            !IsFor(job.Difficulties, contract.Difficulty)
            || !IsFor(job.Districts, queue.District)
            || !IsFor(job.MatchModeCategories, queue.Mode)
            || !IsFor(job.MatchConfigShortIds, queue.MatchConfigId)
        )
        {
            return 0;
        }

        // Jobs about whole matches advance by one, and the one for winning needs a win.
        if (job.SideJobCategory == SideJobCategory.Match)
        {
            return won || job.SideJobBehaviourId != "WinMatchJob" ? 1 : 0;
        }

        // A heist at skill 0.5 and difficulty 2 gives 30 + 15 + 10 = 55 kills, from which
        // headshots, damage and hits are derived.
        var kills = queue.IsHeist ? 30 + 30 * _habit.Skill + 5 * (int)contract.Difficulty : 8 + 10 * _habit.Skill;
        var events = job.SideJobBehaviourId.Value switch
        {
            "KillJob" => kills,
            "HeadshotKillJob" => kills / 5,
            "DealDamageJob" => 320 * kills,
            "SecureLootJob" => queue.IsHeist ? 110 : 40,
            "ReviveJob" => 0.9,
            "ClassAbilityJob" => 6,
            "ThrowableJob" => 4,
            "SpotJob" => 12,
            "DoorJob" => queue.IsHeist ? 4 : 1,
            "HitJob" => 4 * kills,
            var unknown => throw new InvalidDataException($"Nothing is assumed about {unknown}."),
        };
        // No firearm condition counts everything, exactly one category 0.15, and anything else,
        // such as several categories or named firearms, half.
        var withTheRightFirearm = (job.FirearmCategories.Count, job.FirearmShortIds.Count) switch
        {
            (0, 0) => 1,
            (1, _) => 0.15,
            _ => 0.5,
        };
        var asTheRightHeister = job.CharacterCategories.Count == 0 ? 1 : 0.5;
        // The last roll varies the result between 0.6 and 1.4 times. With 55 kills, one firearm
        // category and a roll of 0.5, 8.25 is rounded to 8.
        return (int)
            Math.Round(events * withTheRightFirearm * asTheRightHeister * double.Lerp(0.6, 1.4, _random.NextDouble()));

        // An empty list means no restriction.
        static bool IsFor<T>(IReadOnlyList<T> wanted, T value) => wanted.Count == 0 || wanted.Contains(value);
    }
}
