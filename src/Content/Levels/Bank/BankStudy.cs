/*
 * Builds and furnishes the manager's study. Draw makes the room, dresses the door and windows that
 * BankOpenings declared, then moves the origin to the middle of the floor. The helpers work from
 * that origin, or from a placement set on top of it, so their walls lie at plus and minus Half.
 */
using Content.Geometry;
using Content.Materials;
using Content.Props;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The manager's room: books, a fire and two windows on the street.</summary>
internal static class BankStudy
{
    private const float Height = 3.6f;
    private const float Half = 3.5f;

    public static void Draw(LevelBuilder level, BankOpenings ways)
    {
        var style = new RoomStyle(Palette.Parquet, Surface.Wood, Palette.Wallpaper, Palette.Plaster, Palette.Walnut)
        {
            Dado = Palette.Walnut,
            IsPanelled = true,
            Cornice = 0.26f,
        };
        // Spans x 9.6 to 16.6 and z 0.6 to 7.6, which sets its walls against the openings at x =
        // 9.3 and z = 0.3. The centre is fixed, so another Half would move the walls away from
        // them.
        var inside = Bounds.Around(new(13.1f, Bank.Floor + Height / 2, 4.1f), new(2 * Half, Height, 2 * Half));
        var room = level.Room("Study", inside, style);
        (room.MirrorHeight, room.TexelsPerMetre) = (Bank.Floor, 14);
        using (level.At(ways.StudyDoor.Sill))
        using (level.At(-0.62f, 0, 0.34f, yaw: -110))
            level.PanelledLeaf(1.26f, 2.38f);
        // Openings are given in the level's space, so door and windows must be dressed before the
        // origin moves to the room's middle.
        foreach (var window in ways.StudyWindows)
        {
            level.Casing(window, Palette.Walnut, 0.12f);
            using var atSill = level.At(window.Sill);
            using (level.At(0, window.Height + 0.2f, window.Depth / 2, yaw: 180))
                level.Curtains(window.Width, 3.15f);
        }

        using var inMiddle = level.At(inside.Center with { Y = Bank.Floor });
        Ceiling(level);
        using (level.At(Half, 0, 0.1f, yaw: 90))
            Hearth(level);
        using (level.At(0.3f, 0, -0.4f))
            level.Rug(3.8f, 4.6f);
        using (level.At(0.2f, 0, -1.45f, yaw: 180))
            Workplace(level);
        Corners(level);
    }

    private static void Ceiling(LevelBuilder level)
    {
        using var _ = level.At(0, Height, 0);
        // Two pairs of beams cross. Odd turns hang 2 mm lower, so that the undersides never share
        // a plane where they meet and flicker.
        foreach (var turn in level.Around(4))
            level
                .Use(Palette.Walnut)
                .Box(new(1.2f, -0.07f - 0.002f * (turn % 2), 0), new(0.2f, 0.16f, 2 * Half), 0.025f);
        level.CeilingBowl(4.2f, drop: 0.45f);
    }

    private static void Hearth(LevelBuilder level)
    {
        level.Fireplace();
        using (level.At(0, 2.15f, 0))
            level.Painting(1.4f, 1, 2);
        foreach (var side in level.BothSides())
        {
            using (level.At(2.15f, 0, 0))
                level.Bookcase(1.8f, 2.85f, 5 + side);
            using (level.At(1.02f, 2.05f, 0))
                level.Sconce(0.35f);
        }
    }

    /// <summary>
    /// The caller's half turn makes +z point to the windows here: the chair at 0.95 ends up at z =
    /// -1.45 - 0.95 = -2.4 in the room, between desk and windows.
    /// </summary>
    private static void Workplace(LevelBuilder level)
    {
        level.Desk(2.1f);
        using (level.At(0.1f, 0, 0.95f, yaw: 18))
            level.SwivelChair(Palette.Leather.Tinted(0x2C4A3A));
        using (level.At(-0.95f, 0, -1.5f, yaw: 205))
            level.Sofa(1, Palette.Leather);

        using var onTop = level.At(0, Tables.DeskHeight, 0);
        using (level.At(0.78f, 0, -0.2f, yaw: 160))
            level.DeskLamp(0.45f);
        using (level.At(-0.8f, 0, 0.05f, yaw: 200))
            level.Telephone();
        using (level.At(-0.35f, 0.004f, 0.12f, yaw: 20))
            level.Papers();
        using (level.At(0.22f, 0.005f, 0.05f, yaw: 290))
            level.Put(Devices.Laptop.Value);
    }

    private static void Corners(LevelBuilder level)
    {
        using (level.At(-2.9f, 0, -2.85f))
            level.FloorLamp();
        using (level.At(2.3f, 0, -2.6f))
            level.Globe();
        using (level.At(0.6f, 0, 3))
            level.Sofa(3, Palette.Leather);
        using (level.At(0.6f, 2.1f, Half))
            level.Painting(1.8f, 1.1f, 0);
        using (level.At(2.3f, 0, 2.95f))
            level.FloorLamp(1);
        // Safe and painting keep to this end of the wall because the door takes up z 1.55 to 2.85
        // of it (6.3 - 4.1 = 2.2, and 0.65 to either side).
        using (level.At(-3.1f, 0, -1.3f, yaw: -90))
            level.Put(Devices.Safe.Value);
        using (level.At(-Half, 2.1f, -1.1f, yaw: -90))
            level.Painting(1.1f, 0.8f, 1);
    }
}
