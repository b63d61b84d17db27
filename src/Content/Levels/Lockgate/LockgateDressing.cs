using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Dusk over a canal: warm brick to the west, cold stone to the east, and a lit kettle in the middle.</summary>
internal sealed class LockgateDressing : Dressing
{
    private static readonly Paint Water = Palette.Asphalt.Tinted(0x24404A);
    private static readonly Paint Keeper = Palette.Oak.Tinted(0x2E5048);

    public override RoomStyle StyleOf(PlanRoom room)
    {
        var house = LockgateHouse.Of(room.IsTurned);
        return room.DrawnAs switch
        {
            "gallery" => new(
                Palette.Concrete.Shaded(0.7f),
                Surface.Concrete,
                Palette.GlazedTiles.Tinted(0xCCD4CC),
                Palette.Concrete,
                Palette.Iron
            )
            {
                Dado = Palette.GlazedTiles.Tinted(0x4A6A5C),
                DadoHeight = 1.3f,
            },
            "barge house" => new(
                Palette.Oak.Shaded(0.7f),
                Surface.Wood,
                house.Inside,
                Palette.Oak.Shaded(0.6f),
                house.Wood
            )
            {
                Dado = house.Wood,
                DadoHeight = 1.2f,
                TexelsPerMetre = 6,
            },
            _ => new(
                Palette.Paving.Tinted(0x7C7872),
                Surface.Concrete,
                house.Wall,
                Palette.Concrete,
                Palette.Limestone.Shaded(0.8f)
            )
            {
                Mirrors = true,
                TexelsPerMetre = 4,
            },
        };
    }

    public override float WallHeight(PlanRoom room, Side side) => room.DrawnAs == "lock" ? 6 : 7;

    public override Furnishing PieceFor(PlanSolid solid, PlanRoom room)
    {
        var house = LockgateHouse.Of(room.IsTurned);
        return solid.Kind switch
        {
            "water" => new(
                Surface.Concrete,
                static (level, fit) =>
                {
                    level.Use(Water).Block(fit.Min, fit.Max with { Y = 0.03f });
                    foreach (var (width, _) in level.Flanks(fit.Width, fit.Depth))
                        level.Use(Palette.Limestone).Block(new(-width / 2, 0, 0), new(width / 2, 0.5f, 0.3f), 0.03f);
                }
            ),
            "container" => new(
                Surface.Metal,
                (level, fit) =>
                {
                    level.Use(house.Wood).Block(fit.Min, fit.Max, 0.03f);
                    foreach (var (width, face) in level.Flanks(fit.Width, fit.Depth))
                    {
                        level.Reeds(
                            new Rect(-width / 2 + 0.1f, 0.15f, width - 0.2f, fit.Height - 0.3f),
                            (int)(width / 0.28f),
                            0.04f
                        );
                        if (face % 2 == 0)
                            using (level.At(0, fit.Height * 0.55f, -0.05f))
                                level.Use(Palette.Paper).Text(house.Name, 0.4f, typeface: Typeface.Sans);
                    }
                }
            ),
            "column" or "beam" => new(
                Surface.Wood,
                (level, fit) => level.Use(house.Wood).Block(fit.Min, fit.Max, 0.03f)
            ),
            "screen" => new(
                Surface.Wood,
                (level, fit) => level.Use(house.Wood.Shaded(0.8f)).Block(fit.Min, fit.Max, 0.01f)
            ),
            "wall" => new(Surface.Wood, static (level, fit) => level.Use(Keeper).Block(fit.Min, fit.Max, 0.02f)),
            "barge" => new(
                Surface.Wood,
                static (level, fit) =>
                {
                    level.Use(Palette.Iron).Block(fit.Min, fit.Max with { Y = 1 }, 0.1f);
                    level
                        .Use(Palette.Walnut)
                        .Block(fit.Min + new Vector3(0.4f, 1, 0.35f), fit.Max - new Vector3(0.4f, 0.15f, 0.35f), 0.04f);
                    level
                        .Use(Palette.LitWindow(0xFFC080, 1.8f))
                        .Block(fit.Min + new Vector3(0.6f, 1.5f, 0.33f), fit.Max - new Vector3(0.6f, 0.5f, 0.33f));
                    level.Light(new(0, 2, fit.Min.Z - 0.8f), 0xFFC080, 2.4f, range: 7);
                }
            ),
            "spools" or "coal" or "cart" => new(Surface.Wood, static (level, fit) => level.Skip(fit)),
            "gate tower" => new(
                Surface.Concrete,
                static (level, fit) =>
                {
                    level.Use(Palette.Limestone).Block(fit.Min, fit.Max, 0.04f);
                    using var sign = level.At(0, fit.Height - 0.8f, fit.Min.Z - 0.01f);
                    level.Notice(2, Palette.Plain(0x2E5048), Palette.Paper, "LOCK 9", "NO BATHING");
                }
            ),
            "safe" => new(null, static (_, _) => { }),
            _ => base.PieceFor(solid, room),
        };
    }

    public override void Dress(LevelBuilder level, PlanRoom room)
    {
        var house = LockgateHouse.Of(room.IsTurned);
        switch (room.DrawnAs)
        {
            case "barge house":
                foreach (var x in (float[])[-35.6f, -32, -28.4f])
                foreach (var z in (float[])[-4, 4])
                    using (level.Under(room, x, z))
                        level.Pendant(0.8f, house.Lamp, 8);
                using (level.Under(room, -34.7f, 0))
                    level.Pendant(1.2f, 0xFFF0D8, 14);
                foreach (var x in (float[])[-36, -32, -28])
                    using (level.In(room, x, 0, room.Height - 0.2f))
                        level.Use(house.Wood.Shaded(0.8f)).Box(default, new(0.3f, 0.4f, 14));
                break;
            case "basin":
                Quay(level, room, house);
                break;
            case "gallery":
                foreach (var (i, x) in Paths.Spread(-25.4f, 25.4f, 11).Index())
                    using (level.Under(room, x, i % 2 == 0 ? 17 : 19.2f))
                        level.StripLight(1.2f, 0xE8F4E4, 9.5f);
                break;
            case "lock":
                Lock(level, room);
                break;
            default:
                using (level.OnWall(room, Side.West, room.Bounds.Center.Z, 3.6f))
                    level.YardLamp(house.Lamp, 14);
                break;
        }
    }

    public override void Finish(LevelBuilder level)
    {
        var sky = level.Atmosphere;
        (sky.Zenith, sky.Horizon) = (Color.Hex(0x1C3E78), Color.Hex(0xE0A468));
        (sky.SkyLight, sky.Clouds, sky.Stars) = (6, 0.35f, 0.2f);
    }

    /// <summary>The house's name in light has to lead home, since a container hides its door.</summary>
    private static void Quay(LevelBuilder level, PlanRoom room, LockgateHouse house)
    {
        using (level.OnWall(room, Side.West, 0))
        {
            using (level.At(0, 4.6f, -0.05f))
                level.Use(Palette.Glow(house.Lamp, 2.4f)).Text(house.Name, 0.7f, 0.03f, spacing: 0.2f);
            level.Light(new(0, 5, -1.4f), house.Lamp, 10, range: 9, radius: 0.6f);
            foreach (var x in (float[])[-5, 5])
                using (level.At(x, 3.6f, 0))
                    level.YardLamp(house.Lamp, 10);
        }

        foreach (var (x, z) in (List<(float, float)>)[(-18, 6.4f), (-12, -7.6f)])
            using (level.In(room, x, z))
            {
                level.Use(Palette.Iron).Cylinder(default, new(0, 6.2f, 0), 0.09f, 8);
                level.Solid(new(-0.09f, 0, -0.09f), new(0.09f, 6.2f, 0.09f), Surface.Metal);
                foreach (var side in level.Around(2))
                    using (level.At(0, 5.9f, 0))
                        level.YardLamp(side == 0 ? house.Lamp : 0xFFE0BC, 26);
            }

        level.Skyline(150, 210);
    }

    /// <summary>The keeper's house has a roof, a lantern that is seen from both sides, and the kettle on.</summary>
    private static void Lock(LevelBuilder level, PlanRoom room)
    {
        using var middle = level.In(room, 0, 0);
        level.Use(Keeper.Shaded(0.7f)).SolidBlock(new(-4.5f, 3, -3.3f), new(4.5f, 3.2f, 3.3f), Surface.Wood, 0.03f);
        level.Use(Palette.Iron).Block(new(-4.7f, 3.2f, -3.5f), new(4.7f, 3.32f, 3.5f), 0.03f);
        foreach (var x in (float[])[-2.4f, 0, 2.4f])
            using (level.At(x, 3, 0))
                level.Pendant(0.4f, 0xFFD8A8, 8);
        using (level.At(0, 3.3f, 0))
        {
            level.Use(Palette.Iron).Cylinder(default, new(0, 2.4f, 0), 0.08f, 8);
            using var lantern = level.Shadowless();
            level
                .Use(Palette.Glow(0xFFE8C8, 7))
                .Lathe(Outlines.Of(0, 2.4f, 0.22f, 2.5f, 0.3f, 3, 0, 3.2f), 8, faceted: true);
            level.Light(new(0, 2.8f, 0), 0xFFE8C8, 26, range: 26, radius: 0.3f, halo: 1.4f);
        }

        foreach (var turn in level.Around(2))
        foreach (var x in (float[])[-5.2f, 5.2f])
            using (level.At(x, 0, 9.8f))
                level.StreetLamp();
    }
}
