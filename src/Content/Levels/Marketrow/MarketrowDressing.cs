/*
 * Answers a plan's questions about how each room of the bank should look: floor and wall styles,
 * wall heights, furniture, door frames, wall hangings and the method that dresses it. Nearly all
 * answers are switches on room ids, so an id renamed in the plan falls silently through to a
 * default arm. The styles are shared static records, and variants are copies made by `with`. The
 * actual drawing is handed on to the other Marketrow classes, and Finish sets what holds for the
 * whole level.
 */
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Warm and blue before the counters, cold behind them, and gold at the very end.</summary>
internal sealed class MarketrowDressing : Dressing
{
    /// <summary>
    /// Heights above the level's zero, not above a room's floor; WallHeight does the conversion.
    /// </summary>
    public const float Parapet = 5.2f;
    public const float UpperWalls = 8.6f;

    private static readonly RoomStyle Hall = new(
        Palette.MarbleFloor,
        Surface.Marble,
        Palette.BluePlaster,
        Palette.Plaster,
        Palette.BlackMarble
    )
    {
        Dado = Palette.Walnut,
        IsPanelled = true,
        Mirrors = true,
        TexelsPerMetre = 8,
    };

    /// <summary>
    /// The floor keeps the black marble's look but borrows the floor plates' finish.
    /// </summary>
    private static readonly RoomStyle Strong = new(
        Palette.BlackMarble with
        {
            Finish = Palette.FloorPlates.Finish,
        },
        Surface.Marble,
        Palette.GlazedTiles,
        Palette.Concrete,
        Palette.DarkSteel
    )
    {
        Dado = Palette.GlazedTiles.Tinted(0x3E6080),
        DadoHeight = 1.2f,
        Mirrors = true,
        TexelsPerMetre = 10,
    };

    /// <summary>
    /// Copied from Strong, so it must stay below it: static fields are initialised in the order
    /// they are written, and Strong would still be null further up. Floor, mirrors and texel
    /// density carry over; setting Dado to null removes the coloured lower wall.
    /// </summary>
    private static readonly RoomStyle Treasure = Strong with
    {
        Wall = Palette.Concrete.Tinted(0x5E626A),
        Ceiling = Palette.Concrete.Tinted(0x74767C),
        Dado = null,
    };

    private static readonly RoomStyle Counting = new(
        Palette.FloorPlates.Tinted(0x8A9088),
        Surface.Concrete,
        Palette.GlazedTiles.Tinted(0xC6CEB8),
        Palette.Plaster,
        Palette.DarkSteel
    )
    {
        Dado = Palette.GlazedTiles.Tinted(0x3C6450),
        DadoHeight = 1.3f,
        TexelsPerMetre = 7,
    };

    private static readonly RoomStyle Bay = new(
        Palette.Concrete.Shaded(0.75f),
        Surface.Concrete,
        Palette.Brick.Tinted(0xC8C4BC),
        Palette.Concrete.Shaded(0.8f),
        Palette.DarkSteel
    )
    {
        Dado = Palette.Brick.Tinted(0x2E5068),
        DadoHeight = 1.4f,
    };

    private static readonly RoomStyle Staff = new(
        Palette.Parquet.Shaded(0.7f),
        Surface.Wood,
        Palette.Plaster,
        Palette.Plaster,
        Palette.Walnut
    )
    {
        Dado = Palette.BluePlaster,
        DadoHeight = 1.2f,
        Beams = new(Palette.Plaster.Shaded(0.72f)),
    };

    /// <summary>Waxed every night, so that each lamp shines twice.</summary>
    private static readonly RoomStyle Passage = Staff with
    {
        Floor = Palette.Parquet.Shaded(0.6f),
        Wall = Palette.Plaster.Tinted(0xB4B6A2),
        Mirrors = true,
    };

    private static readonly RoomStyle Gentlemen = new(
        Palette.Parquet,
        Surface.Wood,
        Palette.Wallpaper,
        Palette.Plaster,
        Palette.Walnut
    )
    {
        Dado = Palette.Walnut,
        IsPanelled = true,
        Cornice = 0.22f,
        TexelsPerMetre = 8,
    };

    private static readonly RoomStyle Washroom = Staff with
    {
        Floor = Palette.FloorPlates.Tinted(0xB0B4B8),
        Underfoot = Surface.Marble,
        Wall = Palette.GlazedTiles.Tinted(0xD8DCD8),
        Dado = Palette.GlazedTiles.Tinted(0x4A7A84),
        Mirrors = true,
        TexelsPerMetre = 8,
    };

    private static readonly RoomStyle Street = new(
        Palette.Asphalt,
        Surface.Concrete,
        Palette.Brick.Tinted(0x8A7468),
        Palette.Concrete,
        Palette.Concrete.Shaded(0.6f)
    )
    {
        Mirrors = true,
        TexelsPerMetre = 3,
    };

    /// <summary>
    /// "upper" counts as a passage here, though StyleOf gives it an arm of its own.
    /// </summary>
    public static bool IsPassage(PlanRoom room) => room.Id is "staffpass" or "passwest" or "passeast" or "upper";

    /// <summary>
    /// Arms are tried from the top, so named rooms win over the general ones at the end. "upper"
    /// has to come before the IsPassage arm, or it would lose its wallpaper and panelling. What is
    /// left becomes Street under open sky and Staff indoors.
    /// </summary>
    public override RoomStyle StyleOf(PlanRoom room) =>
        room.Id switch
        {
            "pavement" or "farside" => Street with { Floor = Palette.Paving, MirrorHeight = 0 },
            "alley" or "mews" or "yard" => Street with { Wall = Palette.Ashlar.Tinted(0xA8A090) },
            "roof" => Street with { Floor = Palette.Asphalt.Shaded(0.8f), Wall = Palette.Brick.Tinted(0xB0987C) },
            "lobby" => Hall,
            "corridor" or "vaultfront" => Strong,
            "vault" or "cage" => Treasure,
            "counting" => Counting,
            "bay" or "plant" => Bay,
            "study" or "director" or "board" => Gentlemen,
            "washroom" => Washroom,
            "security" => Staff with
            {
                Wall = Palette.Plaster.Tinted(0x6E747C),
                Ceiling = Palette.Plaster.Tinted(0x5A6470),
            },
            "upper" => Passage with
            {
                Wall = Palette.Wallpaper.Tinted(0x6A5A48),
                Dado = Palette.Walnut,
                IsPanelled = true,
                Cornice = 0.18f,
            },
            _ when IsPassage(room) => Passage,
            _ when room.IsUnderSky => Street,
            _ => Staff,
        };

    /// <summary>
    /// Both pavements are counted as parts of "road". They still have their own style in StyleOf.
    /// </summary>
    public override string? PartOf(PlanRoom room) => room.Id is "pavement" or "farside" ? "road" : null;

    /// <summary>
    /// The three yards get 11 on all sides but one, where the wall stops at the parapet. The roof's
    /// walls are measured from its own floor, so their tops stay put if the floor moves: with a
    /// floor at 4.2 they would be 1 high, and 4.4 to the south. Other rooms answer 0.
    /// </summary>
    public override float WallHeight(PlanRoom room, Side side) =>
        (room.Id, side) switch
        {
            ("alley", Side.East) or ("mews", Side.West) or ("yard", Side.South) => Parapet,
            ("alley" or "mews" or "yard", _) => 11,
            ("roof", Side.South) => UpperWalls - room.Floor,
            ("roof", _) => Parapet - room.Floor,
            _ => 0,
        };

    public override Side FrontOf(PlanSolid solid, PlanRoom room) =>
        solid.Kind is "desk" or "forklift" ? Side.South : base.FrontOf(solid, room);

    /// <summary>
    /// The base class is asked first, and its piece is either kept, given another Draw by `with`,
    /// or replaced. Replacing it, as for the lobby's table and the van, also drops whatever else
    /// the base had set. Racks outside the cage stay as they were.
    /// </summary>
    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room)
    {
        var piece = base.PieceFor(solid, room);
        return (solid.Kind, room.Id) switch
        {
            ("tellers", _) => piece with { Draw = MarketrowHall.Tellers },
            ("table", "lobby") => new(Surface.Marble, (level, _) => level.WritingDesk()),
            ("rack", "cage") => piece with { Draw = MarketrowStrongrooms.GoldRack },
            ("van", _) => new(
                null,
                (level, _) =>
                {
                    // Turns the van by a quarter within its fit; the scope ends with the lambda,
                    // so nothing else is turned.
                    using var backwards = level.At(0, 0, 0, yaw: 90);
                    level.Van(0xC4C8CC, "Brightwell", "NIGHT CLEANING");
                }
            ),
            _ => piece,
        };
    }

    /// <summary>
    /// The first test that fits wins. The front door is left bare, and openings whose First room is
    /// the pavement get a casing, in travertine if they lead to the lobby and walnut otherwise. The
    /// vault's kind is tested before the arch's id, and ids starting with "sky" get no frame at
    /// all.
    /// </summary>
    public override void Frame(LevelBuilder level, PlanOpening opening, RoomStyle style)
    {
        var hole = opening.Hole;
        // The bank's front brings its door's frame.
        if (opening.Id == "front")
            return;

        if (opening.First.Id == "pavement")
            level.Casing(hole, opening.Second.Id == "lobby" ? Palette.Travertine : Palette.Walnut, 0.16f);
        else if (opening.Kind == OpeningKind.Vault)
            level.VaultFrame(hole);
        else if (opening.Id == "vault arch")
            level.Doorway(hole, Palette.Brass, 0.14f);
        else if (!opening.Id.StartsWith("sky"))
            base.Frame(level, opening, style);
    }

    /// <summary>
    /// Chooses one method per room and calls it once at the end. A room under the sky without an
    /// arm of its own gets an empty method, so it doesn't end up with the staff rooms' furniture.
    /// </summary>
    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        Action<LevelBuilder, PlanRoom> dress = room.Id switch
        {
            "road" => MarketrowStreet.Draw,
            "alley" => MarketrowYards.Alley,
            "mews" => MarketrowYards.Mews,
            "yard" => MarketrowYards.Yard,
            "roof" => MarketrowYards.Roof,
            "lobby" => MarketrowHall.Draw,
            "study" => MarketrowOffices.Manager,
            "clerks" => MarketrowOffices.Clerks,
            "director" => MarketrowOffices.Director,
            "board" => MarketrowOffices.Boardroom,
            "corridor" => MarketrowStrongrooms.Corridor,
            "vaultfront" => MarketrowStrongrooms.BeforeTheVault,
            "vault" => MarketrowStrongrooms.Vault,
            "cage" => MarketrowStrongrooms.Cage,
            "counting" => MarketrowStrongrooms.CountingRoom,
            "bay" => MarketrowStrongrooms.LoadingBay,
            _ when room.IsUnderSky => (_, _) => { },
            _ => MarketrowStaff.Draw,
        };
        dress(level, room);
    }

    /// <summary>
    /// An empty array leaves the walls bare, either for show or because the room's own method fills
    /// them. The sky arm comes after the named rooms, so "roof" stays empty while the yards get
    /// WorkWalls.Yard.
    /// </summary>
    public override WallThing[] HungIn(PlanRoom room) =>
        room.Id switch
        {
            "lobby" or "corridor" or "vaultfront" or "vault" or "cage" or "pavement" or "farside" or "road" or "roof" =>
                [],
            "study" or "director" or "board" => [OfficeWalls.Photographs, OfficeWalls.Map, OfficeWalls.Mill],
            "washroom" => [OfficeWalls.Radiator, WorkWalls.Vent],
            "counting" => [WorkWalls.Vent, OfficeWalls.Keys, WorkWalls.Extinguisher, OfficeWalls.Telephone],
            "bay" or "plant" => WorkWalls.Indoors,
            "passwest" or "passeast" =>
            [
                OfficeWalls.Radiator,
                OfficeWalls.Photographs,
                WorkWalls.Extinguisher,
                OfficeWalls.NoticeBoard,
                OfficeWalls.Map,
                OfficeWalls.Telephone,
            ],
            _ when room.IsUnderSky => WorkWalls.Yard,
            _ => OfficeWalls.All,
        };

    public override void Finish(LevelBuilder level)
    {
        (level.Atmosphere.Stars, level.Atmosphere.Clouds, level.Atmosphere.SkyLight) = (0, 0.75f, 5.5f);

        // Whoever stands at one of the road's ends sees all that the road has.
        foreach (var x in (float[])[-36, 36])
            level.LookThrough(Bounds.Around(new(x, 7, -5), new(8, 14, 34)));
    }
}
