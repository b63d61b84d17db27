/*
 * Dresses both barge houses with one set of shapes; the LockgateHouse passed in supplies the
 * colours, wood and lettering that tell them apart. Draw hangs lamps, signs, windows, a boat and
 * banners in a whole room, while Post and Screen draw single pieces of the plan and are handed
 * over as furnishing callbacks. Each using opens a local frame on the level and closes it again,
 * so coordinates count from the innermost open one. Within a wall frame, negative z points into
 * the room.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>A house's own hall: the safe stands alone in its light, so that one sees from the door what there is to defend.</summary>
internal static class LockgateBargeHouse
{
    /// <summary>
    /// The bright lamp, the windows and the runner with its banners are placed from this x and move
    /// together. The safe itself stands where the plan puts it, so a change there needs the same
    /// change here.
    /// </summary>
    private const float SafeX = -34.7f;

    public static void Draw(LevelBuilder level, PlanRoom room, LockgateHouse house)
    {
        foreach (
            var (x, z) in (List<(float, float)>)
                [(-36.2f, 4.6f), (-36.2f, -4.6f), (-30.6f, 4.8f), (-30.6f, -4.8f), (-27.4f, 0)]
        )
            using (level.Under(room, x, z))
                level.Pendant(0.9f, house.Lamp, 7);
        using (level.Under(room, SafeX + 0.4f, 0))
            level.Pendant(1.1f, 0xFFF0D8, 26);

        using (level.OnWall(room, Side.West, 0))
        {
            using (level.At(0, 3.1f, 0))
                level.Notice(4.4f, Palette.Plain(0x2A2420, 0.5f), Palette.Brass, house.Name, house.Trade);
            // The index sets tilt and blade colour in Oar: the six lean -1, 0, 1, -1, 0, 1 and
            // alternate between pale and green.
            foreach (var (i, x) in ((float[])[-5.6f, -5.1f, -4.6f, 4.6f, 5.1f, 5.6f]).Index())
                Oar(level, x, i);
        }

        foreach (var side in (Side[])[Side.North, Side.South])
        {
            using (level.OnWall(room, side, SafeX + 1, 2.2f))
                DuskWindow(level);
            using var sign = level.OnWall(room, side, -28.4f, 2.95f);
            level.Notice(
                1.7f,
                Palette.Glow(0x1E4A38, 1.1f),
                Palette.Glow(0xFFF0D8, 1.6f),
                side == Side.North ? "ROPE YARD" : "COAL YARD"
            );
        }

        using (level.In(room, -30.8f, 0, room.Height - 0.75f))
            RacingBoat(level, house);

        // Their own colours, over what they own.
        using (level.In(room, SafeX, 0))
        {
            level.Runner(4.4f, 3.6f, Palette.Cloth.Tinted(house.Banner), Palette.Cloth.Tinted(0xB89C68));
            foreach (var z in (float[])[-4.6f, 4.6f])
                using (level.At(-2.3f, 3.6f, z, yaw: -90))
                {
                    level.Use(Palette.Brass).Tube([new(-0.7f, 0, -0.08f), new(0.7f, 0, -0.08f)], 0.02f, 6);
                    level
                        .Use(Palette.Cloth.Tinted(house.Banner))
                        .Flat(Outlines.Of(-0.6f, 0, 0.6f, 0, 0.6f, -1.5f, 0, -1.9f, -0.6f, -1.5f), -0.08f);
                    // The letter lies 0.005 in front of the cloth at -0.08, or the two would
                    // flicker in one plane. Its slice needs a house name that isn't empty.
                    using var letter = level.At(0, -1.05f, -0.085f);
                    level.Use(Palette.Plain(0xE0C890)).Text(house.Name[..1], 0.7f);
                }
        }

        foreach (var z in (float[])[-5, 5])
            level.StringLights(new(-37.6f, room.Floor + 3.5f, z), new(-26.4f, room.Floor + 3.5f, z * 0.9f), 0.35f);
    }

    /// <summary>Timber with a knee to each side.</summary>
    public static void Post(LevelBuilder level, Fit fit, LockgateHouse house)
    {
        // The narrower side sets the shaft, so it is square: a fit of 0.6 by 0.8 gives half 0.22.
        // Both sides must be over 0.16, or half falls to zero or below.
        var half = MathF.Min(fit.Width, fit.Depth) / 2 - 0.08f;
        var wood = house.Wood.Shaded(0.85f);
        level.Use(wood).Block(new(-half, 0, -half), new(half, fit.Height, half), 0.04f);
        level.Use(Palette.Limestone.Shaded(0.7f)).Block(fit.Min, fit.Max with { Y = 0.5f }, 0.04f);
        level.Use(Palette.Iron).Box(new(0, 0.7f, 0), new(2 * half + 0.03f, 0.08f, 2 * half + 0.03f));
        // Back to wood, since the iron band was drawn last and Beam takes the paint of the latest
        // Use.
        level.Use(wood);
        foreach (var _ in level.Around(4))
            level.Beam(new(0, fit.Height - 1, half), new(0, fit.Height - 0.1f, half + 0.85f), new(0.16f, 0.18f), 0.02f);
    }

    /// <summary>Upright planks with light between them.</summary>
    public static void Screen(LevelBuilder level, Fit fit, LockgateHouse house)
    {
        // One plank 0.17 wide for each whole 0.2 of width, which leaves about 0.03 of light
        // between them; a width of 3.1 gives 15. Each plank draws twice from fit.Random, first
        // shade and then height, so another draw in between shifts the values that follow.
        foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.2f)))
            level
                .Use(house.Wood.Shaded(fit.Random.Range(0.75f, 1)))
                .Block(
                    new(x - 0.085f, 0, -0.03f),
                    new(x + 0.085f, fit.Height - fit.Random.Range(0, 0.08f), 0.03f),
                    0.008f
                );
        foreach (var y in (float[])[0.35f, fit.Height - 0.4f])
            level
                .Use(house.Wood.Shaded(0.6f))
                .Block(new(fit.Min.X, y, fit.Min.Z), new(fit.Max.X, y + 0.14f, fit.Max.Z), 0.01f);
    }

    private static void Oar(LevelBuilder level, float x, int which)
    {
        using var _ = level.At(x, 0.4f, -0.1f, roll: which % 3 - 1);
        level.Use(Palette.Oak).Tube([default, new(0, 2.4f, 0)], 0.024f, 6);
        level
            .Use(Palette.Plain(which % 2 == 0 ? 0xD8CCB0u : 0x2E5048u, 0.5f))
            .Extrude(Outlines.Of(-0.05f, 2.3f, 0.05f, 2.3f, 0.09f, 2.5f, 0.085f, 3, -0.085f, 3, -0.09f, 2.5f), 0.025f);
    }

    private static void DuskWindow(LevelBuilder level)
    {
        var area = new Rect(-1, 0, 2, 1.1f);
        level.Use(Palette.Glow(0x6A80B8, 1)).Picture(new(0, 0.55f, -0.01f), area.Size);
        using (level.At(0, 0, -0.03f))
            level.Use(Palette.Iron).GlazingBars(area, 5, 2);
        level.Use(Palette.Iron).Frame(area, 0.1f);
        level.Light(new(0, 0.55f, -0.8f), 0x8CA8F0, 4, range: 9, radius: 0.6f);
    }

    /// <summary>Keel up under the beams, as long as the room is deep.</summary>
    private static void RacingBoat(LevelBuilder level, LockgateHouse house)
    {
        level.Use(house.Steel with { Finish = Palette.Parquet.Finish }).Loft([.. Paths.Sample(10, Ring)]);
        foreach (var z in (float[])[-2.2f, 2.2f])
            level
                .Use(Palette.Iron)
                .Tube(
                    [new(-0.34f, 0.5f, z), new(-0.34f, -0.04f, z), new(0.34f, -0.04f, z), new(0.34f, 0.5f, z)],
                    0.018f,
                    5
                );

        static Vector3[] Ring(float way)
        {
            // way runs from 0 at one tip to 1 at the other, so z goes from -5 to 5. The half width
            // swells from 0.04 at the tips to 0.34 in the middle, which keeps the hull within the
            // straps at 0.34. The arc covers only the upper half circle, so the keel points up.
            var (z, width) = ((way - 0.5f) * 10, 0.04f + 0.3f * float.SinPi(way));
            return
            [
                .. Outlines
                    .Arc(default, 1, 0, 180, 8)
                    .Select(point => new Vector3(point.X * width, point.Y * width * 0.8f, z)),
            ];
        }
    }
}
