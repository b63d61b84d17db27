/*
 * Builds seats, drapes, an organ, counters, poster walls, projectors and scenery, each scaled to
 * the Fit it is given. The box is centred on x = 0, and counts of seats, folds, bills or battens
 * follow from its width. Pieces that vary draw from fit.Random, so the order of these draws is
 * part of the result. At moves the frame until its using scope ends, and a material holds until
 * the next Use; shapes without one rely on that. Projector is the one that calls on Reel for its
 * spools.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The furniture of a picture house, each piece fitted to a box.</summary>
internal static class Cinema
{
    /// <summary>
    /// Serves both the jars of SweetsBar and the stop tabs of Organ, which go through it in turn.
    /// </summary>
    private static readonly uint[] Wrappers = [0xE05060, 0xF0C850, 0x58B0E0, 0x70C070, 0xF0E8D8];

    extension(LevelBuilder level)
    {
        public void SeatRow(Fit fit, Paint plush)
        {
            var count = Math.Max(1, (int)MathF.Round(fit.Width / 0.6f));
            // The 0.07 is the width of an armrest. There is one more armrest than seats, centred
            // on the seats' edges, so half of one stands out at both ends. A width of 3.07 gives
            // five seats of 0.6, and the outer armrests end at 1.535, the edge of the box.
            var each = (fit.Width - 0.07f) / count;
            foreach (var x in Paths.Spread(-each * count / 2, each * count / 2, count))
            {
                level.Use(plush).Box(new(x, 0.4f, -0.1f), new(each - 0.08f, 0.16f, 0.62f), 0.05f);
                // Only what follows leans back by 9 degrees; the cushion is drawn before and stays
                // level.
                using var _ = level.At(x, 0, fit.Max.Z - 0.27f, pitch: 9);
                level.Box(new(0, fit.Height * 0.66f, 0), new(each - 0.05f, fit.Height * 0.68f, 0.15f), 0.06f);
                level
                    .Use(Palette.Oak)
                    .Box(new(0, fit.Height * 0.49f, 0.08f), new(each - 0.02f, fit.Height * 0.9f, 0.035f), 0.012f);
                level.Use(Palette.Brass).Box(new(0, fit.Height * 0.85f, 0.1f), new(0.07f, 0.04f, 0.006f));
            }

            for (var i = 0; i <= count; i++)
            {
                // The half must be a fraction: with whole numbers, a row of five would stand half
                // a seat to one side.
                using var _ = level.At((i - count / 2f) * each, 0, 0);
                level
                    .Use(Palette.Bronze)
                    .ExtrudeAcross(Outlines.Of(-0.4f, 0, 0.4f, 0, 0.4f, 0.62f, -0.46f, 0.62f), 0.05f);
                level.Use(Palette.Walnut).Box(new(0, 0.64f, -0.04f), new(0.07f, 0.04f, 0.88f), 0.015f);
                // True for the first and the last side panel only, also when there is a single
                // seat. The lamp is 1 cm wider than the panel and so shows on both faces of it.
                if (i % count == 0)
                    level.Use(Palette.Glow(0xFFC070, 4)).Box(new(0, 0.25f, 0), new(0.06f, 0.03f, 0.14f));
            }
        }

        /// <summary>Cloth in folds, seen from both sides.</summary>
        public void Drape(Fit fit, Paint cloth)
        {
            // At least two folds, so that a narrow drape still waves. A width of 3 gives nine.
            var folds = Math.Max(2, (int)(fit.Width / 0.32f));
            // One full wave to a fold, with eight samples for each, which is enough to meet its
            // crests and troughs.
            var wave = Paths.Sample(
                folds * 8,
                u => new Vector2((u - 0.5f) * fit.Width, float.SinPi(2 * u * folds) * fit.Depth * 0.3f)
            );
            // The cloth is a closed outline: along one face and back along the other. Without the
            // reversal it would cross itself. Wave and thickness together reach 0.3 + 0.15 = 0.45
            // of the depth to either side, and so stay inside the box.
            Vector2[] section =
            [
                .. Outlines.Moved(wave, 0, -fit.Depth * 0.15f),
                .. Outlines.Moved(wave, 0, fit.Depth * 0.15f).Reverse(),
            ];
            level.Use(cloth).Loft([Outlines.Lying(section, 0), Outlines.Lying(section, fit.Height)], crease: 110);
        }

        /// <summary>Its pipes face the house and its keys the stage; it fills the upper 1.3 m of its box.</summary>
        public void Organ(Fit fit)
        {
            var ivory = Palette.Plain(0xC8BCA0, 0.25f);
            // From here on, y = 0 is 1.3 m below the top of the box, and the heights below count
            // from there.
            using var onStage = level.At(0, fit.Height - 1.3f, 0);
            // The profile, as depth and height, has three steps towards the player, at 0.7, 0.8
            // and 0.9; they carry the keyboards.
            level
                .Use(Palette.Walnut)
                .ExtrudeAcross(
                    Outlines.Of(
                        -0.3f,
                        0,
                        0.5f,
                        0,
                        0.5f,
                        0.7f,
                        0.3f,
                        0.7f,
                        0.3f,
                        0.8f,
                        0.14f,
                        0.8f,
                        0.14f,
                        0.9f,
                        0,
                        0.9f,
                        0,
                        1.25f,
                        -0.3f,
                        1.25f
                    ),
                    fit.Width - 0.3f,
                    0.015f
                );
            // Each pair is a keyboard: the middle of its step in depth, and 1 cm above it in
            // height. The keys are sunk 2 mm into the wood. They must move with the profile above.
            foreach (var (y, z) in (List<(float, float)>)[(0.71f, 0.4f), (0.81f, 0.22f), (0.91f, 0.07f)])
            foreach (var (i, x) in Paths.Spread(-0.8f, 0.8f, 28).Index())
            {
                level.Use(ivory).Box(new(x, y - 0.002f, z), new(0.051f, 0.02f, 0.14f));
                // Counted from a C, the third and seventh white keys of an octave, E and B, have
                // no black key after them. The black one sits half a key further on, over the gap,
                // and away from the player.
                if (i % 7 is not (2 or 6))
                    level.Use(Palette.Rubber).Box(new(x + 0.029f, y + 0.012f, z - 0.025f), new(0.028f, 0.02f, 0.09f));
            }

            // One round places a stop tab on the player's side and a pipe on the side of the
            // house.
            foreach (var (i, x) in Paths.Spread(-0.85f, 0.85f, 15).Index())
            {
                level
                    .Use(Palette.Glow(Wrappers[i % Wrappers.Length], 0.7f))
                    .Box(new(x, 1.08f, 0.005f), new(0.06f, 0.1f, 0.02f));
                // The pipes fall off from the middle, where the top is at 1.55, to about 1.15 at
                // the outermost, near 0.79.
                var top = 1.55f - MathF.Abs(x) * 0.5f;
                level.Use(Palette.Brass).Cylinder(new(x, 0.3f, -0.38f), new(x, top, -0.38f), 0.052f, 8);
                // The foot widens to the radius of the pipe just where that begins, at 0.3, so
                // that no step shows.
                level.Cylinder(new(x, 0.05f, -0.38f), new(x, 0.3f, -0.38f), 0.015f, 8, endRadius: 0.052f);
                level.Use(Palette.Rubber).Picture(new(x, 0.4f, -0.434f), new(0.04f, 0.07f));
            }

            // Four tiers of 0.325 make up the 1.3 m. Going up, each is set back by 6 cm in front
            // and 10 cm behind, like stairs.
            foreach (var _ in level.BothSides())
                for (var tier = 0; tier < 4; tier++)
                    Lantern(
                        new(fit.Max.X - 0.2f, tier * 0.325f, fit.Min.Z + 0.06f * tier),
                        new(fit.Max.X, (tier + 1) * 0.325f, fit.Max.Z - 0.1f * tier)
                    );

            // Ribs of glass before a lamp, between boards of walnut.
            void Lantern(Vector3 low, Vector3 high)
            {
                // The middle of the box counts as the place of the lamp, by which the ribs are
                // shaded.
                var (rail, inside) = (new Vector3(0.03f), (low + high) / 2);
                level.Use(Palette.Walnut).Block(low, high with { Y = low.Y + 0.03f });
                level.Block(low with { Y = high.Y - 0.04f }, high);
                level.Block(low + rail, high - rail);
                // Seven ribs cover the outer side, and two more stand at the front and at the
                // back; the inner side is against the organ and gets none.
                foreach (var z in Paths.Spread(low.Z + 0.02f, high.Z - 0.02f, 7))
                    Rib(new(high.X - 0.03f, inside.Y, z), (high.Z - low.Z) / 2);
                foreach (var z in (float[])[low.Z + 0.03f, high.Z - 0.03f])
                foreach (var x in Paths.Spread(low.X + 0.01f, high.X - 0.05f, 2))
                    Rib(new(x, inside.Y, z), 0.25f);

                void Rib(Vector3 at, float reach)
                {
                    // Ribs glow less the further they are from the lamp, down to 0.3 of the full
                    // light at 1.4 times the reach. In a lantern 1 m deep, the middle rib of the
                    // side is 0.07 away and keeps 0.93, while the last is 0.42 away and keeps
                    // about 0.58.
                    var light = 1 - 0.7f * MathF.Min(1, Vector3.Distance(at, inside) / reach / 1.4f);
                    level
                        .Use(Palette.Glow(0xF2B468, 0.5f * light))
                        .Cylinder(at with { Y = low.Y + 0.03f }, at with { Y = high.Y - 0.04f }, 0.028f, 8);
                }
            }
        }

        public void SweetsBar(Fit fit)
        {
            var top = fit.Height - 0.1f;
            level.Counter(fit with { Height = top }, Palette.Plain(0x1E5A5A, 0.3f), Palette.WhiteMarble);
            // Goes round the counter, so width is that of the side in turn, and the frame is on
            // its face.
            foreach (var (width, _) in level.Flanks(fit.Width - 0.04f, fit.Depth - 0.04f))
            {
                level.Use(Palette.Glow(0xFFC8A0, 3)).Box(new(0, top - 0.075f, 0), new(width - 0.05f, 0.02f, 0.02f));
                // Half a metre stays free at both ends, so that the goods of two sides do not meet
                // at a corner. A side of 3 m has six pieces over its middle 2 m.
                foreach (var x in Paths.Spread(0.5f - width / 2, width / 2 - 0.5f, (int)(width / 0.5f)))
                {
                    using var onTop = level.At(x, top, 0.3f);
                    // Even odds between a jar with a lid and an open tub. Only a jar draws a
                    // second time, for its colour.
                    if (fit.Random.Value() < 0.5f)
                    {
                        level
                            .Use(Palette.Plain(fit.Random.Pick(Wrappers), 0.15f))
                            .Lathe(Outlines.Of(0.07f, 0, 0.1f, 0.04f, 0.1f, 0.17f, 0.06f, 0.21f), 8);
                        level.Use(Palette.Chrome).Lathe(Outlines.Of(0.07f, 0.21f, 0.07f, 0.23f, 0, 0.26f), 8);
                        continue;
                    }

                    level
                        .Use(Palette.Plain(0xC83830))
                        .Cylinder(default, new(0, 0.17f, 0), 0.055f, 8, endRadius: 0.085f);
                    // As wide as the rim of the tub and centred 1 cm above it, so the heap closes
                    // the top.
                    level.Use(Palette.Plain(0xF4E4B0)).Ellipsoid(new(0, 0.18f, 0), new(0.085f, 0.05f, 0.085f), 6);
                }
            }
        }

        /// <summary>A free wall with bills on both sides.</summary>
        public void PosterWall(Fit fit, Paint board, bool isLit)
        {
            level.Use(board).Block(fit.Min, fit.Max, 0.02f);
            level
                .Use(isLit ? Palette.Brass : Palette.Oak)
                .Box(new(0, fit.Height, 0), new(fit.Width + 0.04f, 0.07f, fit.Depth + 0.06f), 0.01f);
            level.Box(new(0, 0.1f, 0), new(fit.Width + 0.02f, 0.2f, fit.Depth + 0.03f));
            // The number runs on over both sides, so the back continues where the front ended.
            var film = fit.Random.Range(0, 6);
            // Lit bills take more room: a wall of 5 m has three of them on a side, or four unlit
            // ones. Unlit bills hang a little crooked, and only they draw a random number for it.
            foreach (var side in level.Around(2))
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / (isLit ? 1.5f : 1.15f))))
                using (level.At(x, fit.Height - 1.1f, fit.Min.Z, roll: isLit ? 0 : fit.Random.Range(-2f, 2f)))
                    level.Poster(film++, isLit);
        }

        public void TicketBox(Fit fit)
        {
            level.Counter(fit with { Height = 1.1f }, Palette.Walnut, Palette.BlackMarble);
            level.Use(Palette.Walnut).Block(fit.Min with { Y = fit.Height - 0.45f }, fit.Max, 0.03f);
            foreach (var (width, _) in level.Flanks(fit.Width - 0.12f, fit.Depth - 0.12f))
            {
                // The pane reaches from 1.0 up to 0.4 below the top. It thus runs 10 cm behind the
                // counter and 5 cm behind the hood, and no slit is left.
                level
                    .Use(Palette.Glow(0xC88848, 1))
                    .Picture(new(0, fit.Height / 2 + 0.3f, 0.02f), new(width - 0.04f, fit.Height - 1.4f));
                level
                    .Use(Palette.Bronze)
                    .GlazingBars(new Rect(0.06f - width / 2, 1.1f, width - 0.12f, fit.Height - 1.5f), 7, 1, 0.025f);
                // The faces were set 6 cm inside the box, so this brings the letters 5 mm before
                // the hood.
                using var above = level.At(0, fit.Height - 0.32f, -0.065f);
                level.Use(Palette.Glow(0xFFE0A0, 3)).Text("TICKETS", 0.17f, typeface: Typeface.Sans, spacing: 0.2f);
            }
        }

        /// <summary>It throws its picture along -z.</summary>
        public void Projector(Fit fit)
        {
            level.Machine(fit with { Height = fit.Height - 0.55f });
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, 2))
            {
                // The housing is 0.55 high around this point, so its underside sinks 2.5 cm into
                // the machine below.
                using var _ = level.At(x, fit.Height - 0.3f, 0);
                level.Use(Palette.DarkSteel).Box(new(0, 0, 0.25f), new(0.62f, 0.55f, 0.6f), 0.08f);
                level.Use(Palette.Iron).Box(new(0, 0, -0.2f), new(0.4f, 0.5f, 0.35f), 0.03f);
                level.Use(Palette.Brass).Cylinder(new(0, 0.05f, -0.35f), new(0, 0.05f, -0.58f), 0.07f);
                level.Use(Palette.Glow(0xD8E8FF, 6)).Sphere(new(0, 0.05f, -0.56f), 0.05f, 6);
                level.Use(Palette.Glow(0xFFA040, 3)).Box(new(0, 0.05f, 0.25f), new(0.63f, 0.06f, 0.12f));
                // The light is just beyond the glowing lens, which ends at -0.61, so that the
                // projector does not block its own beam.
                level.Light(
                    new(0, 0.05f, -0.62f),
                    0xD8E8FF,
                    1.5f,
                    range: 4,
                    radius: 0.05f,
                    towards: -Vector3.UnitZ,
                    cone: 40,
                    halo: 0.6f
                );
                // A reel faces along z; the quarter turn sets it upright in line with the throw.
                using (level.At(0, 0.5f, -0.2f, yaw: 90))
                    level.Reel(0.28f);
            }
        }

        /// <summary>A spool of film, upright about the origin.</summary>
        public void Reel(float radius)
        {
            level.Use(Palette.Rubber).Cylinder(new(0, 0, -0.018f), new(0, 0, 0.018f), radius * 0.8f, 10);
            // Four holes, centred at 0.55 of the radius and 0.25 wide to each side, reach out to
            // 0.8, just where the film ends. So they show film and never daylight.
            level
                .Use(Palette.Steel)
                .Extrude(
                    Outlines.Circle(radius, 12),
                    0.05f,
                    0,
                    [
                        .. Paths
                            .Spread(0, 360, 4)
                            .Select(Outlines.Direction)
                            .Select(way =>
                                Outlines.Moved(
                                    Outlines.Circle(radius * 0.25f, 6),
                                    way.X * radius * 0.55f,
                                    way.Y * radius * 0.55f
                                )
                            ),
                    ]
                );
        }

        /// <summary>Stage scenery: painted hills in front, battens behind.</summary>
        public void Flats(Fit fit, uint sky)
        {
            // The last 6 cm of the depth are left to the battens and rails.
            level.Use(Palette.Cloth.Tinted(0xB8A888)).Block(fit.Min, fit.Max with { Z = fit.Max.Z - 0.06f });
            foreach (var x in Paths.Spread(fit.Min.X, fit.Max.X, (int)(fit.Width / 0.9f)))
                level.Use(Palette.Oak).Box(new(x, fit.Height / 2, fit.Max.Z - 0.03f), new(0.08f, fit.Height, 0.06f));
            foreach (var y in (float[])[0.1f, fit.Height / 2, fit.Height - 0.1f])
                level.Box(new(0, y, fit.Max.Z - 0.04f), new(fit.Width, 0.1f, 0.04f));

            // The painted layers lie before the front face, 4 mm from one to the next: sky, disc,
            // then the three ranges of hills. In one plane they would flicker.
            using var _ = level.At(0, 0, fit.Min.Z);
            level.Use(Palette.Plain(sky)).Picture(new(0, fit.Height / 2, -0.004f), new(fit.Width, fit.Height));
            level
                .Use(Palette.Paper)
                .Flat(Outlines.Moved(Outlines.Circle(0.4f), fit.Random.Range(-1f, 1f), fit.Height - 0.8f), -0.008f);
            for (var range = 0; range < 3; range++)
            {
                // The ranges are at 0.55, 0.38 and 0.21 of the height, give or take 0.08. As they
                // are 0.17 apart, a nearer ridge stays below the one behind it: at most 0.46
                // against at least 0.47.
                var ridge = Paths.Sample(
                    9,
                    u => new Vector2(
                        (u - 0.5f) * fit.Width,
                        fit.Height * (0.55f - 0.17f * range + fit.Random.Range(-0.08f, 0.08f))
                    )
                );
                // The outline runs along the floor from right to left and back over the ridge.
                // Nearer hills are darker, with shades of 0.72, 0.52 and 0.32.
                level
                    .Use(Palette.Plain(sky).Shaded(0.72f - 0.2f * range))
                    .Flat([new(fit.Max.X, 0), new(fit.Min.X, 0), .. ridge], -0.012f - 0.004f * range);
            }
        }
    }
}
