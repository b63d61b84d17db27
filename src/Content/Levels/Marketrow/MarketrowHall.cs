/*
 * Draws the lobby: a vaulted ceiling, an end wall around the way to the vault, two side walls, and
 * the inlay in the floor. Draw is called with the room and opens a scope for each part, while
 * Tellers is called separately for a piece of furniture. The shared constants tie the parts
 * together, as walls, columns and vault must meet at the same heights and ribs. BothSides repeats
 * its body mirrored, so such loops give coordinates for the positive side.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The banking hall. Nothing stands between its door and the vault's, and the star in its floor is a stage.</summary>
internal static class MarketrowHall
{
    private const float HalfNave = 5.2f;
    /// <summary>
    /// The height where the vault begins. The pilasters on the side walls end here, and Ceiling is
    /// drawn from this height as its zero.
    /// </summary>
    private const float Springing = 6.9f;
    private const float Rise = 2.4f;

    /// <summary>
    /// Positions along z. The first and last are the vault's ends, and neighbouring pairs mark the
    /// bays of the side walls. The values 3.7, 8.3 and 12.4 are written out again further down, so
    /// a moved rib has to be moved there too.
    /// </summary>
    private static readonly float[] Ribs = [0.6f, 3.7f, 8.3f, 12.4f, 16.6f];

    public static void Draw(LevelBuilder level, PlanRoom room)
    {
        using (level.In(room, 0, 0, Springing))
            Ceiling(level);
        using (level.In(room, 0, 7.2f))
            level.StarInlay();
        using (level.In(room, 0, 0, 0.002f))
            foreach (var side in level.BothSides())
                level
                    .Use(Palette.Brass)
                    .Face(
                        Vector3.UnitY,
                        new(0.9f, 0, 10),
                        new(0.96f, 0, 10),
                        new(0.96f, 0, 16.6f),
                        new(0.9f, 0, 16.6f)
                    );
        EndWall(level, room);
        SideWalls(level, room);
        // Turned to face along x, then moved 0.4 forward from the middle of the nave's edge, so
        // the light sits in front of it.
        foreach (var (x, z) in (List<(float, float)>)[(-5.2f, 3.7f), (5.2f, 3.7f), (-5.2f, 8.3f), (5.2f, 8.3f)])
            using (level.In(room, x, z, 2.45f, yaw: x < 0 ? -90 : 90))
            using (level.At(0, 0, -0.4f))
                level.Sconce(0.7f);
        using (level.In(room, 0, 0.6f, 5.4f, yaw: 180))
            level.Use(Palette.Brass).Sunrise(1.3f);
    }

    /// <summary>Two wickets, lit and numbered.</summary>
    public static void Tellers(LevelBuilder level, Fit fit)
    {
        // The left wicket is numbered 1 or 3 and the right one 2 or 4, so the two can't show the
        // same number even though each makes its own draw.
        foreach (var (i, x) in Paths.Spread(fit.Min.X, fit.Max.X, 2).Index())
            using (level.At(x, 0, 0))
                level.TellerCounter(fit.Width / 2, i + 1 + (fit.Random.Value() < 0.5f ? 2 : 0));
    }

    private static void Ceiling(LevelBuilder level)
    {
        var (front, back) = (Ribs[0], Ribs[^1]);
        level.Vault(HalfNave, Rise, Ribs);
        // Used for hanging the chandeliers: point 12 of 16 steps is three quarters of the way
        // along the curve, on the positive side. A different step count needs a different index
        // below.
        var arch = Structure.Arch(2 * HalfNave, Rise, 16);
        foreach (var side in level.BothSides())
        {
            level.Use(Palette.Plaster).Block(new(HalfNave, 0, front), new(9, 0.1f, back));
            level
                .Use(Palette.Travertine)
                .Block(new(HalfNave - 0.4f, -0.3f, front), new(HalfNave + 0.4f, 0.15f, back), 0.03f);
            // The first two pairs get 8 as their last value, and the pair nearest the vault 4.5.
            foreach (var (i, z) in ((float[])[3.7f, 8.3f, 12.4f]).Index())
                using (level.At(arch[12].X, arch[12].Y, z))
                    level.Chandelier(2.3f, 0.5f, i < 2 ? 8 : 4.5f);
        }
    }

    /// <summary>SAFE DEPOSIT, and the sun above it.</summary>
    private static void EndWall(LevelBuilder level, PlanRoom room)
    {
        using var wall = level.OnWall(room, Side.North, 0);
        foreach (var side in level.BothSides())
        {
            // The door's surround steps outwards: from 1.65 to 1.9 it is 0.08 deep, then 0.14,
            // then 0.2 up to 2.4. The middle step is red between two black ones.
            foreach (var step in (int[])[0, 1, 2])
                level
                    .Use(step == 1 ? Palette.RedMarble : Palette.BlackMarble)
                    .Block(
                        new(1.65f + 0.25f * step, 0, -0.08f - 0.06f * step),
                        new(1.9f + 0.25f * step, 3.5f, 0),
                        0.015f
                    );
            using (level.At(5.2f, 2.25f, 0))
                level.Painting(1.7f, 1.15f, side > 0 ? 0 : 3);
            foreach (var x in (float[])[3.6f, 7])
                using (level.At(x, 2.2f, 0))
                    level.Sconce(0.8f);
            level.Use(Palette.Travertine).Block(new(4.2f, 3.9f, -0.1f), new(8.9f, 4.1f, 0), 0.02f);
        }

        using (level.At(0, 3.5f, 0))
        {
            level.Use(Palette.BlackMarble).Block(new(-2.6f, 0, -0.26f), new(2.6f, 0.75f, 0), 0.02f);
            foreach (var y in (float[])[0, 0.75f])
                level.Use(Palette.Brass).Box(new(0, y, -0.16f), new(5.4f, 0.07f, 0.4f), 0.015f);
            using var letters = level.At(0, 0.22f, -0.27f);
            level.Use(Palette.Glow(0xFFE2B0, 1.6f)).Text("SAFE DEPOSIT", 0.36f, 0.02f, spacing: 0.4f);
        }

        using (level.At(0, 4.75f, -0.04f))
            level.SunWindow();
    }

    private static void SideWalls(LevelBuilder level, PlanRoom room)
    {
        foreach (var (side, words) in (List<(Side, string)>)[(Side.West, "WASHROOMS"), (Side.East, "MANAGER")])
        {
            // Pilasters start at 2.9 on the east side but at 1.15 on the west, and both end where
            // the vault begins.
            foreach (var z in (float[])[3.7f, 8.3f, 12.4f])
                using (level.OnWall(room, side, z))
                    level
                        .Use(Palette.Travertine)
                        .Block(new(-0.3f, side == Side.East ? 2.9f : 1.15f, -0.1f), new(0.3f, Springing, 0), 0.02f);
            // Pairing the ribs with themselves shifted by one gives four bays, with middles at
            // 2.15, 6, 10.35 and 14.5. The scope is 4.6 up, so the sconce 1.55 lower hangs at
            // 3.05.
            foreach (var (from, to) in Ribs.Zip(Ribs[1..]))
            {
                using var bay = level.OnWall(room, side, (from + to) / 2, 4.6f);
                level.Use(Palette.Brass).Frame(new Rect(-1.2f, -0.7f, 2.4f, 2), 0.06f);
                using (level.At(0, -0.2f, 0))
                    level.Use(Palette.Brass).Sunrise(0.75f);
                using (level.At(0, -1.55f, 0))
                    level.Sconce(1.8f);
            }

            using var name = level.OnWall(room, side, side == Side.East ? 4.4f : 2.2f, 2.55f);
            level.Use(Palette.Brass).Text(words, 0.13f, 0.01f, spacing: 0.3f);
        }
    }
}
