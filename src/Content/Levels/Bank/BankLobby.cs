/*
 * Builds the hall: the room, doorways and casings first, then the rest with the origin raised to
 * the inner floor. Vault, galleries, end wall, aisles and loose furniture are separate steps that
 * share the constants for widths and heights, which is what makes decks, railings, beams and piers
 * meet. Aisle is written for positive x and mirrored by BothSides; its side argument tells the two
 * apart where they differ. A Vector2 in the gallery code is a place on the plan, its Y being z.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The banking hall: a vaulted nave between two rows of piers, with counters below its galleries.</summary>
internal static class BankLobby
{
    private const float HalfWidth = 9;
    private const float HalfNave = 5.6f;
    private const float Front = 0.6f;
    private const float Back = 19.6f;
    /// <summary>
    /// A fifth of the way from Front to Back: 19 / 5 = 3.8. PierLines holds the same steps as plain
    /// numbers, from 0.6 + 3.8 = 4.4 on, so a change to one of these needs the others.
    /// </summary>
    private const float Bay = 3.8f;
    private const float GalleryFloor = 4;
    private const float GalleryUnderside = 3.55f;
    private const float StairHead = 8.2f;
    private const float BridgeFront = 17.2f;
    private const float Springing = 7.2f;
    private const float Rise = 2.2f;

    private static readonly float[] PierLines = [4.4f, 8.2f, 12, 15.8f];

    public static void Draw(LevelBuilder level, BankOpenings ways)
    {
        var style = new RoomStyle(
            Palette.MarbleFloor,
            Surface.Marble,
            Palette.BluePlaster,
            Palette.Plaster,
            Palette.BlackMarble
        )
        {
            Dado = Palette.Walnut,
            IsPanelled = true,
        };
        // The top is 7.2 + 2.2 + 0.1 = 9.5 above the floor, 0.1 over the vault's crown. That is
        // 9.94 above the road, which still fits below the front's parapet at 10.6.
        var inside = new Bounds(
            new(-HalfWidth, Bank.Floor, Front),
            new(HalfWidth, Bank.Floor + Springing + Rise + 0.1f, Back)
        );
        level.Room("Lobby", inside, style).MirrorHeight = Bank.Floor;
        level.Doorway(ways.StudyDoor, Palette.Walnut, 0.18f);
        level.Doorway(ways.CorridorDoor, Palette.Brass, 0.14f);

        foreach (var window in ways.Windows)
            level.Casing(window, Palette.Travertine, 0.2f);

        using var onFloor = level.At(0, Bank.Floor, 0);
        Vaulting(level);
        Galleries(level);
        using (level.At(0, 0, 10.1f))
            level.StarInlay();
        using (level.At(0, 0, Back))
            EndWall(level);
        foreach (var side in level.BothSides())
            Aisle(level, side);
        Furnish(level);
    }

    private static void Vaulting(LevelBuilder level)
    {
        using var atSpringing = level.At(0, Springing, 0);
        level.Vault(HalfNave, Rise, [Front, .. PierLines, Back]);
        // Has the span and rise of the vault, so that a chandelier hung from a point of this curve
        // hangs from the ceiling. Index 12 needs at least 13 points, so the 16 cannot be lowered
        // freely.
        var arch = Structure.Arch(2 * HalfNave, Rise, 16);
        foreach (var side in level.BothSides())
        foreach (var z in (float[])[8.2f, 15.8f])
            using (level.At(arch[12].X, arch[12].Y, z))
                level.Chandelier(2.5f, 0.55f, z < 10 ? 10.5f : 6);
    }

    private static void Galleries(LevelBuilder level)
    {
        // The left deck starts only at the stair's head, which leaves the stairwell open; the
        // right one runs the whole length, and the third bridges the nave between them.
        Deck(level, new(-HalfWidth, StairHead), new(-HalfNave, Back));
        Deck(level, new(HalfNave, Front), new(HalfWidth, Back));
        Deck(level, new(-HalfNave, BridgeFront), new(HalfNave, Back));
        using (level.At(-8.1f, 0, 2.2f))
            level.Stairs(1.8f, GalleryFloor, StairHead - 2.2f, Palette.Travertine, Surface.Marble);
        level.Railing(new(-7.27f, 0.17f, 2.25f), new(-7.27f, GalleryFloor, StairHead - 0.1f));

        // Starts at -7.2, the inner edge of the stairs, so that the way from the top step onto the
        // deck, from -9 to -7.2, stays free.
        Balcony(level, new(-7.2f, StairHead), new(-HalfNave, StairHead));
        Balcony(level, new(-HalfNave, StairHead), new(-HalfNave, BridgeFront));
        Balcony(level, new(-HalfNave, BridgeFront), new(HalfNave, BridgeFront));
        Balcony(level, new(HalfNave, BridgeFront), new(HalfNave, Front));
        using (level.At(0, GalleryUnderside + 0.07f, BridgeFront - 0.11f))
            level.Use(Palette.Glow(0xFFD690, 1.5f)).Text("SAFE DEPOSIT", 0.27f, spacing: 0.5f);
    }

    private static void Deck(LevelBuilder level, Vector2 from, Vector2 to)
    {
        // The slab stops 4 cm short of the floor's height so that the two surfaces do not
        // coincide.
        level.Use(Palette.Plaster).Block(new(from.X, GalleryUnderside, from.Y), new(to.X, GalleryFloor - 0.04f, to.Y));
        level.Floor(Rect.Between(from, to), GalleryFloor, Palette.Parquet, Surface.Wood);
    }

    private static void Balcony(LevelBuilder level, Vector2 from, Vector2 to)
    {
        level.Railing(At(GalleryFloor).From, At(GalleryFloor).To);
        // The dark beam spans 3.5 to 4.02 and so hides the deck's edge, 3.55 to 4. The brass
        // strips are wider and cover its upper and lower edges.
        foreach (
            var (paint, y, section) in (List<(Paint, float, Vector2)>)
                [
                    (Palette.BlackMarble with { Finish = Palette.Travertine.Finish }, 3.76f, new(0.2f, 0.52f)),
                    (Palette.Brass, 4.02f, new(0.28f, 0.05f)),
                    (Palette.Brass, 3.5f, new(0.24f, 0.04f)),
                ]
        )
            level.Use(paint).Beam(At(y).From, At(y).To, section, 0.01f);

        (Vector3 From, Vector3 To) At(float y) => (new(from.X, y, from.Y), new(to.X, y, to.Y));
    }

    private static void EndWall(LevelBuilder level)
    {
        foreach (var side in level.BothSides())
        {
            // The strips step outwards and forwards: the first, from 1.46 to 1.76, is 0.1 deep,
            // the red one 0.2, and the last, ending at 2.36, is 0.3.
            foreach (var step in (int[])[0, 1, 2])
                level
                    .Use(step == 1 ? Palette.RedMarble : Palette.BlackMarble)
                    .SolidBlock(
                        new(1.46f + 0.3f * step, 0, -0.1f - 0.1f * step),
                        new(1.76f + 0.3f * step, GalleryUnderside, 0),
                        Surface.Marble,
                        0.015f
                    );
            using (level.At(3.9f, 2.2f, 0))
                level.Painting(1.7f, 1.15f, side > 0 ? 0 : 3);
            using (level.At(2.9f, 0, -0.7f))
                level.Palm(1.9f, 2 + side);
            using (level.At(3.4f, GalleryUnderside, -1.3f))
                level.CeilingBowl(2.2f);
        }

        using (level.At(0, 5.15f, -0.04f))
            level.SunWindow();
    }

    private static void Aisle(LevelBuilder level, int side)
    {
        level.Use(Palette.Plaster).Block(new(HalfNave, Springing, Front), new(HalfWidth, Springing + 0.1f, Back));
        level
            .Use(Palette.Travertine)
            .Block(
                new(HalfNave - 0.38f, Springing - 0.3f, Front),
                new(HalfNave + 0.38f, Springing + 0.15f, Back),
                0.03f
            );
        foreach (var z in PierLines)
        {
            // The pier ends at 6.9, the underside of the travertine beam drawn above.
            using (level.At(HalfNave, 0, z))
                level.Pier(0.7f, Springing - 0.3f);
            using (level.At(HalfNave - 0.38f, 2.45f, z, yaw: 90))
                level.Sconce(0.55f);
            using (level.At(HalfWidth, 0, z, yaw: 90))
                level.Use(Palette.Travertine).Block(new(-0.3f, 0, -0.1f), new(0.3f, Springing, 0), 0.02f);
        }

        foreach (var (bay, z) in Paths.Spread(Front, Back, 5).Index())
        {
            using (level.At(HalfWidth, 5.6f, z, yaw: 90))
            {
                level.Use(Palette.Brass).Frame(new Rect(-1.1f, -0.3f, 2.2f, 1.4f), 0.06f);
                level.Sconce(2);
            }

            // On the left the deck begins at StairHead; nearer the front there is no underside to
            // hang a bowl from.
            if (side > 0 || z > StairHead)
                using (level.At(7.4f, GalleryUnderside, z))
                    level.CeilingBowl(2.2f);
            // Bay and side give each counter its number: bay 2 has 1 on the left and 2 on the
            // right, bay 3 has 3 and 4.
            if (bay is 2 or 3)
                using (level.At(HalfNave, 0, z, yaw: 90))
                    TellersBay(level, 2 * (bay - 2) + (side > 0 ? 2 : 1));
        }

        using (level.At(2.9f, 0, 6.3f, yaw: 90))
            level.WritingDesk();
        using (level.At(3.5f, 0, 13.4f, yaw: 90))
            level.Ropes(2);
        using (level.At(4.5f, 0, 1.5f))
            level.Palm(2.1f, 7 + side);
    }

    private static void TellersBay(LevelBuilder level, int number)
    {
        level.TellerCounter(Bay - 0.8f, number);
        using var atWall = level.At(0, 0, HalfWidth - HalfNave);
        foreach (var x in (float[])[-1.1f, -0.6f])
            using (level.At(x, 0, 0))
                level.FilingCabinet();
        using (level.At(0.7f, 0, -0.7f, yaw: 25 * number))
            level.SwivelChair(Palette.Leather);
        using (level.At(0, 1.9f, 0))
            level.Use(Palette.Brass).Sunrise(0.9f);
    }

    private static void Furnish(LevelBuilder level)
    {
        // The two lamps climb with the stairs along the left wall, from 2.4 to 4.4. Nothing in
        // this method is mirrored, so each piece states its own side.
        foreach (var (y, z) in (List<(float, float)>)[(2.4f, 2.5f), (4.4f, 6.3f)])
            using (level.At(-HalfWidth, y, z, yaw: -90))
                level.Sconce(2);
        using (level.At(0, 7.35f, Front, yaw: 180))
            level.Use(Palette.Brass).Sunrise(1.5f);
        using (level.At(8.4f, 0, 2.7f, yaw: 90))
            level.Sofa(3, Palette.Leather);
        using (level.At(7.1f, 0, 2.7f))
            level.RoundTable(0.45f, 0.45f);
        using (level.At(HalfWidth, 2.2f, 2.7f, yaw: 90))
            level.Painting(1.7f, 1.1f, 1);
        using (level.At(HalfWidth - 0.01f, 2.75f, 6.3f, yaw: 90))
            level.Use(Palette.Brass).Text("MANAGER", 0.14f, spacing: 0.3f);
        foreach (var z in (float[])[6.3f, 13.9f])
            using (level.At(8.5f, GalleryFloor, z, yaw: 90))
                level.Sofa(2, Palette.Velvet);
    }
}
