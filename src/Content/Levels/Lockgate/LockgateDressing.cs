/*
 * Decides how Lockgate's plan looks: it maps what a room is drawn as to a style, wall heights,
 * wall things and dressing, and the kind of a solid to a surface with a drawing callback. Most
 * drawing is passed on to LockgateBargeHouse, LockgateQuay, LockgateKeeper and LockgateLock. Where
 * the halves differ, LockgateHouse.Of picks the colours by whether the room is turned. Dig and
 * Finish work on the whole level: one opens the ground for the pools, the other sets the sky.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Dusk over a canal: warm brick to the west, cold stone to the east, and a lit kettle in the middle.</summary>
internal sealed class LockgateDressing : Dressing
{
    /// <summary>
    /// Wall height of the lock and of the basin's north and south sides. The basin's other sides
    /// get 7, and rooms drawn as anything else 5.4.
    /// </summary>
    private const float GalleryEaves = 4.4f;

    public override RoomStyle StyleOf(PlanRoom room)
    {
        // The default arm below serves basin, lock and yards alike; only the lock swaps the
        // house's wall for a brick of its own, as it lies between the halves. Galleries take
        // nothing from the house.
        var house = LockgateHouse.Of(room.IsTurned);
        return room.DrawnAs switch
        {
            "gallery" => new(
                Palette.Concrete.Tinted(0xA4ACA8),
                Surface.Concrete,
                Palette.GlazedTiles.Tinted(0xD8DCD4),
                Palette.Concrete.Shaded(0.7f),
                Palette.Iron
            )
            {
                Dado = Palette.GlazedTiles.Tinted(0x3E6656),
                DadoHeight = 1.3f,
                Mirrors = true,
            },
            "barge house" => new(
                Palette.Boards.Shaded(0.8f),
                Surface.Wood,
                house.Wall,
                Palette.Oak.Shaded(0.5f),
                house.Wood.Shaded(0.8f)
            )
            {
                Dado = house.Wood.Shaded(0.9f),
                DadoHeight = 1.2f,
                IsPanelled = true,
                Beams = new(house.Wood.Shaded(0.8f), Spacing: 3, Width: 0.3f, Depth: 0.4f),
                TexelsPerMetre = 6,
            },
            _ => new(
                Palette.Setts,
                Surface.Concrete,
                room.DrawnAs == "lock" ? Palette.Brick.Tinted(0x9A9088) : house.Wall,
                Palette.Concrete,
                Palette.Limestone.Shaded(0.8f)
            )
            {
                Mirrors = true,
                TexelsPerMetre = 4,
            },
        };
    }

    /// <summary>The galleries are low, so that the sky over them is seen.</summary>
    public override float WallHeight(PlanRoom room, Side side) =>
        (room.DrawnAs, side) switch
        {
            ("lock", _) or ("basin", Side.North or Side.South) => GalleryEaves,
            ("basin", _) => 7,
            _ => 5.4f,
        };

    /// <summary>
    /// Surface and drawing are separate: water has no surface here because Pool adds its own solid,
    /// and a safe gets neither surface nor shape. Container, column and screen need the house, so
    /// their lambdas capture it. A kind not listed goes to the base class.
    /// </summary>
    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room)
    {
        var house = LockgateHouse.Of(room.IsTurned);
        return solid.Kind switch
        {
            "water" => new(null, LockgateLock.Pool),
            "barge" => new(Surface.Wood, LockgateLock.Barge),
            "gate tower" => new(Surface.Concrete, LockgateLock.Tower),
            "beam" => new(Surface.Wood, LockgateLock.Balance),
            "wall" => new(Surface.Wood, LockgateKeeper.Wall),
            "bulkhead" => new(Surface.Concrete, LockgateQuay.Bulkhead),
            "winch" => new(Surface.Wood, LockgateKeeper.Winch),
            "container" => new(Surface.Metal, (level, fit) => LockgateQuay.Container(level, fit, house)),
            "column" => new(Surface.Wood, (level, fit) => LockgateBargeHouse.Post(level, fit, house)),
            "screen" => new(Surface.Wood, (level, fit) => LockgateBargeHouse.Screen(level, fit, house)),
            "spools" => new(
                Surface.Wood,
                static (level, fit) =>
                {
                    // Two spools side by side, each told half the width so that they share the
                    // fit.
                    foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 2))
                        using (level.At(x, 0, 0))
                            level.Spool(fit with { Width = fit.Width / 2 }, Palette.Cloth.Tinted(0xA88C5C));
                }
            ),
            "coal" => new(Surface.Concrete, static (level, fit) => level.Heap(fit, Palette.Plain(0x1C1E22, 0.4f))),
            "cart" => new(Surface.Wood, static (level, fit) => level.Skip(fit)),
            "safe" => new(null, static (_, _) => { }),
            _ => base.PieceFor(solid, room),
        };
    }

    public override void Dig(LevelBuilder level, LevelPlan plan)
    {
        // Each well reaches from 0.5 below the pool's bounds up to 0.01, a little over ground
        // level, so that the cut goes through the floor and the water at -0.15 can be seen.
        foreach (var pool in plan.Rooms.SelectMany(room => room.Solids).Where(solid => solid.Kind == "water"))
            level.Open(
                Opening.Well(new Bounds(pool.Bounds.Min - new Vector3(0, 0.5f, 0), pool.Bounds.Max with { Y = 0.01f }))
            );

        // From one basin the roofs around the other show over the galleries, too.
        var bank = Array.Find(plan.Rooms, room => room.Id == "lock")!.Bounds;
        // Two slabs 0.02 thick, on the lock's lower and upper x edge and as high as its bounds.
        // They depend on a room whose Id is lock, not on what it is drawn as; without one the line
        // above throws.
        foreach (var x in (float[])[bank.Min.X, bank.Max.X])
            level.LookThrough(new(new(x - 0.01f, 0, -45), new(x + 0.01f, bank.Max.Y, 45)));
    }

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        // The same towers from everywhere: a room's sky is only seen through its own openings.
        if (room.IsUnderSky)
            using (level.At(default, yaw: room.IsTurned ? 180 : 0))
                level.Skyline(0, 360, height: 0.55f);
        var house = LockgateHouse.Of(room.IsTurned);
        switch (room.DrawnAs)
        {
            case "barge house":
                LockgateBargeHouse.Draw(level, room, house);
                break;
            case "basin":
                LockgateQuay.Draw(level, room, house);
                break;
            case "gallery":
                LockgateQuay.Gallery(level, room);
                break;
            case "lock":
                LockgateLock.Draw(level, room);
                LockgateKeeper.Draw(level, room);
                break;
            // A name not listed gets a side yard, so a new or misspelt one in the plan raises no
            // error here.
            default:
                LockgateQuay.SideYard(level, room, house);
                break;
        }
    }

    public override WallThing[] HungIn(PlanRoom room) =>
        room.DrawnAs switch
        {
            "barge house" => [WorkWalls.Rope, WorkWalls.Tools, WorkWalls.Extinguisher, OfficeWalls.CoatRail],
            "gallery" => [WorkWalls.Risers, WorkWalls.HoseReel, WorkWalls.FuseBox, WorkWalls.Vent, WorkWalls.Risers],
            "lock" => [WorkWalls.Vent],
            "rope yard" or "coal yard" => [WorkWalls.Rope, WorkWalls.Bill, WorkWalls.BlindWindow],
            _ => [WorkWalls.Rope, WorkWalls.Bill, WorkWalls.Meter, WorkWalls.Vent],
        };

    public override void Finish(LevelBuilder level)
    {
        var sky = level.Atmosphere;
        (sky.Zenith, sky.Horizon) = (Color.Hex(0x24488C), Color.Hex(0xF09E56));
        (sky.SkyLight, sky.Clouds, sky.Stars) = (4.2f, 0.35f, 0.2f);
        (sky.FogColor, sky.FogDensity) = (Color.Hex(0xC67C58), 0.006f);

        // The last sun lies along the canal, so that nobody shoots into it.
        (sky.MoonDirection, sky.MoonColor) = (Vector3.Normalize(new(0.12f, 0.3f, 1)), Color.Hex(0xFFB878));
        // The moon's fields carry the low sun. Its direction (0.12, 0.3, 1) has length 1.051
        // before it is normalized, which puts it about 16.6 degrees off the horizontal and almost
        // along z.
        sky.MoonIntensity = 0.3f;
    }
}
