using Content.Levels;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Crews;

internal enum Way
{
    Unseen,
    Loud,

    /// <summary>Loud, and he neither takes cover nor looks behind him, nor minds those who fire from afar.</summary>
    Careless,
}

/// <summary>A contract that a crew of one player and three bots can be sent on, unseen or loud.</summary>
/// <param name="Minutes">What a practised player needs, unseen and loud.</param>
internal sealed record Job(string Queue, (float Unseen, float Loud) Minutes)
{
    private const float Allowance = 1.5f;

    /// <summary>The two of a new player's loadouts that suit: the one whom nobody notices, and the one who can take most.</summary>
    private const int Quiet = 1;
    private const int Sturdy = 0;

    public static IReadOnlyList<Job> All { get; } =
    [
        new("MarketrowHeist", (8.4f, 8.6f))
        {
            Plan = Marketrow.Plan,
            Unseen = TrustJob.Unseen,
            Loud = TrustJob.Loud,
        },
        new("GiltStreetHeist", (9.9f, 9.1f))
        {
            Plan = Cornerhold.Plan,
            Unseen = AuctionJob.Unseen,
            Loud = AuctionJob.Loud,
        },
        new("TidewaterHeist", (11.4f, 9.8f))
        {
            Plan = Granitevault.Plan,
            Unseen = QuarryJob.Unseen,
            Loud = QuarryJob.Loud,
        },
        new("OrreryHouseHeist", (10, 10))
        {
            Plan = Marketrow.Plan,
            Unseen = TrustJob.Unseen,
            Loud = TrustJob.Loud,
        },
        new("QuarterArchiveHeist", (12, 12))
        {
            Plan = Marketrow.Plan,
            Unseen = TrustJob.Unseen,
            Loud = TrustJob.Loud,
        },
        new("LanternArcadeHeist", (9.9f, 9.1f))
        {
            Plan = Cornerhold.Plan,
            Unseen = AuctionJob.UnseenWithoutTiara,
            Loud = AuctionJob.LoudWithoutTiara,
        },
        new("ApronNineHeist", (12, 10))
        {
            Plan = Cornerhold.Plan,
            Unseen = AuctionJob.Unseen,
            Loud = AuctionJob.Loud,
        },
        new("StampWorksHeist", (11.4f, 9.8f))
        {
            Plan = Granitevault.Plan,
            Unseen = QuarryJob.Unseen,
            Loud = QuarryJob.Loud,
        },
    ];

    /// <summary>The first contract of each house.</summary>
    public static IEnumerable<Job> Houses => All.Take(3);

    public required LevelPlan Plan { get; init; }
    public required Action<Burglar> Unseen { get; init; }
    public required Action<Burglar> Loud { get; init; }

    /// <summary>Plays it to its end. Throws <see cref="HeistFailed"/> if it is lost, takes too long, or somebody hears of it.</summary>
    public Outcome Do(Way way, Difficulty difficulty, int seed, Action<string>? diary = null, string? film = null)
    {
        var isUnseen = way == Way.Unseen;
        using var match = TestMatch.Gather(
            Queue,
            options: new()
            {
                Difficulty = difficulty,
                HasBots = true,
                IsCasing = true,
            }
        );
        match.Host.ChooseNight(seed);
        match.OpenContracts(match.Host);
        match.Host.ChoosePreset(isUnseen ? Quiet : Sturdy);
        match.Launch();
        using var camera = film is null ? null : new Film(match, film, seconds: 5);
        var burglar = new Burglar(match, Plan)
        {
            IsUnseen = isUnseen,
            Film = camera,
            IsCareless = way == Way.Careless,
            Diary = diary ?? (static _ => { }),
        };
        try
        {
            (isUnseen ? Unseen : Loud)(burglar);
        }
        catch (Exception exception) when (exception is HeistFailed or TimeoutException)
        {
            burglar.Note(exception.Message.Split('\n')[0]);
            match.Host.Game.Frames.TakeErrors();
            throw new HeistFailed(
                $"{burglar.Seconds / 60:0.0} min: {exception.Message.Split('\n')[0]}; {burglar.Pulse.Sum}"
            );
        }
        finally
        {
            burglar.Diary($"{burglar.Pulse}");
        }

        var outcome = new Outcome(burglar.Seconds / 60, burglar.Pulse);
        if (isUnseen && !burglar.IsQuiet)
        {
            throw new HeistFailed("somebody has raised the alarm");
        }

        var most = Allowance * (isUnseen ? Minutes.Unseen : Minutes.Loud);
        return outcome.Minutes <= most
            ? outcome
            : throw new HeistFailed($"it took {outcome.Minutes:0.0} minutes in place of {most:0.0}");
    }
}

internal sealed record Outcome(float Minutes, Pulse Pulse);
