using Engine.Mathematics;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Levels;

/// <summary>
/// A level drawn to scale, in the level's space: x east, z north, headings clockwise from north. Every point has its
/// height, and a half that is turned for the other team is there twice, its ids ending in a star.
/// </summary>
internal sealed record LevelPlan(string Name, string Title)
{
    /// <summary>The point about which the second half was turned, if there is one.</summary>
    public Vector3? Turn { get; init; }
    public PlanStorey[] Storeys { get; init; } = [];
    public PlanRoom[] Rooms { get; init; } = [];
    public PlanOpening[] Openings { get; init; } = [];
    public PlanLink[] Links { get; init; } = [];
    public PlanThing[] Things { get; init; } = [];
    public PlanWatcher[] Cameras { get; init; } = [];
    public PlanWatcher[] Posts { get; init; } = [];
    public PlanWatcher[] Civilians { get; init; } = [];
    public PlanPatrol[] Patrols { get; init; } = [];
    public PlanSpawns[] Spawns { get; init; } = [];
    public PlanZone[] Zones { get; init; } = [];
    public PlanPiece[] Pieces { get; init; } = [];
    public PlanBag[] Bags { get; init; } = [];
    public PlanView[] Views { get; init; } = [];

    public PlanOpening Opening(string id) => Named(Openings, id, each => each.Id);

    public PlanThing Thing(string id) => Named(Things, id, each => each.Id);

    public PlanZone Zone(string id) => Named(Zones, id, each => each.Id);

    public PlanSpawns SpawnGroup(string id) => Named(Spawns, id, each => each.Id);

    /// <summary>
    /// A night whose evening is known: these pieces are always there, and one of each of these bags. What the plan draws
    /// beyond one evening is drawn still, of what goes with them.
    /// </summary>
    public LevelPlan On(string[] evening)
    {
        var known = Array.FindAll(Pieces, piece => evening.Contains(piece.Id));
        var left = Array.FindAll(
            Pieces,
            piece =>
                !Array.Exists(known, each => each.NeverWith.Contains(piece.Id) || piece.NeverWith.Contains(each.Id))
        );
        return this with
        {
            Civilians = Array.FindAll(
                Civilians,
                each => !Array.Exists(known, piece => piece.SendsHome.Contains(each.Id))
            ),
            Bags =
            [
                .. Bags.Select(bag =>
                        (
                            Bag: bag.Weights.ContainsKey(evening[0])
                                ? bag with
                                {
                                    Pick = bag.Pick - 1,
                                    PickAt = bag.PickAt.ToDictionary(at => at.Key, at => at.Value - 1),
                                    Empty = 0,
                                }
                            : evening.Contains(bag.Id) ? bag with { Pick = 1 }
                            : bag,
                            Lots: left.Except(known).Where(piece => bag.Weights.ContainsKey(piece.Id))
                        )
                    )
                    .Where(each => each.Lots.Any())
                    .Select(each =>
                        each.Bag with
                        {
                            Weights = each.Lots.ToDictionary(piece => piece.Id, piece => each.Bag.Weights[piece.Id]),
                        }
                    ),
            ],
            Pieces = Array.ConvertAll(
                left,
                piece =>
                    piece with
                    {
                        NeverWith = Array.FindAll(piece.NeverWith, id => Array.Exists(left, each => each.Id == id)),
                    }
            ),
        };
    }

    private T Named<T>(T[] all, string id, Func<T, string> idOf) =>
        Array.Find(all, each => idOf(each) == id)
        ?? throw new KeyNotFoundException($"{Name} has no '{id}', only: {string.Join(", ", all.Select(idOf))}.");
}

internal sealed record PlanStorey(string Name, float Low, float High);

/// <summary>A way that walking does not cover: a jump, drop, climb, vault or rappel for "all", "crew" or "police".</summary>
internal sealed record PlanLink(
    string Id,
    string Kind,
    Vector3 From,
    Vector3 To,
    string Who,
    bool LeadsBack,
    float Seconds,
    string[] Opens
)
{
    private const float LongestInView = 3;

    /// <summary>It leads through walls or floors, such as a lift or a chute, where nobody is seen on his way.</summary>
    public bool IsHidden => Who == "crew" && (To - From).Flat.Length() > LongestInView;
}

/// <summary>Something that is used or picked up. Loot is worth <see cref="Value"/> thousands for each of its units.</summary>
internal sealed record PlanThing(string Id, string Type, Vector3 At)
{
    /// <summary>The heading of its back.</summary>
    public float Look { get; init; }
    public bool IsTurned { get; init; }
    public float HoldSeconds { get; init; }
    public string? Gives { get; init; }
    public string? Needs { get; init; }
    public string? Action { get; init; }
    public int Value { get; init; }
    public int Weight { get; init; }
    public int Count { get; init; }
}

/// <summary>A camera, a posted guard or a civilian, who sees <paramref name="Angle"/> degrees wide.</summary>
internal sealed record PlanWatcher(string Id, Pose Pose, float Angle, float Reach, Difficulty[] Except)
{
    /// <summary>What a civilian does at his place, if not what his like do.</summary>
    public string? Work { get; init; }

    /// <summary>Where else a civilian spends his time, and the name of what he does there, if it is anything.</summary>
    public (Pose Pose, string? Work)[] Stops { get; init; } = [];
}

/// <summary>Waypoints by their names, and each step that a guard may take from one to another.</summary>
internal sealed record PlanPatrol(
    int Zone,
    string Name,
    int Guards,
    Difficulty[] Except,
    Dictionary<string, (Pose Pose, string Kind)> Points,
    (string From, string To)[] Ways
);

internal sealed record PlanSpawns(string Id, int Team, MatchModeCategory[] Modes, Pose[] Points, Difficulty[] Except);

/// <summary>A volume that notices who enters it.</summary>
internal sealed record PlanZone(string Id, string Kind, Bounds Bounds, string? Value);

/// <summary>Objects that some matches have and others not; <paramref name="Pick"/> of them, if it is given.</summary>
internal sealed record PlanPiece(
    string Id,
    Difficulty[] Except,
    string[] NeverWith,
    (string What, Pose Pose)[] Placements,
    int? Pick
)
{
    /// <summary>Civilians who are not there in the contracts that this piece is known for.</summary>
    public string[] SendsHome { get; init; } = [];
}

/// <summary>A draw among pieces by their weights, with one blank of the weight <paramref name="Empty"/>.</summary>
internal sealed record PlanBag(
    string Id,
    int Pick,
    Dictionary<Difficulty, int> PickAt,
    int Empty,
    Dictionary<string, int> Weights
);

/// <summary>A line of sight that nothing may break, between two points of the floor.</summary>
internal sealed record PlanView(string Id, Vector3 From, Vector3 To);
