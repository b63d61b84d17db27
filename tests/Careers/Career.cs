/*
 * Plays a simulated account through the economy one match at a time, so that its progress can be
 * measured. Each call of PlayOn plays a match, visits the menu, adds up the time and moves the
 * player's clock, then sums up the account in a Standing. The figures are read from the belongings
 * of a MemoryPlayer, through which the economy is reached. One seed feeds both the choices made
 * here and the player's own random numbers.
 */
namespace Careers;

/// <summary>One account played from its first match on, with nothing but the calls that the game has.</summary>
public sealed partial class Career
{
    private const int MatchesAnEvening = 3;
    private const double MenuMinutes = 1.5;

    private readonly EconomyRules _rules;
    private readonly Habit _habit;
    private readonly Random _random;
    private readonly MemoryPlayer _player;
    private readonly InventoryConfig[] _favourites;
    private int _matches;
    private double _hours;
    private int _safesLost;
    private int _purchases;

    public Career(EconomyRules rules, Habit habit, int seed, IPlayerRecords? records = null)
    {
        (_rules, _habit, _random, _player) = (rules, habit, new(seed), new(rules, seed, records));
        // Picks one random item from each group of gear. The key holds the primary flag too, so
        // primary firearms form a group apart from others of their type. This needs _random to be
        // set already.
        _favourites =
        [
            .. Gear
                .All.GroupBy(item => (item.GetType(), item is FirearmInventoryConfig { IsPrimary: true }))
                .Select(slot => _random.GetItems([.. slot], 1)[0]),
        ];
    }

    private Belongings Has => _player.Has;
    private double Weeks => (_player.Now - Season.Opens).TotalDays / 7;

    /// <summary>Plays a match and visits the menu after it.</summary>
    public Standing PlayOn()
    {
        var minutes = PlayMatch();
        VisitMenu();
        _hours += (minutes + MenuMinutes) / 60;
        // Each third match ends an evening: at 18 matches a week the clock then skips 7 * 3 / 18 =
        // 1.17 days, so six evenings fill a week. After other matches only the menu's 1.5 minutes
        // are added here.
        _player.Now +=
            ++_matches % MatchesAnEvening == 0
                ? TimeSpan.FromDays(7 * MatchesAnEvening / _habit.MatchesPerWeek)
                : TimeSpan.FromMinutes(MenuMinutes);

        var places = Has.Reputation;
        return new(
            _matches,
            _hours,
            Weeks,
            places.ProgressionState.Value.Level,
            Has.Cash,
            Gear.All.Average(LevelOf),
            Looks.All.Count(Owns),
            _safesLost,
            _purchases
        )
        {
            HasAllThatCounts =
                Gear.All.Concat(Heisters.All).All(Owns)
                && places.IsDistrictUnlocked(District.Airport)
                && places.IsDifficultyUnlocked(Difficulty.Vexholm),
            HasFinishedSeason = Has.Pass.ProgressionState.Value.Level == Tracks.Pass.Levels.Length,
            HasChoices = Gear.All.Any(item =>
                Owns(item) ? CanUpgrade(item, keep: 0) : Stores.CopyPrice(item.Rarity) <= Has.Cash
            ),
        };
    }

    private bool Owns(InventoryConfig item) => Has.Find(item.Id) is not null;

    /// <summary>
    /// An item that is not owned counts as level 0 and so pulls down the average that becomes
    /// GearLevel.
    /// </summary>
    private int LevelOf(InventoryConfig item) =>
        Has.Find(item.Id)?.Get<UpgradableInventoryComponent>().Level.Value ?? 0;
}

/// <summary>Where a career stands after a match.</summary>
public sealed record Standing(
    int Matches,
    double Hours,
    double Weeks,
    int Level,
    int Cash,
    double GearLevel,
    int Looks,
    int SafesLost,
    int Purchases
)
{
    /// <summary>All gear, heisters, districts and difficulties.</summary>
    public bool HasAllThatCounts { get; init; }
    public bool HasFinishedSeason { get; init; }

    /// <summary>An upgrade or a new item is within reach.</summary>
    public bool HasChoices { get; init; }
    public bool HasMasteredAll => GearLevel >= Upgrades.MaxLevel;
}
