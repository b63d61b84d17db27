using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>One half is red and the other blue, so that a glance tells whose side one is on.</summary>
internal sealed class OrionDressing : Dressing
{
    public override RoomStyle StyleOf(PlanRoom room)
    {
        var house = OrionHouse.Of(room.IsTurned);
        return room.DrawnAs switch
        {
            "foyer" => new(
                Palette.MarbleFloor,
                Surface.Marble,
                Palette.Plaster.Tinted(0xC8AC80),
                Palette.Plaster.Tinted(0x1C2850),
                Palette.Brass
            )
            {
                Dado = Palette.BlackMarble,
                DadoHeight = 1.2f,
                Cornice = 0.45f,
                Mirrors = true,
                TexelsPerMetre = 5,
            },
            "hall" => new(
                Palette.Wallpaper.Tinted(house.Wall).Shaded(0.8f),
                Surface.Carpet,
                Palette.Wallpaper.Tinted(house.Wall),
                Palette.Plaster.Shaded(0.7f),
                Palette.Bronze
            )
            {
                Dado = Palette.Walnut,
                DadoHeight = 1.4f,
                Cornice = 0.5f,
                TexelsPerMetre = 4,
            },
            "backstage" => new(
                Palette.Oak.Shaded(0.7f),
                Surface.Wood,
                Palette.Brick.Tinted(0xA89888),
                Palette.Concrete.Shaded(0.6f),
                Palette.Iron
            )
            {
                Dado = Palette.Brick.Tinted(house.Plush),
                DadoHeight = 1.5f,
                TexelsPerMetre = 4,
            },
            "alley" => base.StyleOf(room) with
            {
                Wall = Palette.Brick.Tinted(0xB09480),
                Floor = Palette.Asphalt.Shaded(1.2f),
            },
            _ => base.StyleOf(room) with
            {
                Floor = Palette.Parquet.Shaded(0.75f),
                Underfoot = Surface.Wood,
                Dado = Palette.GlazedTiles.Tinted(house.Wall),
                TexelsPerMetre = 5,
            },
        };
    }

    public override float WallHeight(PlanRoom room, Side side) =>
        side == Side.South ? OrionAlley.CinemaHeight : room.Height;

    public override Side FrontOf(PlanSolid solid, PlanRoom room) =>
        (solid.Kind, room.IsTurned) switch
        {
            ("seats" or "flats", false) => Side.West,
            ("seats" or "flats", true) => Side.East,
            ("projector", var isTurned) => isTurned ? Side.North : Side.South,
            _ => base.FrontOf(solid, room),
        };

    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room)
    {
        var (house, piece) = (OrionHouse.Of(room.IsTurned), base.PieceFor(solid, room));
        return solid.Kind switch
        {
            "seats" => piece with { Draw = (level, fit) => level.SeatRow(fit, house.Velvet) },
            "curtain" => piece with
            {
                Draw = (level, fit) => level.Drape(fit with { Height = room.Height }, house.Velvet),
            },
            "flats" => piece with { Draw = (level, fit) => level.Flats(fit, house.Wall) },
            "landing" => piece with { Draw = (level, fit) => level.Counter(fit, Palette.Walnut, Palette.Parquet) },
            "van" => new(
                null,
                (level, fit) =>
                {
                    using var _ = level.At(0, 0, 0, yaw: 90);
                    level.Van(0xD8C8A0, "Silver Reel", "FILM CARRIERS");
                }
            ),
            _ => piece,
        };
    }

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        var house = OrionHouse.Of(room.IsTurned);
        using var onFloor = level.At(0, room.Floor, 0);
        switch (room.DrawnAs)
        {
            case "foyer":
                OrionFoyer.Draw(level);
                break;
            case "hall":
                OrionHall.Draw(level, house, StyleOf(room));
                break;
            case "backstage":
                OrionHall.Backstage(level, house);
                break;
            case "alley":
                OrionAlley.Draw(level, house, OrionHouse.Of(!room.IsTurned));
                break;
            default:
                StaffRoom(level, room);
                break;
        }
    }

    public override WallThing[] HungIn(PlanRoom room) =>
        room.DrawnAs switch
        {
            "projection" or "ushers" => OfficeWalls.All,
            "backstage" => [WorkWalls.Rope, WorkWalls.FuseBox, OfficeWalls.CoatRail, WorkWalls.Extinguisher],
            _ => [],
        };

    public override void Finish(LevelBuilder level) => level.Atmosphere.SkyLight = 13;

    private static void StaffRoom(LevelBuilder level, PlanRoom room)
    {
        foreach (var spot in CeilingGrid(room, 3.2f))
        foreach (var z in (float[])[-1, 1])
            using (level.At(spot.X, room.Height, spot.Z + z))
                level.Pendant(0.2f, 0xFFDCB0, 1.7f);
        foreach (var (i, x) in (room.DrawnAs == "ushers" ? (float[])[-16.3f, -12, -10.6f] : [-24, -22.6f]).Index())
            using (level.At(x, 2.05f, room.Bounds.Max.Z))
                level.Poster(i + (int)-x);

        using var hallWall = level.At(room.DrawnAs == "ushers" ? -12.4f : -25.2f, 2.05f, room.Bounds.Min.Z, yaw: 180);
        level.Notice(1.2f, Palette.Plain(0x1C2824), Palette.Paper, "TONIGHT", "THE LAST TRAM", "6.15  8.30  10.45");
        using (level.At(1.4f, 0.3f, 0))
            level.WallClock(new SeededRandom(3));
        using (level.At(-1.6f, 0, 0))
            level.Poster(5);
    }
}
