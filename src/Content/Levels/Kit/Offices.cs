using Content.Geometry;
using Content.Materials;
using Content.Props;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>What clerks, guards and cleaners work with, each fitted to a box.</summary>
internal static class Offices
{
    private static Paint Baize => Palette.Cloth.Tinted(0x2C6A48);

    /// <summary>Where the screens of <see cref="MonitorDesk"/> are, from the desk's middle.</summary>
    public static IEnumerable<Pose> MonitorsOf(float width, float depth) =>
        from row in Paths.Spread(0.1f - width / 2, width / 2 - 0.1f, 4).Index()
        from y in (float[])[1.05f, 1.52f]
        select new Pose(new(row.Item, y, depth / 2 - 0.08f), Quaternion.Euler(-6, 5 * (1.5f - row.Index)));

    extension(LevelBuilder level)
    {
        /// <summary>Green baize, a machine that counts, and what it has counted.</summary>
        public void CountingTable(Fit fit)
        {
            level.SteelTable(fit.Width, fit.Depth, fit.Height);
            level.Use(Baize).Box(new(0, fit.Height, 0), new(fit.Width - 0.1f, 0.008f, fit.Depth - 0.1f));
            using var onTop = level.At(0, fit.Height + 0.004f, 0);
            using (level.At(fit.Width * 0.32f, 0, 0, yaw: 180 + fit.Random.Range(-12f, 12f)))
                CountingMachine(level);
        }

        /// <summary>Steel trellis before shelves of bundled money.</summary>
        public void CashCages(Fit fit)
        {
            var back = fit.Max.Z;
            foreach (var y in (float[])[0.12f, 0.75f, 1.4f])
            {
                level
                    .Use(Palette.DarkSteel)
                    .Block(new(fit.Min.X, y - 0.05f, fit.Min.Z + 0.06f), new(fit.Max.X, y, back));
                foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.75f)))
                    if (fit.Random.Value() < 0.8f)
                        using (level.At(x, y, back - fit.Depth / 2 + 0.04f))
                            level.CashStack(3, 2, fit.Random.Range(3, 7));
            }

            level
                .Use(Palette.DarkSteel)
                .Block(new(fit.Min.X, fit.Height - 0.05f, fit.Min.Z), new(fit.Max.X, fit.Height, back));
            using var _ = level.Intangible();
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 2))
                using (level.At(x - fit.Width / 4, 0, fit.Min.Z + 0.03f))
                    level.Bars(fit.Width / 2, fit.Height);
        }

        /// <summary>A desk under a wall of screens.</summary>
        public void MonitorDesk(Fit fit)
        {
            level.SteelTable(fit.Width, fit.Depth, 0.8f);
            foreach (var monitor in MonitorsOf(fit.Width, fit.Depth))
            {
                using var _ = level.At(monitor);
                level.Use(Palette.Iron).Box(default, new(0.62f, 0.43f, 0.12f), 0.02f);
                level.Use(Palette.DarkGlass).Picture(new(0, 0, -0.062f), new(0.54f, 0.36f));
            }

            level.Light(new(0, 1.3f, fit.Min.Z - 0.2f), 0x9CC8F0, 3, range: 6, radius: 0.6f);
            using (level.At(fit.Min.X + 0.4f, 0.8f, -0.1f, yaw: 15))
                level.Papers();
            using (level.At(fit.Max.X - 0.4f, 0.8f, 0, yaw: 200))
                level.Telephone();
        }

        /// <summary>Cabinets of switches with lit lamps, their backs together.</summary>
        public void ServerRack(Fit fit)
        {
            level.Use(Palette.Iron).Block(fit.Min, fit.Max, 0.015f);
            foreach (var (width, _) in level.Flanks(fit.Width, fit.Depth))
            foreach (var x in Paths.Spread(-width / 2, width / 2, Math.Max(1, (int)(width / 0.7f))))
            foreach (var (i, y) in Paths.Spread(0.2f, fit.Height - 0.12f, 7).Index())
            {
                level.Use(Palette.DarkSteel).Picture(new(x, y, -0.006f), new(MathF.Min(0.56f, width - 0.08f), 0.2f));
                level
                    .Use(Palette.Glow(fit.Random.Value() < 0.75f ? 0x58E0A0u : 0xFFB050u, 4))
                    .Picture(new(x + 0.05f * (i % 4 - 2), y, -0.01f), new(0.03f, 0.02f));
            }
        }

        /// <summary>Cubicles on short steel feet, their doors to the front; one is not quite shut.</summary>
        public void Stalls(Fit fit)
        {
            var (count, board) = (Math.Max(1, (int)(fit.Width / 1)), Palette.Plain(0x4E7C80, 0.45f));
            var (bay, low) = (fit.Width / count, 0.16f);
            for (var i = 0; i <= count; i++)
            {
                using var wall = level.At(fit.Min.X + Math.Clamp(i * bay, 0.02f, fit.Width - 0.02f), 0, 0);
                level.Use(board).Block(new(-0.02f, low, fit.Min.Z), new(0.02f, fit.Height, fit.Max.Z), 0.006f);
                level.Use(Palette.Chrome).Box(new(0, low / 2, fit.Min.Z + 0.08f), new(0.03f, low, 0.03f));
            }

            level.Use(Palette.Chrome).Box(new(0, fit.Height - 0.02f, fit.Min.Z), new(fit.Width, 0.04f, 0.05f), 0.006f);
            foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, count).Index())
            {
                using (level.At(x - bay / 2 + 0.08f, 0, fit.Min.Z, yaw: i == 1 ? 16 : 0))
                {
                    level
                        .Use(board.Shaded(0.85f))
                        .Block(new(0, low, -0.02f), new(bay - 0.16f, fit.Height - 0.08f, 0.02f), 0.006f);
                    using (level.At(0, 0, -0.02f))
                        level.Use(board).Field(new Rect(0.1f, low + 0.12f, bay - 0.36f, fit.Height - low - 0.35f));
                    level.Use(Palette.Chrome).Box(new(bay - 0.24f, 1.05f, -0.04f), new(0.07f, 0.07f, 0.04f), 0.01f);
                }

                using var pan = level.At(x, 0, fit.Max.Z - 0.32f);
                level
                    .Use(Palette.Plain(0xF4F2EC, 0.15f))
                    .Lathe(Outlines.Of(0.12f, 0, 0.1f, 0.2f, 0.2f, 0.4f, 0.15f, 0.41f, 0, 0.3f), 14);
                level.Box(new(0, 0.95f, 0.2f), new(0.42f, 0.34f, 0.18f), 0.03f);
            }
        }

        /// <summary>White basins on a marble shelf, under a mirror.</summary>
        public void Basins(Fit fit)
        {
            level.Use(Palette.WhiteMarble).Block(fit.Min with { Y = fit.Height - 0.06f }, fit.Max, 0.01f);
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.75f)))
            {
                using var _ = level.At(x, fit.Height - 0.05f, -0.03f);
                level
                    .Use(Palette.Plain(0xF4F2EC, 0.15f))
                    .Lathe(
                        Outlines.Of(0.06f, -0.22f, 0.2f, -0.12f, 0.22f, 0.02f, 0.19f, 0.02f, 0.05f, -0.1f, 0, -0.1f),
                        14
                    );
                level.Use(Palette.Chrome).Tube(Paths.Through(0, 0, 0.2f, 0, 0.2f, 0.2f, 0, 0.2f, 0.06f), 0.014f, 5);
            }

            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.75f)))
                using (level.At(x, 1.25f, fit.Max.Z - 0.02f))
                    level.WashMirror(0.56f, 0.82f);
        }

        /// <summary>Round at the top, standing on the origin. A washroom's.</summary>
        public void WashMirror(float width, float height)
        {
            var half = width / 2;
            Vector2[] glass = [new(-half, 0), new(half, 0), .. Outlines.Arc(new(0, height - half), half, 0, 180, 12)];
            level.Use(Palette.Metal(0x9CB4BE, 0.22f)).Flat(glass, -0.012f);
            level.Glints(width - 0.06f, 0.16f);
            level
                .Use(Palette.Brass)
                .Tube([.. glass.Append(glass[0]).Select(point => new Vector3(point, -0.015f))], 0.022f, 6);
        }

        /// <summary>Three dark steps for what is worth the most.</summary>
        public void GoldStand(Fit fit)
        {
            foreach (var (i, top) in ((float[])[0.75f, 1.1f, fit.Height]).Index())
                level
                    .Use(Palette.BlackMarble)
                    .SolidBlock(
                        new(fit.Min.X, 0, fit.Min.Z + i * fit.Depth / 3),
                        new(fit.Max.X, top, fit.Max.Z),
                        Surface.Marble,
                        0.012f
                    );
        }

        /// <summary>An upright safe whose door faces the room.</summary>
        public void WallSafe(Fit fit)
        {
            level.Use(Palette.DarkSteel).Block(fit.Min, fit.Max, 0.03f);
            using var atDoor = level.At(0, 0, fit.Min.Z);
            level
                .Use(Palette.Plain(0x2C4A47, 0.38f))
                .Field(new Rect(fit.Min.X + 0.08f, 0.12f, fit.Width - 0.16f, fit.Height - 0.22f), 0.03f, 0.02f);
            using var wheel = level.At(0.08f, fit.Height * 0.55f, -0.03f, pitch: 90);
            level.Use(Palette.Brass).Torus(new(0, -0.06f, 0), 0.12f, 0.014f, 14, 4);
            level.Cylinder(default, new(0, -0.08f, 0), 0.04f, 10);
        }
    }

    /// <summary>Its tray is at the front, with a bundle in it.</summary>
    private static void CountingMachine(LevelBuilder level)
    {
        level
            .Use(Palette.Plain(0x7EA08C, 0.4f))
            .ExtrudeAcross(Outlines.Of(-0.22f, 0, 0.2f, 0, 0.2f, 0.3f, 0.02f, 0.3f, -0.22f, 0.1f), 0.38f, 0.015f);
        level.Use(Palette.Iron).Box(new(0, 0.05f, -0.25f), new(0.3f, 0.1f, 0.1f), 0.01f);
        using (level.At(0, 0.24f, -0.06f, pitch: 45))
            level.Use(Palette.Glow(0x58E0C8, 2.5f)).Picture(new(0.05f, 0, -0.012f), new(0.14f, 0.05f));
        using (level.At(0, 0.1f, -0.25f))
            level.CashBundle();
    }
}
