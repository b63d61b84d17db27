using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>How a plan looks. As it is, it makes any plan plain and lit; a level overrides what it wants its own.</summary>
internal class Dressing
{
    /// <summary>Before the first room: holes in the ground, each an <see cref="LevelBuilder.Open"/>.</summary>
    public virtual void Dig(LevelBuilder level, LevelPlan plan) { }

    public virtual RoomStyle StyleOf(PlanRoom room) =>
        room.Use switch
        {
            RoomUse.Outside => new(
                Palette.Asphalt,
                Surface.Concrete,
                Palette.Brick,
                Palette.Concrete,
                Palette.Concrete.Shaded(0.6f)
            )
            {
                Mirrors = true,
                TexelsPerMetre = 3,
            },
            RoomUse.Public => new(Palette.Parquet, Surface.Wood, Palette.Wallpaper, Palette.Plaster, Palette.Walnut)
            {
                Dado = Palette.Walnut,
                IsPanelled = true,
                Cornice = 0.24f,
            },
            RoomUse.Secure => new(
                Palette.FloorPlates,
                Surface.Metal,
                Palette.Concrete,
                Palette.Concrete,
                Palette.DarkSteel
            ),
            _ => new(Palette.Concrete.Shaded(0.7f), Surface.Concrete, Palette.Plaster, Palette.Plaster, Palette.Iron)
            {
                Dado = Palette.BluePlaster,
            },
        };

    /// <summary>Of a room under the sky; above it, only people are stopped. 0 leaves the view to <see cref="Dress"/>.</summary>
    public virtual float WallHeight(PlanRoom room, Side side) => room.Height;

    /// <summary>
    /// The street, by its id, that an outdoor room is drawn and lit with, such as its pavement: what stands beside either is
    /// then seen from both. The box around them all may hold no other room.
    /// </summary>
    public virtual string? PartOf(PlanRoom room) => null;

    /// <summary>What lies across a room's ramps if they are smooth; without it they are stairs.</summary>
    public virtual Paint? BattensOf(PlanRoom room) => null;

    public virtual Furnishing PieceFor(PlanSolid solid, PlanRoom room) => Furnishings.For(solid.Kind, room.Use);

    /// <summary>The way that a solid faces: with a long side, away from the nearer wall.</summary>
    public virtual Side FrontOf(PlanSolid solid, PlanRoom room)
    {
        var toMiddle = room.Bounds.Center - solid.Bounds.Center;
        if (solid.Bounds.Size.X >= solid.Bounds.Size.Z)
            return toMiddle.Z > 0 ? Side.North : Side.South;

        return toMiddle.X > 0 ? Side.East : Side.West;
    }

    /// <summary>Lines an opening, and fills it if nobody walks through it.</summary>
    public virtual void Frame(LevelBuilder level, PlanOpening opening, RoomStyle style)
    {
        var hole = opening.Hole;
        switch (opening.Kind)
        {
            case OpeningKind.Window:
            case OpeningKind.Sash:
                level.Window(hole, style.Trim, (int)MathF.Ceiling(hole.Width / 1.7f), 1, opening.Kind);
                using (level.At(hole.Sill))
                    foreach (var face in level.Around(2))
                        using (level.At(0, 0, -hole.Depth / 2))
                            level.Use(style.Trim).Frame(new Rect(-hole.Width / 2, 0, hole.Width, hole.Height), 0.1f);
                break;
            case OpeningKind.Grille:
                level.Reveal(hole, style.Trim);
                using (level.At(hole.Sill))
                using (level.At(-hole.Width / 2, 0, 0))
                    level.Bars(hole.Width, hole.Height);
                break;
            case OpeningKind.Wall:
                level.Reveal(hole, style.Wall, Surface.Concrete);
                break;
            default:
                level.Doorway(
                    hole,
                    opening.Kind is OpeningKind.Vault or OpeningKind.Shutter or OpeningKind.Bars
                        ? Palette.DarkSteel
                        : style.Trim
                );
                break;
        }
    }

    /// <summary>
    /// Lamps, signs and whatever else the plan does not draw, in the plan's space. A turned room is dressed where its
    /// original lies, and has that one's bounds here.
    /// </summary>
    public virtual void Dress(LevelBuilder level, PlanRoom room)
    {
        if (room.IsUnderSky)
        {
            foreach (var (_, foot, width) in room.Walls)
                using (level.At(foot))
                    level.LitFacade(width, room.Height);
            return;
        }

        var intensity = room.Height * room.Height * 0.45f;
        foreach (var spot in CeilingGrid(room, 4.5f))
            using (level.At(spot))
                if (room.Use == RoomUse.Public)
                    level.CeilingBowl(intensity * 0.6f, drop: room.Height * 0.12f);
                else
                    level.StripLight(1.2f, 0xFFF0DC, intensity);
    }

    /// <summary>What hangs wherever a wall is still bare after <see cref="Dress"/>.</summary>
    public virtual WallThing[] HungIn(PlanRoom room) => [];

    /// <summary>After the last room: sky, weather and views.</summary>
    public virtual void Finish(LevelBuilder level) { }

    protected static IEnumerable<Vector3> CeilingGrid(PlanRoom room, float spacing) =>
        from x in Paths.Spread(room.Area.X, room.Area.Max.X, Math.Max(1, (int)MathF.Round(room.Area.Width / spacing)))
        from z in Paths.Spread(room.Area.Y, room.Area.Max.Y, Math.Max(1, (int)MathF.Round(room.Area.Height / spacing)))
        select new Vector3(x, room.Bounds.Max.Y, z);
}
