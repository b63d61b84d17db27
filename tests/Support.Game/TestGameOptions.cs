using Engine;

namespace Support;

public sealed record TestGameOptions
{
    /// <summary>For several players, or a second start; the test disposes them. Otherwise the game has its own.</summary>
    public TestServices? Services { get; init; }

    /// <summary>Of services in another process, in place of <see cref="Services"/>.</summary>
    public Uri? ServicesAddress { get; init; }

    /// <summary>The same folder is the same device again, with its preferences and its account.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Otherwise the terms are accepted and the player signs in as a guest, unasked, and takes some name.</summary>
    public bool AsksFirstQuestions { get; init; }

    /// <summary>Otherwise even a new player has the tutorial behind him, and starts in the menus.</summary>
    public bool PlaysTutorial { get; init; }

    /// <summary>As on the command line, such as "de".</summary>
    public string? Language { get; init; }

    /// <summary>Runs just before the first scene is loaded.</summary>
    public Action<Application>? Prepare { get; init; }
}
