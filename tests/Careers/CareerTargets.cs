/*
 * Checks the balance of the economy by playing many simulated careers and comparing figures from
 * them with allowed ranges. Measure runs Live for each habit and seed in parallel, which gives
 * each account a list of standings, one per match. It then boils these lists down to Target
 * records, mostly through medians per habit. Live decides how long an account plays, so a target
 * that looks further ahead needs its stop condition to reach as far.
 */
namespace Careers;

/// <summary>A figure of the economy, and the range in which the game is as it is meant to be.</summary>
public sealed record Target(string Name, double Found, string Unit, double Least, double Most)
{
    /// <summary>
    /// Both bounds are allowed values. An infinite figure, which Median gives for a goal not
    /// reached, fails against a finite upper bound.
    /// </summary>
    public bool IsMet => Found >= Least && Found <= Most;
}

/// <summary>What a good economy means. When one is missed, change the tables or the assumptions, not the target.</summary>
public static class CareerTargets
{
    private const int LastMatch = 2000;
    private const int HalfAYear = 26;

    /// <summary>Those who stay for a year and more.</summary>
    private const int VeteranHours = 300;

    /// <summary>Plays so many accounts of each habit, each as far as a target looks, and takes medians.</summary>
    public static Target[] Measure(EconomyRules rules, int accountsPerHabit)
    {
        // Seeds run from 0 to accountsPerHabit - 1 for each habit, so paying and regular accounts
        // are compared on the same seeds.
        var lives = Habit
            .All.SelectMany(_ => Enumerable.Range(0, accountsPerHabit), ValueTuple.Create)
            .AsParallel()
            .Select(account => (Habit: account.Item1, Life: Live(rules, account.Item1, account.Item2)))
            .ToLookup(account => account.Habit, account => account.Life);

        // An account that never reached the goal counts as infinity and sorts last: if 3 of 5
        // never did, the element at index 2 is infinite. With an even number the upper of the two
        // middle values is taken. At least one account per habit is needed, or ElementAt throws.
        double Median(Habit habit, Func<List<Standing>, double?> figure) =>
            lives[habit]
                .Select(life => figure(life) ?? double.PositiveInfinity)
                .Order()
                .ElementAt(accountsPerHabit / 2);
        double Purse(Func<List<Standing>, double?> figure) =>
            Median(Habit.Paying, figure) - Median(Habit.Regular, figure);
        // These are match numbers counted from 1, hence the index match - 1 below. A life must
        // therefore hold at least 50 standings, and 200 where that match is appended.
        int[] evenings = [5, 20, 50];
        return
        [
            new("level_after_first_match", Median(Habit.Regular, life => life[0].Level), "levels", 1, 3),
            new("level_after_first_evening", Median(Habit.Regular, life => life[4].Level), "levels", 5, 10),
            new(
                "slowest_habit_owns_all_that_counts",
                Habit.All.Max(habit => Median(habit, life => life.Find(at => at.HasAllThatCounts)?.Hours)),
                "h",
                0,
                30
            ),
            new("last_upgrade", Median(Habit.Regular, life => life.Find(at => at.HasMasteredAll)?.Hours), "h", 50, 100),
            new(
                "casual_finishes_season",
                Median(Habit.Casual, life => life.Find(at => at.HasFinishedSeason)?.Weeks),
                "weeks",
                0,
                12
            ),
            new(
                "safes_lost_by_who_opens_them",
                lives.Where(habit => habit.Key.TendsSafes == 1).Sum(habit => habit.Sum(life => life[^1].SafesLost)),
                "safes",
                0,
                0
            ),
            new(
                "habits_with_nothing_to_choose",
                Habit.All.Count(habit =>
                    evenings.Any(match => Median(habit, life => life[match - 1].HasChoices ? 1 : 0) == 0)
                ),
                "habits",
                0,
                0
            ),
            new(
                "gear_levels_that_money_buys",
                evenings.Append(200).Max(match => Math.Abs(Purse(life => life[match - 1].GearLevel))),
                "levels",
                0,
                0.05
            ),
            new(
                "looks_missed_without_paying",
                Purse(life => life.FindLast(at => at.Weeks <= HalfAYear)?.Looks),
                "looks",
                0,
                Looks.All.Count / 10
            ),
            new("longest_wait_for_something_to_buy", Median(Habit.Regular, life => LongestWait(life)), "h", 0, 10),
        ];
    }

    private static double LongestWait(List<Standing> life)
    {
        // Keeps the first standing for each number of purchases and adds the last hour, so that a
        // wait still going on at the end counts. Purchases 0, 0, 1, 1 at hours 0.2, 0.4, 0.6, 0.8
        // give 0.2, 0.6, 0.8 and a longest wait of 0.4.
        var bought = life.DistinctBy(at => at.Purchases).Select(at => at.Hours).Append(life[^1].Hours).ToList();
        return bought.Zip(bought.Skip(1), (from, to) => to - from).Max();
    }

    private static List<Standing> Live(EconomyRules rules, Habit habit, int seed)
    {
        var career = new Career(rules, habit, seed);
        // One match is played before the loop, because the stop condition reads the last standing.
        List<Standing> life = [career.PlayOn()];
        while (life.Count < LastMatch && !IsFarEnough(life[^1]))
        {
            life.Add(career.PlayOn());
        }

        return life;

        // Regular accounts go on past mastery for the long waits, and paying ones past half a year
        // for the comparison of looks. The others stop after 50 matches or more, once they own
        // what counts, and casual ones also need the finished season. LastMatch ends those that
        // never get there.
        bool IsFarEnough(Standing at) =>
            habit == Habit.Regular ? at.HasMasteredAll && at.Hours > VeteranHours
            : habit == Habit.Paying ? at.HasMasteredAll && at.Weeks > HalfAYear
            : at is { Matches: >= 50, HasAllThatCounts: true } && (habit != Habit.Casual || at.HasFinishedSeason);
    }
}
