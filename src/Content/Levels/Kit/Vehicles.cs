/*
 * Builds a saloon and a van on a LevelBuilder, with their collision boxes and, for the van, lit
 * lamps. Both follow one path: Body makes the lower shell with its wheel arches and wheels,
 * stacked Deck outlines are lofted into the cabin, and Ends adds bumpers, grille and lamps. An
 * open van has its upper body cut short behind the seats and gets a Bay there instead, while
 * VanDoor draws a separate door that the caller hangs on it. BothSides mirrors across x, and
 * Around(2) turns by half a turn; which one is used matters for lettering and for parts that
 * differ between front and rear.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Cars that stand at the origin and head along +z.</summary>
internal static class Vehicles
{
    /// <summary>
    /// Height of the loading floor, and of the foot of each VanDoor. It is also where the van's
    /// lower body ends, so the top line in Van must agree with it.
    /// </summary>
    public const float BayFloor = 1.3f;
    private const float BayHeight = 0.96f;
    private const float WheelRadius = 0.35f;

    extension(LevelBuilder level)
    {
        public void Saloon(uint color)
        {
            var paint = Palette.Plain(color, 0.18f);
            // The top line is given as (z, y) from rear to front. Body looks points up in that
            // order, so it must rise in z.
            Body(
                level,
                paint,
                0.9f,
                Outlines.Of(-2.35f, 0.8f, -2.2f, 0.94f, -1.3f, 0.98f, 1, 0.96f, 2.1f, 0.86f, 2.35f, 0.72f),
                [-1.4f, 1.45f]
            );
            level
                .Use(Palette.DarkGlass)
                .Loft([Deck(0.82f, -1.6f, 1.05f, 0.93f), Deck(0.66f, -1.05f, 0.35f, 1.38f)], caps: false);
            // The lowest deck starts at 1.37, under the glass that ends at 1.38, so the roof
            // overlaps it without a gap.
            level
                .Use(paint)
                .Loft([
                    Deck(0.675f, -1.08f, 0.38f, 1.37f),
                    Deck(0.63f, -1, 0.28f, 1.42f),
                    Deck(0.4f, -0.8f, 0.05f, 1.45f),
                ]);
            foreach (var side in level.BothSides())
            {
                // Each pillar's middle moves in by its width while its radius grows by the same,
                // so thin and thick pillars all reach x = 0.84 at the foot and 0.68 at the head.
                foreach (
                    var (foot, head, width) in (List<(float, float, float)>)
                        [(0.95f, 0.28f, 0.04f), (-0.25f, -0.32f, 0.04f), (-1.48f, -0.97f, 0.07f)]
                )
                    level
                        .Use(paint)
                        .Tube(
                            [new(0.83f - width, 0.93f, foot), new(0.67f - width, 1.39f, head)],
                            width + 0.01f,
                            caps: false
                        );
                level.Box(new(0.95f, 1.02f, 0.72f), new(0.16f, 0.1f, 0.07f), 0.025f);
                level.Use(Palette.Chrome).Box(new(0.9f, 0.78f, 0), new(0.016f, 0.02f, 3.9f));
                foreach (var z in (float[])[-0.95f, -0.05f])
                    level.Box(new(0.885f, 0.85f, z), new(0.04f, 0.025f, 0.15f));
            }

            Ends(level, 0.9f, 2.35f, 0.62f, lit: false);
            // Two boxes follow the car's outline: the body up to 0.97, and the narrower cabin on
            // it up to 1.44.
            level.Solid(new(-0.9f, 0, -2.4f), new(0.9f, 0.97f, 2.4f), Surface.Metal);
            level.Solid(new(-0.75f, 0.97f, -1.3f), new(0.75f, 1.44f, 0.7f), Surface.Metal);
        }

        /// <summary>A tradesman's van with its lights on.</summary>
        /// <param name="isOpen">Behind its seats there is a bay without doors; they are <see cref="VanDoor"/>s.</param>
        public void Van(uint color, string firm, string trade, bool isOpen = false)
        {
            var paint = Palette.Plain(color, 0.25f);
            // Where the upper body ends at the rear: the given value for a closed van, or just
            // behind the seats for an open one.
            float Back(float closed) => isOpen ? -0.4f : closed;
            Body(level, paint, 1, Outlines.Of(-2.55f, 1.3f, 1.7f, 1.3f, 2.35f, 1.14f, 2.55f, 0.98f), [-1.5f, 1.65f]);
            level
                .Use(paint)
                .Loft([
                    Deck(0.995f, Back(-2.55f), 1.9f, 1.1f),
                    Deck(0.985f, Back(-2.55f), 1.8f, 1.3f),
                    Deck(0.91f, Back(-2.5f), 1.15f, 2.1f),
                    Deck(0.85f, Back(-2.42f), 0.95f, 2.24f),
                    Deck(0.6f, Back(-2.2f), 0.6f, 2.3f),
                ]);
            // Laid just off the sloping shell. At y = 1.37 the shell's front is at 1.743 and the
            // glass at 1.755; flush with it the two would flicker.
            level
                .Use(Palette.DarkGlass)
                .Face(
                    Vector3.UnitZ,
                    new(-0.8f, 1.37f, 1.755f),
                    new(0.8f, 1.37f, 1.755f),
                    new(0.73f, 2.03f, 1.22f),
                    new(-0.73f, 2.03f, 1.22f)
                );
            foreach (var side in level.BothSides())
            {
                level
                    .Use(Palette.DarkGlass)
                    .Face(
                        Vector3.UnitX,
                        new(0.985f, 1.38f, 0.35f),
                        new(0.985f, 1.38f, 1.5f),
                        new(0.927f, 2, 1),
                        new(0.927f, 2, 0.35f)
                    );
                // The rear windows belong to the closed body. They take the dark glass chosen for
                // the side window, so this has to stay right after it.
                if (!isOpen)
                    level.Face(
                        -Vector3.UnitZ,
                        new(0.08f, 1.45f, -2.55f),
                        new(0.72f, 1.45f, -2.55f),
                        new(0.68f, 1.98f, -2.517f),
                        new(0.08f, 1.98f, -2.517f)
                    );
                level.Use(Palette.Rubber).Box(new(1.12f, 1.52f, 1.4f), new(0.16f, 0.26f, 0.08f), 0.025f);
                level.Box(new(1.02f, 1.42f, 1.42f), new(0.16f, 0.03f, 0.04f));
                level.Box(new(1, 0.6f, 0.08f), new(0.03f, 0.1f, 2.2f), 0.012f);
                level.Box(new(1, 0.83f, 0.24f), new(0.008f, 0.95f, 0.014f));
                level.Use(Palette.Chrome).Box(new(1.005f, 1.16f, 0.42f), new(0.03f, 0.035f, 0.17f), 0.008f);
                level.Tube(
                    Paths.Through(0.62f, 2.26f, 0.5f, 0.62f, 2.42f, 0.35f, 0.62f, 2.42f, -2, 0.62f, 2.26f, -2.15f),
                    0.02f,
                    5
                );
                level.Use(Palette.Plain(0xC88A2C, 0.3f)).Box(new(1, 1.0f, -0.1f), new(0.012f, 0.09f, 4.3f));
            }

            // Turned, not mirrored, as a mirror would write the letters backwards.
            foreach (var side in level.Around(2))
            {
                // The half turn also flips z, so the second pass gives 1.08 to land at -1.08 like
                // the first. The wall leans in by 0.075 over 0.8 of height, about 5.4 degrees, and
                // the pitch lays the text along it.
                using var _ = level.At(0.992f, 1.3f, side == 0 ? -1.08f : 1.08f, yaw: -90, pitch: 5.4f);
                using (level.At(0, 0.36f, 0))
                    level
                        .Use(Palette.Plain(0x1C2C44, 0.4f))
                        .Text(firm, 0.26f, typeface: Typeface.Italic, spacing: 0.02f);
                using (level.At(0, 0.12f, 0))
                    level.Use(Palette.Plain(0x1C2C44, 0.4f)).Text(trade, 0.11f, typeface: Typeface.Sans, spacing: 0.3f);
            }

            if (isOpen)
                Bay(level, paint);
            level.Use(Palette.Rubber).Box(new(0, 0.9f, -2.55f), new(0.014f, 0.85f, 0.01f));
            Ends(level, 1, 2.55f, 0.82f, lit: true);
            // The tall box also covers the bay of an open van, so nobody can walk into it. The
            // lower one stands for the bonnet.
            level.Solid(new(-1, 0, -2.6f), new(1, 2.3f, 1.5f), Surface.Metal);
            level.Solid(new(-1, 0, 1.5f), new(1, 1.25f, 2.6f), Surface.Metal);
        }
    }

    /// <summary>One of two, from its hinge at the origin towards -x; the bay is above <see cref="BayFloor"/>.</summary>
    public static void VanDoor(LevelBuilder door, uint color)
    {
        // The hinge edge leans in by 0.07 over 0.96 of height, about 4 degrees, to match the bay's
        // walls. Given the van's colour, the door gets the same paint as the van.
        door.Use(Palette.Plain(color, 0.25f))
            .Extrude(Outlines.Of(0, 0, -0.07f, BayHeight, -0.96f, BayHeight, -0.96f, 0), 0.04f, 0.01f);
        door.Use(Palette.DarkGlass).Picture(new(-0.54f, 0.42f, -0.022f), new(0.62f, 0.5f));
        door.Use(Palette.Iron).Box(new(-0.88f, 0.1f, -0.03f), new(0.03f, 0.14f, 0.03f), 0.006f);
    }

    private static void Bay(MeshBuilder van, Paint paint)
    {
        // Both walls turn about a point near the floor line and lean in by 4 degrees. The loop
        // leaves the paint selected, and the roof after it uses that.
        foreach (var _ in van.BothSides())
            using (van.At(0.965f, BayFloor, -1.45f, roll: 4))
                van.Use(paint).Box(new(0, BayHeight / 2, 0), new(0.04f, BayHeight, 2.2f), 0.01f);
        // Reaches from z = -2.55 to -0.35 and so laps 0.05 over the cab, which ends at -0.4 when
        // the van is open.
        van.Box(new(0, BayFloor + BayHeight, -1.45f), new(1.84f, 0.05f, 2.2f), 0.02f);
        van.Use(Palette.DarkSteel).Box(new(0, BayFloor + 0.01f, -1.45f), new(1.86f, 0.03f, 2.1f));
        van.Use(Palette.Glow(0xFFE0B0, 4)).Box(new(0, BayFloor + BayHeight - 0.05f, -0.9f), new(0.4f, 0.03f, 0.1f));
    }

    /// <summary>
    /// A level, rounded outline at height y. All decks use the same corner settings, so they have
    /// equally many points to be joined in a loft.
    /// </summary>
    private static Vector3[] Deck(float half, float back, float front, float y) =>
        Outlines.Lying(Outlines.Rounded(Outlines.Rectangle(-half, back, half, front), 0.18f, 2), y);

    /// <summary>The lower body under a top line of (z, y), cut out over its axles, and the wheels.</summary>
    private static void Body(MeshBuilder mesh, Paint paint, float half, Vector2[] topLine, float[] axles)
    {
        // Height of the body's lower edge between the wheels.
        const float Sill = 0.26f;
        // The lower edge as points of (z, y). Top line points within 0.46 of an axle are dropped,
        // as they would cut across the arch: the saloon loses z = -1.3 and 1. Each axle adds an
        // arc 0.07 clear of the tyre, with a point on the sill just outside either end.
        Vector2[] underside =
        [
            .. topLine
                .Where(point => axles.All(axle => MathF.Abs(point.X - axle) > 0.46f))
                .Select(point => point with { Y = Sill }),
            .. axles.SelectMany(axle =>
                Outlines
                    .Arc(new(axle, WheelRadius), 0.42f, 180, 0, 8)
                    .Concat([new(axle - 0.43f, Sill), new(axle + 0.43f, Sill)])
            ),
        ];
        // Sorted from rear to front because the loft joins neighbouring sections, while the list
        // above holds the plain points first and the arches after.
        mesh.Use(paint).Loft([.. underside.OrderBy(point => point.X).Select(Section)], crease: 42);
        // A dark core, 0.25 in from each side, so that the wheel arches do not look into a hollow
        // shell.
        mesh.Use(Palette.Rubber)
            .Block(new(0.25f - half, 0.2f, topLine[0].X + 0.2f), new(half - 0.25f, 0.78f, topLine[^1].X - 0.3f));
        // The roll turns the wheel's y axis outwards, and mirroring makes it do so on the far side
        // too.
        foreach (var side in mesh.BothSides())
        foreach (var axle in axles)
            using (mesh.At(half - 0.02f, WheelRadius, axle, roll: -90))
                Wheel(mesh);

        Vector3[] Section(Vector2 below)
        {
            // Finds the stretch of the top line that holds this z. Max keeps next - 1 valid for
            // the very first point. For the saloon, z = -1.82 lies between -2.2 and -1.3, so top
            // becomes 0.957.
            var next = Math.Max(1, Array.FindIndex(topLine, point => point.X >= below.X));
            var (from, to) = (topLine[next - 1], topLine[next]);
            var top = float.Lerp(from.Y, to.Y, Scalars.InverseLerp(from.X, to.X, below.X));
            // Over the last 0.3 at either end the body narrows by up to 8 percent, from 0.9 to
            // 0.828 for the saloon. Taking the distance from zero serves both ends, provided the
            // top line reaches equally far each way.
            var x = half * (1 - 0.08f * Texel.Ramp(topLine[^1].X - 0.3f, topLine[^1].X, MathF.Abs(below.X)));
            // Half a section, from the lower edge up towards the middle. Max keeps the second
            // point above the first over an arch: at the saloon's front axle the arch is at 0.77
            // and top - 0.15 only 0.769, so 0.78 is used.
            var right = Outlines.Of(
                x,
                below.Y,
                x,
                MathF.Max(below.Y + 0.01f, top - 0.15f),
                x - 0.03f,
                top - 0.06f,
                x - 0.13f,
                top - 0.01f,
                x * 0.4f,
                top + 0.015f
            );
            // The other half is the same points mirrored and in reverse order, so the outline goes
            // round once. Every section has ten points, wherever it lies.
            return Outlines.Standing(
                [.. right, .. Enumerable.Reverse(right).Select(point => point with { X = -point.X })],
                below.X
            );
        }
    }

    /// <summary>
    /// Turned about y with its outer face towards +y and most of its depth below zero. The caller
    /// must lay that axis across the car.
    /// </summary>
    private static void Wheel(MeshBuilder mesh)
    {
        mesh.Use(Palette.Rubber)
            .Lathe(
                Outlines.Of(
                    0.3f,
                    -0.24f,
                    WheelRadius,
                    -0.2f,
                    WheelRadius,
                    -0.04f,
                    0.31f,
                    0,
                    0.23f,
                    0,
                    0.21f,
                    -0.04f,
                    0,
                    -0.04f
                ),
                18
            );
        mesh.Use(Palette.Chrome).Lathe(Outlines.Of(0.235f, -0.005f, 0.22f, 0.008f, 0.195f, -0.03f), 18);
        mesh.Lathe(Outlines.Of(0.09f, -0.04f, 0.07f, 0.01f, 0, 0.02f), 8);
        // The spokes' faces lie at about -0.008, in front of the dark disc at -0.04 and between
        // hub and rim.
        foreach (var spoke in mesh.Around(6))
            mesh.Box(new(0.135f, -0.02f, 0), new(0.15f, 0.025f, 0.045f));
    }

    /// <summary>Bumpers, plates, grille and lamps.</summary>
    private static void Ends(LevelBuilder level, float half, float reach, float lampHeight, bool lit)
    {
        // Bumper and plate are the same front and rear, so the half turn makes both. This needs a
        // car that reaches equally far from the origin each way.
        foreach (var end in level.Around(2))
        {
            level
                .Use(lit ? Palette.Iron : Palette.Chrome)
                .Box(new(0, 0.4f, reach - 0.06f), new(half * 1.98f, 0.17f, 0.3f), 0.05f);
            level.Use(Palette.Paper).Box(new(0, 0.42f, reach + 0.09f), new(0.42f, 0.1f, 0.012f));
        }

        level.Use(Palette.Rubber).Box(new(0, lampHeight - 0.03f, reach), new(half * 0.9f, 0.2f, 0.02f));
        // The three bars are spread over the same 0.2 of height as the dark panel behind them.
        foreach (var y in Paths.Spread(lampHeight - 0.13f, lampHeight + 0.07f, 3))
            level.Use(Palette.Chrome).Box(new(0, y, reach + 0.01f), new(half * 0.9f, 0.018f, 0.02f));
        foreach (var side in level.BothSides())
        {
            // The lamps are drawn for both states; lit only changes their material from chrome or
            // dull red to a glow.
            level
                .Use(lit ? Palette.Glow(0xFFF0D0, 9) : Palette.Chrome)
                .Box(new(half * 0.68f, lampHeight - 0.01f, reach - 0.02f), new(0.3f, 0.14f, 0.08f), 0.025f);
            level
                .Use(lit ? Palette.Glow(Palette.AlarmRed, 5) : Palette.Plain(0x7A1410, 0.2f))
                .Box(new(half * 0.76f, lampHeight + 0.06f, 0.02f - reach), new(0.22f, 0.15f, 0.08f), 0.02f);
            // A glowing box is not a light source here, so lit cars also get real lights below,
            // two in front and two behind.
            if (!lit)
                continue;

            // Stands before the lamp's face at reach + 0.02 and the bumper's at reach + 0.09, so
            // neither blocks it. The beam falls 1 for every 4 ahead: from the van's 0.82 its
            // middle meets the floor after about 3.3.
            level.Light(
                new(half * 0.68f, lampHeight, reach + 0.15f),
                0xFFF0D8,
                30,
                range: 16,
                radius: 0.08f,
                towards: new(0, -0.25f, 1),
                cone: 75,
                halo: 0.5f,
                beam: 5
            );
            // Far weaker and shorter in range than the headlamps, and without a direction, it
            // gives only a red glow behind the car.
            level.Light(
                new(half * 0.76f, lampHeight + 0.06f, -reach - 0.2f),
                Palette.AlarmRed,
                0.35f,
                range: 4,
                radius: 0.08f,
                halo: 0.35f
            );
        }
    }
}
