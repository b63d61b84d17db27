/*
 * Furnishes the office and the strongroom through a LevelBuilder. Draw does the office and passes
 * the desk and the strongroom's front to helpers that work from an origin of their own; Strongroom
 * is a separate entry for the room behind. level.At moves and turns the origin until its using
 * ends, so nested calls add up and the scope a call stands in decides where a thing lands.
 */
using Content.Geometry;
using Content.Materials;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>Orlo's office and the strongroom behind it, whose door is the brightest thing in sight from the shop.</summary>
internal static class TutorialOffice
{
    private const float Height = 3.2f;

    public static void Draw(LevelBuilder level)
    {
        using (level.At(14, Height, 3.8f))
            level.CeilingBowl(3.4f, drop: 0.3f);
        using (level.At(11.9f, Height, 6.6f))
            level.CeilingBowl(1.8f);
        using (level.At(14, 0, 4))
            level.Rug(3.6f, 3.2f);
        using (level.At(13.9f, 0, 3.85f))
            Desk(level);
        using (level.At(14.6f, 0, 8.4f))
            StrongroomFront(level);
        using (level.At(13.5f, 0, 1))
            level.FloorLamp(1.3f);
        using (level.At(12, 1.9f, 0.6f, yaw: 180))
            level.Painting(1.5f, 1, 0);
        using (level.At(17.4f, 0, 1.2f))
            level.Palm(1.7f, 3);

        // Lasts to the end of the method, so whatever needs room coordinates has to stay above it.
        // Here x runs south along the wall: the bookcase at -6.4 stands at z 6.4, and the pledge
        // row's z of -0.3 brings it out from the wall to x 17.7.
        using var eastWall = level.At(18, 0, 0, yaw: 90);
        using (level.At(-6.4f, 0, 0))
            level.Bookcase(2.6f, 2.6f, 9);
        using (level.At(-3.3f, 2.15f, 0))
            level.Painting(1.2f, 0.8f, 2);
        foreach (var x in (float[])[-4.5f, -2.1f])
            using (level.At(x, 2.05f, 0))
                level.Sconce(0.7f);
        using (level.At(-3.3f, 1.3f, -0.3f))
            level.PledgeRow(2.3f, new SeededRandom(4));
    }

    /// <summary>The table is left bare for the cash.</summary>
    public static void Strongroom(LevelBuilder level, RoomStyle style)
    {
        foreach (var x in (float[])[12.6f, 16.6f])
        foreach (var z in (float[])[10.6f, 13.4f])
            using (level.At(x, 3, z))
                level.StripLight(0.9f, 0xFFE0B4, 3.4f);
        // Hangs over the point where TutorialStory puts its "table", x 14.7 and z 12.1; move the
        // two together.
        using (level.At(14.7f, 3, 12.1f))
            level.Pendant(0.5f, Palette.WarmLight, 3);
        // Centre and size: 14.6 with a length of 6.8 runs from 11.2 to 18, from the shelves' wall
        // to that of the deposit boxes.
        foreach (var z in (float[])[11.3f, 12.9f])
            level.Use(Palette.DarkSteel).Box(new(14.6f, 2.9f, z), new(6.8f, 0.2f, 0.2f), 0.02f);
        using (level.At(11.2f, 0, 12, yaw: -90))
            level.PledgeShelves(3.8f, 2.4f, Palette.DarkSteel, style, seed: 11);
        using (level.At(18, 0, 12, yaw: 90))
            level.DepositBoxes(9, 3);
        using (level.At(16.6f, 1.7f, 9.2f, yaw: 180))
            level.Painting(1.3f, 0.9f, 3);
        using (level.At(12.6f, 1.7f, 9.2f, yaw: 180))
            level.Painting(0.9f, 1.1f, 1);
    }

    private static void Desk(LevelBuilder level)
    {
        using (level.At(0.1f, 0, 0.9f, yaw: 20))
            level.SwivelChair(Palette.Leather.Tinted(0x2C4A3A));
        // Raises the origin to the desk's top for the rest of the method, so the chair, which
        // stands on the floor, has to come first.
        using var onTop = level.At(0, 0.9f, 0);
        using (level.At(0.62f, 0, -0.15f, yaw: 160))
            level.DeskLamp(0.45f);
        using (level.At(-0.62f, 0, 0, yaw: 200))
            level.Telephone();
        using (level.At(0, 0.004f, 0.1f, yaw: 12))
            level.Papers();
    }

    private static void StrongroomFront(LevelBuilder level)
    {
        // One outline goes round the frame and back inside it, leaving an opening 1.6 wide and
        // 2.35 high in a plate 2.8 by 2.95.
        using (level.At(0, 0, -0.03f))
            level
                .Use(Palette.DarkSteel)
                .Extrude(
                    Outlines.Of(
                        -1.4f,
                        0,
                        -1.4f,
                        2.95f,
                        1.4f,
                        2.95f,
                        1.4f,
                        0,
                        0.8f,
                        0,
                        0.8f,
                        2.35f,
                        -0.8f,
                        2.35f,
                        -0.8f,
                        0
                    ),
                    0.06f,
                    0.012f
                );
        // Only the right-hand studs are given, at 0.92 and 1.3, between the opening's edge at 0.8
        // and the plate's at 1.4. BothSides repeats them on the left, which is why side is not
        // read.
        foreach (var side in level.BothSides())
        foreach (var x in (float[])[0.92f, 1.3f])
        foreach (var y in Paths.Spread(0, 2.4f, 9))
            level.Use(Palette.Brass).Sphere(new(x, y, -0.06f), 0.025f, 6);
        using (level.At(0, 2.53f, -0.065f))
            level.Use(Palette.Glow(0xFFD890, 1.6f)).Text("STRONGROOM", 0.2f, 0.02f, spacing: 0.15f);
        using (level.At(0, Height, -1.3f))
            level.StripLight(1.2f, 0xDCE8FF, 5);
        level.Light(new(0, 2.4f, -2.4f), 0xE8F0FF, 9, range: 6, towards: new(0, -0.4f, 1), cone: 80);
        using (level.At(-2.6f, 1.9f, 0))
            level.Notice(1, Palette.Paper, Palette.Iron, "TERMS", "40 PER CENT", "NO EXCEPTIONS");
    }
}
