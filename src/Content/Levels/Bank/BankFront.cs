/*
 * Draws the street side of the bank, with the wall's face at z = 0, so that what stands out
 * towards the street has negative z. Draw lays the main wall and its windows, gives each side a
 * wing, piers and spandrels under a mirrored origin, and ends with the attic and the entrance.
 * Pilaster and Spandrel count on the origin that Draw sets for them. Paint chosen with Use stays
 * in force, so a block that names none takes that of the call before it.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The bank's face: reeded piers lit from below, a canopy, and an attic that steps up to a clock.</summary>
internal static class BankFront
{
    private const float HalfWidth = 10.4f;
    private const float Frieze = 8.2f;
    private const float Parapet = 10.6f;
    private const float WingHeight = 8.6f;
    private const uint Floodlight = 0xFFCF98;

    /// <param name="level">Whose street lies before z = 0, at the height 0.</param>
    /// <param name="entrance">The way in, in the middle.</param>
    /// <param name="windows">Of the hall, as tall as two storeys.</param>
    /// <param name="studyWindows">Of the manager's room.</param>
    /// <param name="sashes">Those windows that somebody climbs through.</param>
    /// <param name="wingEnd">Where the neighbours begin, on either side.</param>
    public static void Draw(
        LevelBuilder level,
        Opening entrance,
        Opening[] windows,
        Opening[] studyWindows,
        Opening[] sashes,
        float wingEnd
    )
    {
        using var fine = level.Detailed(1.6f);
        level.Wall(new Rect(-HalfWidth, 0, 2 * HalfWidth, Parapet), Palette.Ashlar);
        foreach (var window in windows)
            level.Window(window, Palette.Limestone, 3, 8, KindOf(window));
        foreach (var window in studyWindows)
            level.Window(window, Palette.Limestone, 2, 3, KindOf(window));

        // One sequence with a fixed seed serves both wings: the false windows come out the same at
        // each run, yet the two sides can differ. Another draw from it in between shifts the
        // windows that follow.
        var random = new SeededRandom(3);
        foreach (var side in level.BothSides())
        {
            // On the side of positive x the ground floor belongs to the study and its real
            // windows; the blind side gets a row of false ones there instead.
            Wing(level, random, wingEnd, isBlind: side < 0);
            foreach (var x in (float[])[1.85f, 5.2f, 9.2f])
                using (level.At(x, 0, 0))
                    Pilaster(level);
            foreach (var x in (float[])[3.5f, 6.9f])
                using (level.At(x, Bank.Floor + 3.4f, 0))
                    Spandrel(level);
        }

        Attic(level);
        Entrance(level, entrance);

        OpeningKind KindOf(Opening window) => sashes.Contains(window) ? OpeningKind.Sash : OpeningKind.Window;
    }

    private static void Pilaster(LevelBuilder level)
    {
        level.Use(Palette.Limestone).SolidBlock(new(-0.52f, 0, -0.5f), new(0.52f, Frieze, 0), Surface.Concrete, 0.03f);
        level.Use(Palette.BlackMarble).SolidBlock(new(-0.6f, 0, -0.95f), new(0.6f, 1.5f, 0), Surface.Marble, 0.03f);
        level.Light(new(0, 1.7f, -1.15f), Floodlight, 22, range: 12, radius: 0.1f, towards: new(0, 1, 0.1f), cone: 62);
        level.Use(Palette.Bronze).Box(new(0, 1.54f, -0.76f), new(0.5f, 0.1f, 0.18f), 0.02f);
        using var _ = level.At(0, 0, -0.5f);
        // The origin is now on the pier's face. From the plinth's top at 1.5 the reeds run 5.9 up
        // to 7.4, just short of the lowest brass band, whose underside is at 7.46.
        level.Use(Palette.Limestone).Reeds(new Rect(-0.4f, 1.5f, 0.8f, Frieze - 2.3f), 5, 0.05f);
        for (var i = 0; i < 3; i++)
            level
                .Use(Palette.Brass)
                .Box(new(0, Frieze - 0.68f + 0.22f * i, 0.2f), new(1.08f + 0.06f * i, 0.12f, 0.52f + 0.06f * i), 0.02f);
    }

    private static void Spandrel(LevelBuilder level)
    {
        level.Use(Palette.Bronze).Block(new(-1, 0, -0.06f), new(1, 1, 0), 0.02f);
        // Takes back the Bank.Floor + 3.4 by which Draw raised the origin, so the slab starts on
        // the road. Its top, at 3.84 - 2.5 = 1.34, is level with that of the wing's marble base;
        // change the three together.
        level.Use(Palette.BlackMarble).Block(new(-1.35f, -Bank.Floor - 3.4f, -0.15f), new(1.35f, -2.5f, 0), 0.02f);
        using var _ = level.At(0, 0.12f, -0.06f);
        level.Use(Palette.Brass).Sunrise(0.72f);
    }

    private static void Wing(LevelBuilder level, SeededRandom random, float end, bool isBlind)
    {
        level.Wall(Rect.Between(new(HalfWidth, 0), new(end, WingHeight)), Palette.Ashlar);
        // Closes the side of the main block where it rises above the wing, from 8.4 to 10.6. It
        // starts 1 cm behind z = 0 so as not to share a plane with the wall.
        level.Use(Palette.Ashlar).Block(new(HalfWidth - 0.6f, WingHeight - 0.2f, 0.01f), new(HalfWidth, Parapet, 14));
        level.Use(Palette.BlackMarble).Block(new(10, 0, -0.12f), new(end, 1.34f, 0), 0.02f);
        level
            .Use(Palette.Limestone)
            .Moulding(
                Profiles.Cornice(0.5f),
                [new(HalfWidth, WingHeight - 0.4f, 0), new(end, WingHeight - 0.4f, 0)],
                Vector3.UnitY
            );
        level.Block(new(10, 4.2f, -0.1f), new(end, 4.45f, 0), 0.03f);
        foreach (var x in (float[])[11.6f, 14.9f])
        foreach (var y in isBlind ? [Bank.Floor + 1.1f, 5.2f] : (float[])[5.2f])
            using (level.At(x, y, 0))
                level.FalseWindow(1.5f, 1.9f, random, litShare: 0.85f);
    }

    private static void Attic(LevelBuilder level)
    {
        level.Use(Palette.Limestone).Block(new(-HalfWidth, Frieze, -0.62f), new(HalfWidth, Frieze + 0.3f, 0), 0.04f);
        level
            .Use(Palette.BlackMarble)
            .Block(new(-HalfWidth + 0.1f, Frieze + 0.3f, -0.5f), new(HalfWidth - 0.1f, Parapet - 0.6f, 0));
        // The plan turns back along both sides to z = 3, so the cornice does not break off at the
        // corners.
        level
            .Use(Palette.Limestone)
            .Moulding(
                Profiles.Cornice(0.65f),
                Outlines.Lying(
                    Outlines.Of(-HalfWidth, 3, -HalfWidth, -0.45f, HalfWidth, -0.45f, HalfWidth, 3),
                    Parapet - 0.6f
                ),
                Vector3.UnitY
            );
        using (level.At(0, Frieze + 0.6f, -0.5f))
            level.Use(Palette.Glow(0xFFCE84, 2.2f)).Text("NORVANE TRUST", 0.88f, 0.05f, spacing: 0.36f);

        // The blocks are nested, not stacked: each starts at the parapet, and the higher it is,
        // the narrower and further forward. So each front stays visible and shares no plane with
        // the next. The clock below hangs on the face of the last, at z = -0.25.
        foreach (
            var (half, top, front) in (List<(float, float, float)>)
                [(7.6f, 11.8f, 0.4f), (5, 13, 0.1f), (2.3f, 14.6f, -0.25f)]
        )
        {
            level.Use(Palette.Ashlar).Block(new(-half, Parapet, front), new(half, top, 6));
            level
                .Use(Palette.Limestone)
                .Block(new(-half - 0.12f, top, front - 0.14f), new(half + 0.12f, top + 0.24f, 6), 0.04f);
        }

        using (level.At(0, 12.7f, -0.25f))
            level.Clock(1.1f);
        foreach (var x in (float[])[-6.2f, -3.5f, 0, 3.5f, 6.2f])
            level.Light(new(x, Parapet + 0.25f, -1.1f), Floodlight, 4, range: 7, towards: new(0, 1, 0.5f), cone: 140);
    }

    private static void Entrance(LevelBuilder level, Opening door)
    {
        level.Doorway(door, Palette.BlackMarble);
        // Two steps lead up from the road, to 0.29 and then to the inner floor at 0.44; the lower
        // one juts out 0.4 further to the front and sides.
        level
            .Use(Palette.Travertine.Shaded(0.75f))
            .SolidBlock(new(-3.2f, 0, -2.1f), new(3.2f, Bank.Floor - 0.15f, 0), Surface.Marble, 0.02f);
        level.SolidBlock(new(-2.8f, 0, -1.7f), new(2.8f, Bank.Floor, 0), Surface.Marble, 0.02f);
        foreach (var side in level.BothSides())
        {
            using (level.At(-1.2f, Bank.Floor, 0.7f, yaw: -98))
                level.GlazedLeaf(1.17f, 3.35f);
            // Drawn before the origin is raised for the canopy: the stay runs from the pier's face
            // down to 4.2, which lies inside the canopy's 4.08 to 4.52.
            level.Use(Palette.Bronze).Tube([new(1.85f, 6.2f, -0.5f), new(1.85f, 4.2f, -2.5f)], 0.03f);
            using (level.At(1.85f, 2.5f, -0.55f))
            using (level.Scaled(1.7f))
                level.Sconce(0.8f);
        }

        // Lifts what follows by 0.3, so the sign at 3.9 hangs 4.2 above the road.
        using var canopy = level.At(0, 0.3f, 0);
        var plan = Outlines.Rounded(Outlines.Rectangle(-2.7f, -3, 2.7f, -0.02f), 0.6f, 4);
        level.Use(Palette.Bronze).ExtrudeUp(plan, 3.78f, 4.22f, 0.02f);
        foreach (var y in (float[])[3.74f, 4.2f])
            level.Use(Palette.Brass).ExtrudeUp(Outlines.Inset(plan, -0.04f), y, y + 0.06f, 0.015f);
        using (level.At(0, 3.9f, -3.01f))
            level.Use(Palette.Glow(0xFFE2B0, 2)).Text("SAFE SINCE 1928", 0.2f, typeface: Typeface.Sans, spacing: 0.4f);
        foreach (var x in (float[])[-1.85f, 1.85f])
            level.Light(new(x, 4.35f, -1.2f), Floodlight, 6, range: 8, towards: new(0, 1, 0.2f), cone: 80);
        // Lasts to the end of the method, so it covers the two lamps below as well as the 9 by 4
        // bulbs.
        using var bulbs = level.Shadowless();
        foreach (var x in Paths.Spread(-2.4f, 2.4f, 9))
        foreach (var z in Paths.Spread(-2.8f, -0.6f, 4))
            level.Use(Palette.Glow(Palette.WarmLight, 7)).Sphere(new(x, 3.72f, z), 0.05f, 6);
        foreach (var x in (float[])[-1.2f, 1.2f])
            level.Light(
                new(x, 3.55f, -1.9f),
                Floodlight,
                7,
                range: 13,
                radius: 0.4f,
                towards: -Vector3.UnitY,
                cone: 175,
                halo: 1.3f
            );
    }
}
