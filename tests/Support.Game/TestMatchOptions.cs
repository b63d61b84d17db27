using Engine.Net;
using RadazUvodarIderezi.Shared.Progression;

namespace Support;

public sealed record TestMatchOptions
{
    /// <summary>Each client's line to the host, in each direction.</summary>
    public LinkConditions Line { get; init; }

    /// <summary>Otherwise the one that is open to a new player.</summary>
    public Difficulty? Difficulty { get; init; }

    /// <summary>Otherwise a single player plays without a session that others could join.</summary>
    public bool IsOnline { get; init; }

    /// <summary>As on the command line, such as "de".</summary>
    public string? Language { get; init; }

    /// <summary>Otherwise players wait at the end of their sign-in for the match that the test finds for them.</summary>
    internal bool StartsInMenus { get; init; }

    /// <summary>Leaves the players unmasked, where a heist begins so.</summary>
    public bool IsCasing { get; init; }

    /// <summary>Fills the seats that no player has taken, as the game does.</summary>
    public bool HasBots { get; init; }

    /// <summary>The dice of this match, for whoever plays the same one on many evenings.</summary>
    public int? Seed { get; init; }

    /// <summary>Runs for each game when it has signed in, before its match is launched.</summary>
    public Action<MatchPlayer>? Prepare { get; init; }
}
