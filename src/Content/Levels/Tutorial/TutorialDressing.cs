/*
 * Decides how the rooms of the tutorial look and what stands in them. StyleOf, WallHeight and
 * Dress choose by the room's id, and FrontOf and PieceFor by the solid's kind, mostly falling back
 * on the base class. Dress hands each room to the class that draws it, together with the style
 * from StyleOf. An id changed in the plan has to be changed in each of these switches, or the room
 * silently takes the last case.
 */
using Content.Materials;

namespace Content.Levels;

/// <summary>Warm and crowded inside, wet and cold outside.</summary>
internal sealed class TutorialDressing : Dressing
{
    public const float EavesHeight = 11;
    public const float YardWallHeight = 3.3f;

    /// <summary>
    /// Most styles change a few things in the base style, but the office is built from nothing and
    /// gets none of it. The last case serves the store and the packing room.
    /// </summary>
    public override RoomStyle StyleOf(PlanRoom room) =>
        room.Id switch
        {
            "street" => base.StyleOf(room) with { TexelsPerMetre = 5 },
            "yard" => base.StyleOf(room) with { Wall = Palette.Brick.Tinted(0x9A8070), TexelsPerMetre = 5 },
            "shop" => base.StyleOf(room) with
            {
                Wall = Palette.Wallpaper.Tinted(0x62907A),
                Mirrors = true,
                TexelsPerMetre = 11,
            },
            "fitting" => base.StyleOf(room) with { Wall = Palette.Wallpaper.Tinted(0xA8846A), TexelsPerMetre = 9 },
            "office" => new(
                Palette.Parquet.Shaded(0.8f),
                Surface.Wood,
                Palette.Wallpaper.Tinted(0xB09A6C),
                Palette.Plaster,
                Palette.Walnut
            )
            {
                Dado = Palette.Walnut,
                DadoHeight = 0.9f,
                IsPanelled = true,
                Cornice = 0.18f,
                TexelsPerMetre = 10,
            },
            "vault" => base.StyleOf(room) with
            {
                Wall = Palette.Concrete.Tinted(0x767C84),
                Mirrors = true,
                TexelsPerMetre = 9,
            },
            _ => base.StyleOf(room) with
            {
                Wall = Palette.Brick.Tinted(0xCCC0A8),
                Dado = Palette.Brick.Tinted(0x4A6A60),
                Trim = Palette.Walnut,
                DadoHeight = 1.3f,
                TexelsPerMetre = 8,
            },
        };

    /// <summary>
    /// The house lies between street and yard, so the street's north side and the yard's south side
    /// are its two fronts and rise to the eaves. The yard's other three sides are only 3.3 high.
    /// All other walls give 0.
    /// </summary>
    public override float WallHeight(PlanRoom room, Side side) =>
        (room.Id, side) switch
        {
            ("street", Side.North) or ("yard", Side.South) => EavesHeight,
            ("yard", _) => YardWallHeight,
            _ => 0,
        };

    public override Side FrontOf(PlanSolid solid, PlanRoom room) =>
        solid.Kind is "desk" or "table" ? Side.South : base.FrontOf(solid, room);

    /// <summary>
    /// Shelves from the plan are stocked like those in the back rooms, with the generator that
    /// comes with their fit.
    /// </summary>
    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room) =>
        solid.Kind switch
        {
            "shelves" => new(
                Surface.Wood,
                (level, fit) => level.Shelves(fit, Palette.Oak, width => TutorialBackRooms.Stock(level, width, fit))
            ),

            // It drives away in the end, so it is no part of the house.
            "van" => new(null, static (_, _) => { }),
            _ => base.PieceFor(solid, room),
        };

    public override void Dig(LevelBuilder level, LevelPlan plan) => level.Open(TutorialVan.Gate);

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        // A room with no case of its own gets the packing room, whose things stand at fixed places
        // in the plan, so a new room needs a case here.
        Action<LevelBuilder, RoomStyle> dress = room.Id switch
        {
            "street" => (_, _) => TutorialStreet.Draw(level),
            "yard" => (_, _) => TutorialYard.Draw(level),
            "shop" => TutorialShop.Draw,
            "fitting" => (_, _) => TutorialShop.FittingRoom(level),
            "office" => (_, _) => TutorialOffice.Draw(level),
            "vault" => TutorialOffice.Strongroom,
            "store" => TutorialBackRooms.PledgeStore,
            _ => TutorialBackRooms.PackingRoom,
        };
        // Only the height is shifted, since the drawing methods use the plan's x and z. The frame
        // has to be open while they run.
        using var onFloor = level.At(0, room.Floor, 0);
        dress(level, StyleOf(room));
    }

    public override void Finish(LevelBuilder level) =>
        (level.Atmosphere.Stars, level.Atmosphere.Clouds, level.Atmosphere.SkyLight) = (0, 0.75f, 8);
}
