/*
 * Decides how the rooms of this level look: materials, wall heights, furniture for the solids of
 * the plan, wall hangings, and the sky. It overrides the hooks of Dressing, and most of them
 * choose by the room's id or the solid's kind, with a general case or the base class for what
 * isn't named. The geometry itself is drawn by GranitevaultStone, GranitevaultWorks and
 * GranitevaultYard. Ids and kinds are plain strings that must match the plan, and a misspelt one
 * falls through to the general case without an error.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Dry, grey-blue and snowed on above; every step down is a little warmer, until only the gold is.</summary>
internal sealed class GranitevaultDressing : Dressing
{
    /// <summary>
    /// StyleOf gives it to rooms under the sky, and "cut" gets a copy with snow on its floor.
    /// </summary>
    private static readonly RoomStyle Outdoors = new(
        Palette.Asphalt.Tinted(0x8E939C),
        Surface.Concrete,
        Palette.Granite,
        Palette.Granite,
        Palette.Granite.Shaded(0.7f)
    )
    {
        Mirrors = true,
        TexelsPerMetre = 3,
    };

    /// <summary>
    /// The base for indoor rooms that aren't below ground, and for the pump rooms and "powder"
    /// wherever they lie.
    /// </summary>
    private static readonly RoomStyle Works = new(
        Palette.Concrete.Shaded(0.75f),
        Surface.Concrete,
        Palette.Plaster.Tinted(0xB4B0A2),
        Palette.Concrete.Shaded(0.7f),
        Palette.DarkSteel
    )
    {
        Dado = Palette.GlazedTiles.Tinted(0x5A6E62),
        DadoHeight = 1.6f,
        TexelsPerMetre = 5,
        Beams = new(Palette.Plain(0x46585A, 0.5f), Spacing: 3),
    };

    /// <summary>
    /// The base for rooms with a negative floor that StyleOf doesn't name otherwise.
    /// </summary>
    private static readonly RoomStyle Deep = new(
        Palette.Granite.Shaded(0.75f),
        Surface.Concrete,
        Palette.Granite.Shaded(0.85f),
        Palette.Granite.Shaded(0.6f),
        Palette.Granite.Shaded(0.6f)
    )
    {
        TexelsPerMetre = 5,
    };

    /// <summary>
    /// The first arm that fits wins, so named rooms stand before the tests for sky and depth. The
    /// three rooms with parquet come after those tests and get it only with a roof and at floor 0
    /// or higher. A with expression makes a copy, so the shared styles stay as they are.
    /// </summary>
    public override RoomStyle StyleOf(PlanRoom room) =>
        room.Id switch
        {
            "cut" => Outdoors with { Floor = GranitevaultStone.Snow, Mirrors = false },
            "crane" => Works with { Beams = null },
            "pumpwest" or "pumpeast" => Works with
            {
                Floor = Palette.FloorPlates.Tinted(0x8C949C),
                Wall = Palette.GlazedTiles.Tinted(0xD8DCD8),
                Dado = Palette.GlazedTiles.Tinted(0x5A626E),
                Mirrors = true,
            },
            "powder" => Works with
            {
                Floor = Palette.Oak.Shaded(0.6f),
                Underfoot = Surface.Wood,
                Wall = Palette.Oak.Shaded(0.75f),
                Dado = Palette.Oak.Shaded(0.6f),
                Ceiling = Palette.Oak.Shaded(0.5f),
                Beams = new(Palette.Oak.Shaded(0.4f)),
            },
            "nave" => Deep with
            {
                Floor = Palette.BlackMarble.Tinted(0x6A6E78),
                Underfoot = Surface.Marble,
                Wall = Palette.Granite,
                Mirrors = true,
                TexelsPerMetre = 4,
            },
            "drain" or "culvert" => Deep with
            {
                Floor = Palette.Paving.Tinted(0x66726E),
                Wall = Palette.Brick.Tinted(0x7A8480),
                Ceiling = Palette.Brick.Tinted(0x5A6460),
                Beams = new(Palette.Brick.Tinted(0x6A7470), Spacing: 2.4f, Width: 0.45f, Depth: 0.3f),
                Mirrors = true,
            },
            _ when room.IsUnderSky => Outdoors,
            _ when room.Floor < 0 => Deep,
            "shift" or "gatehouse" or "lockers" => Works with
            {
                Floor = Palette.Parquet.Shaded(0.7f),
                Underfoot = Surface.Wood,
            },
            _ => Works,
        };

    /// <summary>
    /// The order matters for "busstand": its south side is caught by the first arm with 5.4, and
    /// its other sides get 8. Rooms and sides that aren't named return 0.
    /// </summary>
    public override float WallHeight(PlanRoom room, Side side) =>
        (room.Id, side) switch
        {
            ("yard", Side.North) or ("westlane", Side.East) or ("busstand", Side.South) => 5.4f,
            ("haulroad", Side.West) => 5.4f,
            ("busstand", _) => 8,
            ("cut", _) => 17,
            _ => 0,
        };

    /// <summary>Carts go up and down them.</summary>
    public override Paint? BattensOf(PlanRoom room) =>
        room.Id is "throat" or "powderway" ? Palette.Oak.Shaded(0.4f) : default(Paint?);

    public override Side FrontOf(PlanSolid solid, PlanRoom room) =>
        solid.Kind is "desk" ? Side.South : base.FrontOf(solid, room);

    /// <summary>
    /// Pairs a surface with the drawing for a kind of solid. Arms with a room condition stand
    /// before the plain arm of the same kind: a "pillar" in "drain" is a sewer pier, and anywhere
    /// else a stone one. A "rack" outside "nave" has no arm here and goes to the base class, while
    /// "racks" is a kind of its own. The stone blocks need a lambda that captures the room, because
    /// snow depends on its sky.
    /// </summary>
    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room) =>
        solid.Kind switch
        {
            "granite" or "blocks" or "granite block" or "slabs" or "rubble" => new(
                Surface.Concrete,
                (level, fit) => GranitevaultStone.Block(level, fit, isSnowed: room.IsUnderSky)
            ),
            "pillar" when room.Id == "drain" => new(Surface.Concrete, GranitevaultWorks.SewerPier),
            "pillar" or "buttress" => new(Surface.Concrete, GranitevaultStone.Pillar),
            "column" => new(
                Surface.Metal,
                static (level, fit) =>
                {
                    // A steel section like an H: two plates 0.12 thick at the ends in x, and a web
                    // between them. The web is 0.2 shorter than the whole, not 0.24, so it runs
                    // 0.02 into either plate and leaves no slit.
                    level.Use(Palette.Plain(0x46585A, 0.5f)).Block(fit.Min, fit.Max with { X = fit.Min.X + 0.12f });
                    level.Block(fit.Min with { X = fit.Max.X - 0.12f }, fit.Max);
                    level.Box(new(0, fit.Height / 2, 0), new(fit.Width - 0.2f, fit.Height, 0.12f));
                }
            ),
            "racks" => new(
                Surface.Wood,
                static (level, fit) => level.Shelves(fit, Palette.Oak, width => level.ParcelRow(width, fit))
            ),
            "rack" when room.Id == "nave" => new(Surface.Metal, GranitevaultStone.Chests),
            "gold" => new(Surface.Metal, GranitevaultStone.Hoard),
            "tipper" => new(Surface.Metal, static (level, fit) => GranitevaultStone.Lorry(level, fit, 0x6E6458)),
            "lorry" => new(Surface.Metal, static (level, fit) => GranitevaultStone.Lorry(level, fit, 0x54687A)),
            "staff bus" => new(Surface.Metal, GranitevaultStone.Bus),
            "crane leg" => new(Surface.Metal, GranitevaultStone.Lattice),
            "barrier" => new(Surface.Metal, GranitevaultStone.Barrier),
            "scales" => new(Surface.Wood, GranitevaultStone.Scales),
            "valves" => new(Surface.Metal, static (level, fit) => level.Pipes(fit)),
            "cable drum" => new(Surface.Wood, static (level, fit) => level.Spool(fit, Palette.Rubber)),
            "mine cart" or "ore bins" => new(Surface.Metal, GranitevaultStone.Tub),
            "flat wagon" => new(Surface.Metal, GranitevaultStone.Wagon),
            "basket" => new(Surface.Metal, static (level, fit) => level.Skip(fit)),
            "model" => new(Surface.Wood, GranitevaultWorks.Model),
            "sandbags" => new(Surface.Concrete, GranitevaultStone.Sandbags),
            "water" => new(Surface.Concrete, GranitevaultStone.Channel),
            "props" => new(
                Surface.Wood,
                static (level, fit) =>
                {
                    // Four by four makes 16 round posts from the floor to the full height. The
                    // shade is drawn inside the loops, so they differ from one another.
                    foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 4))
                    foreach (var z in Paths.Spread(fit.Min.Z, fit.Max.Z, 4))
                        level
                            .Use(Palette.Oak.Shaded(fit.Random.Range(0.5f, 0.75f)))
                            .Cylinder(new(x, 0, z), new(x, fit.Height, z), 0.13f, 8);
                }
            ),
            _ => base.PieceFor(solid, room),
        };

    public override void Frame(LevelBuilder level, PlanOpening opening, RoomStyle style)
    {
        // Openings of this kind get rough stones around them instead of a regular frame. Finish
        // darkens the same ones.
        if (opening.Kind == OpeningKind.Wall)
            GranitevaultStone.LooseEdge(level, opening.Hole);
        else
            base.Frame(level, opening, style);
    }

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        // Rooms without an entry get GranitevaultWorks.Room, so a new room of the plan is dressed
        // without a change here.
        Action<LevelBuilder, PlanRoom> dress = room.Id switch
        {
            "yard" => GranitevaultYard.Draw,
            "haulroad" => GranitevaultYard.HaulRoad,
            "westlane" => GranitevaultYard.Lane,
            "busstand" => GranitevaultYard.BusStand,
            "cut" => GranitevaultYard.Cut,
            "crane" => GranitevaultWorks.Hall,
            "throat" => GranitevaultWorks.Throat,
            "nave" => GranitevaultWorks.Nave,
            _ => GranitevaultWorks.Room,
        };
        dress(level, room);
    }

    /// <summary>
    /// "nave", "throat" and "powderway" are named with an empty list, since one of them with a
    /// negative floor would otherwise get the things for mines. "drain" and "culvert" stand before
    /// that test for the same reason, to keep a selection of their own.
    /// </summary>
    public override WallThing[] HungIn(PlanRoom room) =>
        room.Id switch
        {
            "nave" or "throat" or "cut" or "westlane" or "busstand" => [],
            "yard" or "haulroad" => [WorkWalls.Meter, WorkWalls.Rope, WorkWalls.Vent, WorkWalls.DrillSteels],
            "shift" or "gatehouse" or "lockers" => [.. OfficeWalls.All, WorkWalls.Helmets],
            "powderway" => [],
            "drain" or "culvert" => [WorkWalls.Risers, WorkWalls.FuseBox, WorkWalls.HoseReel, WorkWalls.Vent],
            _ when room.Floor < 0 => WorkWalls.Mine,
            _ => [.. WorkWalls.Indoors, WorkWalls.Helmets],
        };

    public override void Finish(LevelBuilder level)
    {
        // The level's own atmosphere is changed in place, so nothing has to be handed back.
        var sky = level.Atmosphere;
        (sky.Zenith, sky.Horizon) = (Color.Hex(0x060C20), Color.Hex(0x22345C));
        (sky.SkyLight, sky.Clouds, sky.Stars, sky.MoonIntensity) = (9, 0.1f, 1, 0.22f);
        (sky.FogColor, sky.FogDensity) = (Color.Hex(0x1C2A48), 0.007f);

        // From the bus stand one sees the haul road's rocks over the roofs.
        level.LookThrough(new(new(59.99f, 8, 2), new(60.01f, 16, 16.6f)));
        // The same condition as in Frame, so what goes dark are the holes with the loose stone
        // edges.
        level.Darken(
            Granitevault.Plan.Openings.Where(static way => way.Kind == OpeningKind.Wall).Select(static way => way.Hole)
        );
    }
}
