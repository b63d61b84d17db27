using Engine;
using Engine.Net;
using Engine.Scenes;

namespace Support;

public sealed record TestSessionOptions
{
    /// <summary>A poor line: 120 ms there and back, 5 % loss, and packets that overtake each other.</summary>
    public static LinkConditions PoorLine => new(Delay: 0.045, Jitter: 0.03, Loss: 0.05);

    /// <summary>The first peer's.</summary>
    public GameMode Mode { get; init; } = GameMode.Host;

    public int Clients { get; init; }

    /// <summary>Of every client's line.</summary>
    public LinkConditions Conditions { get; init; }

    /// <summary>What can be spawned, each by any component of its root.</summary>
    public IReadOnlyList<Component> Templates { get; init; } = [];

    /// <summary>A template of which every peer gets a copy, with its networked objects registered.</summary>
    public SceneObject? Level { get; init; }

    /// <summary>Makes the options of each peer's application.</summary>
    public Func<ApplicationOptions>? Application { get; init; }

    /// <summary>Runs in each peer before its session starts, and may give other arguments.</summary>
    public Func<TestPeer, SessionArgs, SessionArgs>? Prepare { get; init; }
}
