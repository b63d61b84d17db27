namespace Careers;

/// <summary>A way to play. Skill, stealth and the share of matches between crews go from 0 to 1.</summary>
public sealed record Habit(string Name, double MatchesPerWeek, double Skill)
{
    public static readonly Habit Casual = new("casual", 6, 0.4);
    public static readonly Habit Regular = new("regular", 18, 0.5);
    public static readonly Habit Paying = Regular with { Name = "paying", GoldPackEachMonth = "Gold1000" };

    public static readonly Habit[] All =
    [
        Casual,
        Regular,
        Paying,
        Regular with
        {
            Name = "thrifty",
            Shops = false,
        },
        new("devoted", 50, 0.65),
        new("quiet", 15, 0.55) { Stealth = 0.6, Civilians = 0.1 },
        new("reckless", 15, 0.3)
        {
            Stealth = 0,
            Civilians = 4,
            Overreaches = true,
        },
        new("rival", 20, 0.5) { Versus = 0.8 },
        new("forgetful", 12, 0.45) { TendsSafes = 0.25 },
    ];

    public double Stealth { get; init; } = 0.15;

    /// <summary>Civilians killed in a heist, on average.</summary>
    public double Civilians { get; init; } = 0.4;
    public double Versus { get; init; }

    /// <summary>Takes the hardest contract that it can pay, whatever the odds.</summary>
    public bool Overreaches { get; init; }

    /// <summary>The share of visits to the menu in which it looks at its safes.</summary>
    public double TendsSafes { get; init; } = 1;
    public bool Shops { get; init; } = true;
    public string? GoldPackEachMonth { get; init; }
}
