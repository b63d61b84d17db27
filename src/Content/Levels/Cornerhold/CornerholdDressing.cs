/*
 * Chooses how each room of the level looks and what fills it, by overriding the hooks of Dressing.
 * Most hooks are switches over a room's id, use, sky and floor, or over the kind of a solid, and
 * the first arm that matches wins, so named cases must stay above general ones. StyleOf and Dress
 * test sky, guests and depth in the same order, which keeps a room's surfaces and its contents in
 * agreement. The drawing itself is mostly passed on to the other Cornerhold classes as method
 * references, while small pieces are drawn here in lambdas. The strings must match the ids and
 * kinds of the plan, since an unknown one quietly falls through to a general arm.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Plum and ivory: dark clothes show against the panels, faces against the paper. Everything hangs in its own light.</summary>
internal sealed class CornerholdDressing : Dressing
{
    /// <summary>
    /// Shared by the house fronts in WallHeight, so that they end on one line; the south side of
    /// the quay adds 3.4 and reaches 13.8.
    /// </summary>
    public const float Eaves = 10.4f;
    /// <summary>
    /// The height at which the quay and its steps mirror, below zero because the water lies under
    /// street level.
    /// </summary>
    public const float Water = -4.1f;

    /// <summary>
    /// Has to stay above Guests: static fields are initialised in the order they are written, and
    /// Guests reads Ivory while it is being built. Placed below, it would hand over a value not yet
    /// set.
    /// </summary>
    public static readonly Paint Ivory = Palette.Plain(0xE2D6C2, 0.5f);
    public static readonly Paint Plum = Palette.Cloth.Tinted(0x681E34);

    /// <summary>
    /// The four styles from here on are starting points. StyleOf changes them through with, which
    /// makes a copy, so one room's changes never reach another.
    /// </summary>
    private static readonly RoomStyle Guests = new(
        Palette.Parquet.Tinted(0xB07C50),
        Surface.Wood,
        Palette.Wallpaper.Tinted(0x664858),
        Palette.Plaster,
        Ivory
    )
    {
        Dado = Ivory,
        IsPanelled = true,
        Cornice = 0.28f,
        TexelsPerMetre = 7,
    };

    private static readonly RoomStyle Staff = new(
        Palette.Boards.Shaded(0.7f),
        Surface.Wood,
        Palette.Plaster.Tinted(0xC8BEAE),
        Palette.Plaster,
        Palette.Walnut
    )
    {
        Dado = Palette.Plaster.Tinted(0x5E4458),
        DadoHeight = 1.2f,
        Beams = new(Palette.Walnut.Shaded(0.7f)),
    };

    private static readonly RoomStyle Cellar = new(
        Palette.Paving.Tinted(0x8A8478),
        Surface.Concrete,
        Palette.Brick.Tinted(0xA89488),
        Palette.Brick.Tinted(0x7A6C64),
        Palette.Limestone.Shaded(0.7f)
    );

    /// <summary>
    /// Mirrors is on here, so the quay and its steps inherit it and only need to give the height of
    /// the water.
    /// </summary>
    private static readonly RoomStyle Street = new(
        Palette.Asphalt,
        Surface.Concrete,
        Palette.Brick.Tinted(0xA8705E),
        Palette.Concrete,
        Palette.Limestone.Tinted(0xD4C6AC)
    )
    {
        Dado = Palette.GlazedTiles.Tinted(0x6C4A50),
        DadoHeight = 4.2f,
        Mirrors = true,
        TexelsPerMetre = 3,
    };

    /// <summary>
    /// Named rooms come first, then open sky, guests, rooms below zero, and Staff for what is left.
    /// The room "lots" has no arm of its own, so if it is indoors, not public and has its floor
    /// below zero, it becomes a Cellar.
    /// </summary>
    public override RoomStyle StyleOf(PlanRoom room) =>
        room.Id switch
        {
            "quay" or "quaysteps" => Street with
            {
                Floor = Palette.Paving.Tinted(0x8A8478),
                Dado = null,
                MirrorHeight = Water,
            },
            "rotunda" => Guests with { Floor = Palette.WhiteMarble, Underfoot = Surface.Marble, Mirrors = true },
            "salon" or "tea" => Guests with { Wall = Palette.Wallpaper.Tinted(0x5A7468) },
            "auctioneer" => Guests with { Dado = Palette.Walnut, Wall = Palette.Wallpaper.Tinted(0x76566C) },
            "workshop" => Staff with
            {
                Floor = Palette.Parquet.Tinted(0x98704C),
                Wall = Palette.Plaster.Tinted(0xA8B0A4),
                Dado = Palette.Walnut,
                IsPanelled = true,
            },
            "backstair" or "loading" => Staff with
            {
                Floor = Palette.Concrete.Tinted(0x8A8078),
                Underfoot = Surface.Concrete,
                Wall = Palette.Brick.Tinted(0xCCC2B2),
                Dado = Palette.Brick.Tinted(0x5E4458),
                Beams = room.Id == "loading" ? new(Palette.DarkSteel) : null,
            },
            "kitchen" => Staff with
            {
                Floor = Palette.FloorPlates.Tinted(0xB0B4B8),
                Underfoot = Surface.Marble,
                Wall = Palette.GlazedTiles.Tinted(0xDCDCD4),
            },
            "watergate" => Cellar with { Floor = Palette.Setts.Tinted(0x8A8478), Mirrors = true },
            "lowpass" => Cellar with
            {
                Wall = Palette.Brick.Tinted(0xD8CDBA),
                Dado = Palette.Brick.Tinted(0x644458),
                DadoHeight = 1.15f,
            },
            "strongroom" => new(
                Palette.FloorPlates.Tinted(0xB4B8BC),
                Surface.Marble,
                Palette.GlazedTiles.Tinted(0xE4E4DC),
                Palette.Plaster,
                Palette.DarkSteel
            )
            {
                Mirrors = true,
                TexelsPerMetre = 8,
            },
            _ when room.IsUnderSky => Street,
            _ when IsForGuests(room) => Guests,
            _ when room.Floor < 0 && room.Id != "backstair" => Cellar,
            _ => Staff,
        };

    /// <summary>
    /// Keyed on room and side together, so a single room can have walls of several heights: the
    /// quay has 13.8 to the south and 4.6 to the west. Any pair not listed gives 0.
    /// </summary>
    public override float WallHeight(PlanRoom room, Side side) =>
        (room.Id, side) switch
        {
            ("southstreet", Side.North) or ("weststreet", Side.East) or ("court", Side.West) => Eaves,
            ("quay", Side.South) => Eaves + 3.4f,
            ("quay", Side.West) or ("quaysteps", Side.East or Side.South) => 4.6f,
            ("court", Side.East) => 9,
            ("court", Side.North) => 1.2f,
            _ => 0,
        };

    /// <summary>
    /// Chairs, showcases and the rostrum face one way in whatever room they stand, but a bench is
    /// turned only in the workshop. Everything else is left to the base class.
    /// </summary>
    public override Side FrontOf(PlanSolid solid, PlanRoom room) =>
        (solid.Kind, room.Id) switch
        {
            ("chairs", _) => Side.North,
            ("showcase" or "rostrum", _) => Side.South,
            ("bench", "workshop") => Side.North,
            _ => base.FrontOf(solid, room),
        };

    /// <summary>
    /// Returns a surface together with the method that draws the piece. Some arms hold for one room
    /// or one use only: crates outside "lots", for instance, match nothing here and go to the base
    /// class. The guarded arm for secure shelves must come before the plain one, so that shelves
    /// longer in z than in x, such as 0.6 by 2.4, become picture racks and the rest become boxes.
    /// </summary>
    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room) =>
        (solid.Kind, room.Use) switch
        {
            ("chairs", _) => new(Surface.Carpet, CornerholdSale.Chairs),
            ("pallet", _) when room.Id == "loading" => new(Surface.Wood, CornerholdBackRooms.OpenCrate),
            ("crates", _) when room.Id == "lots" => new(Surface.Wood, CornerholdCellar.Lots),
            ("rack", _) when room.Id == "lots" => new(
                Surface.Wood,
                static (level, fit) => level.Shelves(fit, Palette.Oak, width => level.PledgeRow(width, fit.Random))
            ),
            ("shelves", RoomUse.Secure) when solid.Bounds.Size.Z > solid.Bounds.Size.X => new(
                Surface.Metal,
                CornerholdCellar.PictureRack
            ),
            ("shelves", RoomUse.Secure) => Furnishings.For("boxes", RoomUse.Secure),
            ("table", RoomUse.Secure) => new(
                Surface.Metal,
                static (level, fit) =>
                {
                    // The table is drawn to the full height of the fit, and the cloth lies on top
                    // of it, 0.004 thick and 0.06 in from each edge.
                    level.SteelTable(fit.Width, fit.Depth, fit.Height);
                    level
                        .Use(Palette.Cloth.Tinted(0x2A1C30))
                        .Block(
                            new(fit.Min.X + 0.06f, fit.Height, fit.Min.Z + 0.06f),
                            new(fit.Max.X - 0.06f, fit.Height + 0.004f, fit.Max.Z - 0.06f)
                        );
                }
            ),
            ("showcase", _) => new(null, CornerholdSale.Showcase),
            ("sculpture" or "statue", _) => new(Surface.Marble, CornerholdSale.Sculpture),
            ("plinth", _) => new(
                Surface.Marble,
                static (level, fit) => level.Use(Ivory).Block(fit.Min, fit.Max, 0.02f)
            ),
            ("bench", RoomUse.Public) => new(
                Surface.Carpet,
                static (level, fit) =>
                {
                    // Seat heights are fixed and fit.Height is not read: wood up to 0.36, then the
                    // cushion from there to 0.5. Both blocks use 0.36, so change them together.
                    level.Use(Palette.Walnut).Block(fit.Min, fit.Max with { Y = 0.36f }, 0.02f);
                    level.Use(Plum).Block(fit.Min with { Y = 0.36f }, fit.Max with { Y = 0.5f }, 0.05f);
                }
            ),
            ("tables", RoomUse.Public) => new(Surface.Wood, static (level, fit) => level.TeaTable(fit)),
            ("cabinets", _) => new(Surface.Wood, CornerholdSale.Drawers),
            ("boat shed", _) => new(Surface.Wood, CornerholdStreet.BoatShed),
            ("backdrop", _) => new(
                Surface.Wood,
                static (level, fit) =>
                {
                    level.Use(Palette.Plain(0xC8C6C0)).Block(fit.Min, fit.Max, 0.02f);
                    // The sheet runs on over the floor in the same paint. Centred 0.9 before the
                    // front with a depth of 1.8, it starts right at the backdrop's foot and
                    // reaches outside the fit.
                    level.Box(new(0, 0.006f, fit.Min.Z - 0.9f), new(fit.Width, 0.012f, 1.8f));
                    level
                        .Use(Palette.Iron)
                        .Cylinder(
                            new(fit.Min.X - 0.2f, fit.Height, 0),
                            new(fit.Max.X + 0.2f, fit.Height, 0),
                            0.05f,
                            10
                        );
                }
            ),
            ("kiosk" or "news stand", _) => new(Surface.Wood, CornerholdStreet.Kiosk),
            ("barrels", _) => new(Surface.Wood, CornerholdCellar.Barrels),
            ("boat", _) => new(Surface.Wood, CornerholdCellar.Skiff),
            ("coats", _) => new(Surface.Carpet, CornerholdSale.Coats),
            ("slab", _) => new(
                Surface.Wood,
                (level, fit) =>
                {
                    // This lambda reads room and so cannot be static like its neighbours. The body
                    // stops 0.05 short of the top, and the layer above fills that with the room's
                    // own floor, so the slab looks like a part of it.
                    level
                        .Use(room.Use == RoomUse.Public ? Ivory : Palette.Plaster)
                        .Block(fit.Min, fit.Max with { Y = fit.Height - 0.05f });
                    level.Use(fit.Style.Floor).Block(fit.Min with { Y = fit.Height - 0.05f }, fit.Max);
                }
            ),
            _ => base.PieceFor(solid, room),
        };

    public override void Frame(LevelBuilder level, PlanOpening opening, RoomStyle style)
    {
        // Only a grille is treated differently; other openings keep the frame of the base class.
        if (opening.Kind != OpeningKind.Grille)
        {
            base.Frame(level, opening, style);
            return;
        }

        // An open gallery: a rail to lean on, and nothing above it.
        var hole = opening.Hole;
        level.Doorway(hole, Ivory);
        // Moves the origin to the sill, so the rail can run from minus half to plus half of the
        // width: -1.5 to 1.5 for a hole 3 wide. The frame closes when the method ends.
        using var sill = level.At(hole.Sill);
        level.Railing(new(-hole.Width / 2, 0, 0), new(hole.Width / 2, 0, 0));
    }

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        // Picks one method and runs it once. The empty action for open sky stands before the guest
        // test, as a public place outdoors would otherwise be furnished like a guest room. The
        // backstair is kept out of the cellar arm, so it goes to CornerholdBackRooms even if its
        // floor is below zero. CornerholdCellar.Draw then looks at the id again by itself.
        Action<LevelBuilder, PlanRoom> dress = room.Id switch
        {
            "southstreet" => CornerholdStreet.Draw,
            "weststreet" => CornerholdStreet.West,
            "court" => CornerholdStreet.Court,
            "quay" => CornerholdStreet.Quay,
            "quaysteps" => CornerholdStreet.Steps,
            "hall" => CornerholdSale.Hall,
            "rotunda" => CornerholdSale.Rotunda,
            "workshop" => CornerholdSale.Workshop,
            _ when room.IsUnderSky => (_, _) => { },
            _ when IsForGuests(room) => CornerholdSale.GuestRoom,
            _ when room.Floor < 0 && room.Id != "backstair" => CornerholdCellar.Draw,
            _ => CornerholdBackRooms.Draw,
        };
        dress(level, room);
    }

    /// <summary>The east gallery looks into the sale room like the others, though only staff may stand in it.</summary>
    private static bool IsForGuests(PlanRoom room) => room.Use == RoomUse.Public || room.Id == "eastgallery";

    /// <summary>
    /// The arm that returns nothing covers open sky and guest rooms, so the quay, the court and the
    /// auctioneer's room must be named above it to have anything on their walls if they fall under
    /// either. The strongroom likewise has to come before the test for rooms below zero, or it
    /// would get the general cellar list.
    /// </summary>
    public override WallThing[] HungIn(PlanRoom room) =>
        room.Id switch
        {
            "quay" or "quaysteps" => [WorkWalls.Rope, WorkWalls.Vent],
            "court" => [WorkWalls.Bill, WorkWalls.Rope, WorkWalls.BlindWindow, WorkWalls.Meter, WorkWalls.Vent],
            "loading" or "kitchen" or "switch" => WorkWalls.Indoors,
            "auctioneer" => [OfficeWalls.Photographs, OfficeWalls.Map],
            _ when room.IsUnderSky || IsForGuests(room) => [],
            "backstair" => [OfficeWalls.NoticeBoard, WorkWalls.Extinguisher, OfficeWalls.Telephone],
            "lift" => [OfficeWalls.BinderShelf, WorkWalls.Tools, OfficeWalls.Telephone],
            "strongroom" => [WorkWalls.Vent, OfficeWalls.Keys, OfficeWalls.Telephone],
            _ when room.Floor < 0 => WorkWalls.Cellar,
            _ => OfficeWalls.All,
        };

    /// <summary>
    /// Works on the level as a whole and gets no room, so the boxes are in plan coordinates and
    /// must be moved by hand when a street moves.
    /// </summary>
    public override void Finish(LevelBuilder level)
    {
        (level.Atmosphere.Stars, level.Atmosphere.Clouds, level.Atmosphere.SkyLight) = (0.3f, 0.5f, 6.5f);

        // Whoever stands where a street widens sees all that the street has, and over its end the bank of the canal.
        level.LookThrough(Bounds.Around(new(42.65f, 8, -6), new(6, 16, 30)));
        level.LookThrough(Bounds.Around(new(-15.65f, 8, 31), new(8, 16, 16)));
        // Given by two corners, unlike the others, which are set around a centre. It reaches down
        // to -10, well below Water at -4.1.
        level.LookThrough(new(new(40, -10, 11), new(50, 16, 13)));
        level.LookThrough(Bounds.Around(new(41.35f, 8, 33), new(3, 24, 38)));
    }
}
