/*
 * Builds a LevelPlan from an embedded JSON plan. Read parses the text, the constructor settles the
 * halves and reads the rooms, and Plan then reads the rest. A plan with a "turn" is drawn for one
 * side only: All runs each reader once per half, and the half turns points and headings about the
 * pivot. Points without a height are set on the ground of the room around them, so everything but
 * the rooms relies on the rooms being there already.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Engine.Mathematics;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Levels;

/// <summary>Reads the plans in the folder "Data". Notes, beats and lanes are for designers, and are passed over.</summary>
internal sealed partial class PlanReader
{
    private const float ZoneHeight = 2.4f;

    private readonly JsonNode _text;
    /// <summary>
    /// The plan as drawn comes first, then its turned half if there is one.
    /// </summary>
    private readonly PlanHalf[] _halves;
    private readonly PlanRoom[] _rooms;

    private PlanReader(JsonNode text)
    {
        _text = text;
        // Only a "turn" of exactly two numbers, x and z, gives a second half. This must come
        // before the rooms, as reading them goes through the halves.
        _halves = text["turn"]?.RowNumbers() is [var x, var z] ? [default, new(new(x, 0, z))] : [default];
        _rooms = All("rooms", Room);
    }

    public static LevelPlan Read(string name)
    {
        using var stream =
            typeof(PlanReader).Assembly.GetManifestResourceStream($"Plans/{name}")
            ?? throw new FileNotFoundException($"There is no plan '{name}'.");
        var lenient = new JsonDocumentOptions
        {
            AllowTrailingCommas = true,
            CommentHandling = JsonCommentHandling.Skip,
        };
        // Designers may leave comments and trailing commas in a plan, which strict JSON would
        // refuse.
        return new PlanReader(JsonNode.Parse(stream, documentOptions: lenient)!).Plan();
    }

    /// <summary>
    /// Storeys, pieces and bags are read once and not through All. A piece goes through the halves
    /// itself, so that its places in both stay one piece.
    /// </summary>
    private LevelPlan Plan() =>
        new(_text.Word("name"), _text.Word("title"))
        {
            Turn = _halves[^1].Pivot,
            Storeys =
            [
                .. _text
                    .Each("storeys")
                    .Select(each => new PlanStorey(each.Word("name"), each.Number("low"), each.Number("high"))),
            ],
            Rooms = _rooms,
            Openings = All("openings", Opening),
            Links = All("links", Link),
            Things = All("things", Thing),
            Cameras = All("cameras", Watcher),
            Posts = All("posts", Watcher),
            Civilians = All("civilians", Watcher),
            Patrols = All("patrols", Patrol),
            Spawns = All("spawns", Spawns),
            Zones = All("zones", Zone),
            Pieces = [.. _text.Each("pieces").Select(Piece)],
            Bags = [.. _text.Each("bags").Select(Bag)],
            Views = All(
                "views",
                (view, half) => new PlanView(half.Id(view), Point(view, "from", half), Point(view, "to", half))
            ),
        };

    /// <summary>
    /// The items as drawn come first, in the plan's order, and the turned copies after them. Those
    /// marked "once" are not copied: three items with one such among them give five.
    /// </summary>
    private T[] All<T>(string key, Func<JsonNode, PlanHalf, T> read) =>
        [
            .. from half in _halves
            from item in _text.Each(key)
            where !(half.IsTurned && item.Is("once"))
            select read(item, half),
        ];

    private Vector3 Point(JsonNode item, string key, PlanHalf half) => Point(item.Required(key).RowNumbers(), half);

    /// <summary>Without a height, a point stands in that room over it whose floor is nearest to the ground floor.</summary>
    private Vector3 Point(float[] numbers, PlanHalf half)
    {
        if (numbers is [var x, var y, var z])
            return half.Point(x, y, z);

        // The two numbers are x and z. Covers ignores the point's height, so rooms above each
        // other all match: with the ground at 0, a floor at 0 wins over one at 3.5. GroundAt then
        // lifts the point onto a landing or ramp, and a point outside every room stays at ground
        // height.
        var point = half.Point(numbers[0], _text.Number("ground"), numbers[1]);
        var room = _rooms.Where(room => room.Covers(point)).MinBy(room => MathF.Abs(room.Floor - point.Y));
        return point with { Y = room?.GroundAt(point) ?? point.Y };
    }

    /// <summary>From a point's numbers followed by a heading.</summary>
    private Pose Facing(float[] numbers, PlanHalf half) =>
        new(Point(numbers[..^1], half), Quaternion.Euler(0, half.Heading(numbers[^1])));

    private PlanLink Link(JsonNode link, PlanHalf half) =>
        new(
            half.Id(link),
            link.Word("kind"),
            Point(link, "from", half),
            Point(link, "to", half),
            (string?)link["who"] ?? "all",
            link.Is("back"),
            link.Number("seconds", 1.5f),
            link.Words("opens")
        );

    /// <summary>
    /// The type is compared with class names when set pieces are made, and IsTurned then tells
    /// whose safe it is.
    /// </summary>
    private PlanThing Thing(JsonNode thing, PlanHalf half) =>
        new(half.Id(thing), thing.Word("type"), Point(thing, "at", half))
        {
            Look = half.Heading(thing.Number("look")),
            IsTurned = half.IsTurned,
            HoldSeconds = thing.Number("hold"),
            Gives = (string?)thing["gives"],
            Needs = (string?)thing["needs"],
            Action = (string?)thing["action"],
            Value = (int)thing.Number("value"),
            Weight = (int)thing.Number("weight"),
            Count = (int)thing.Number("count", 1),
        };

    /// <summary>
    /// Cameras, posts and civilians are all read here. The look is put after the numbers of "at"
    /// because Facing takes the last number as the heading, whether two or three come before it.
    /// </summary>
    private PlanWatcher Watcher(JsonNode watcher, PlanHalf half) =>
        new(
            half.Id(watcher),
            Facing([.. watcher.Required("at").RowNumbers(), watcher.Number("look")], half),
            watcher.Number("angle", 90),
            watcher.Number("reach", 18),
            watcher.Choices<Difficulty>("except")
        )
        {
            Work = (string?)watcher["does"],
            Stops =
            [
                .. watcher
                    .Each("stops")
                    .Select(stop => (Facing(stop.RowNumbers(), half), stop.RowWords().FirstOrDefault())),
            ],
        };

    /// <summary>
    /// The order of the points matters: guards start at the first ones, one at each. Each point has
    /// its numbers, ending in a heading, and a word.
    /// </summary>
    private PlanPatrol Patrol(JsonNode patrol, PlanHalf half) =>
        new(
            (int)patrol.Number("zone"),
            patrol.Word("name"),
            (int)patrol.Number("guards", 1),
            patrol.Choices<Difficulty>("except"),
            patrol
                .Members("points")
                .ToDictionary(stop => stop.Key, stop => (Facing(stop.Value.RowNumbers(), half), stop.Value.RowWord())),
            [.. patrol.Word("ways").Split(',', StringSplitOptions.TrimEntries).SelectMany(Steps)]
        );

    /// <summary>In a chain, a-b is walked both ways and a&gt;b one way.</summary>
    private static IEnumerable<(string, string)> Steps(string chain)
    {
        // There is one stop more than there are joints, and joint i lies between stops i and i +
        // 1. So "a-b>c" gives a to b, b to a and b to c. A stop's name can therefore hold neither
        // sign.
        var stops = chain.Split('-', '>');
        foreach (var (i, joint) in chain.Where(letter => letter is '-' or '>').Index())
        {
            yield return (stops[i], stops[i + 1]);
            if (joint == '-')
                yield return (stops[i + 1], stops[i]);
        }
    }

    private PlanSpawns Spawns(JsonNode group, PlanHalf half) =>
        new(
            half.Id(group),
            (int)group.Number("team") switch
            {
                3 when half.IsTurned => 4,
                var team => team,
            },
            group["modes"] is null ? [MatchModeCategory.Heist] : group.Choices<MatchModeCategory>("modes"),
            [.. group.Each("points").Select(point => Facing(point.RowNumbers(), half))],
            group.Choices<Difficulty>("except")
        );

    private PlanZone Zone(JsonNode zone, PlanHalf half)
    {
        var sides = zone.Required("box").RowNumbers();
        // Without a floor of its own, a zone begins at the ground under its middle: sides 2, 4, 6
        // and 10 give the point (4, 7). The middle is passed as drawn, since Point turns it.
        var floor = zone.Number("floor", Point([(sides[0] + sides[2]) / 2, (sides[1] + sides[3]) / 2], half).Y);
        return new(
            half.Id(zone),
            zone.Word("kind"),
            half.Box(sides, floor, floor + ZoneHeight),
            (string?)zone["value"]
        );
    }

    private PlanPiece Piece(JsonNode piece) =>
        new(
            piece.Word("id"),
            piece.Choices<Difficulty>("except"),
            piece.Words("neverWith"),
            [
                .. from half in _halves
                from row in piece.Each("place")
                select (row.RowWord(), Facing(row.RowNumbers(), half)),
            ],
            (int?)piece["pick"]
        )
        {
            SendsHome = piece.Words("sendsHome"),
        };

    /// <summary>
    /// The keys of "pickAt" must be names of Difficulty, spelt with the same capitals, or parsing
    /// throws.
    /// </summary>
    private static PlanBag Bag(JsonNode bag) =>
        new(
            bag.Word("id"),
            (int)bag.Number("pick", 1),
            bag.Members("pickAt").ToDictionary(each => Enum.Parse<Difficulty>(each.Key), each => (int)each.Value),
            (int)bag.Number("empty"),
            bag.Members("of").ToDictionary(each => each.Key, each => (int)each.Value)
        );
}
