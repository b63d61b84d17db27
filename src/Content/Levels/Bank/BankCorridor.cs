/*
 * Builds the corridor between the hall and the vault. Draw makes the room and the vault's frame
 * first, then raises the origin to the inner floor for the door, ribs, gate, fittings and desk.
 * Gate, Fittings and GuardsDesk draw around an origin that Draw sets with At for the length of a
 * using, so they must be called inside it. What is drawn under BothSides is given for one side and
 * mirrored to the other.
 */
using Content.Geometry;
using Content.Materials;
using Content.Props;
using Engine.Mathematics;

namespace Content.Levels;

/// <summary>The cold way to the vault: tiles, steel ribs, a barred gate and the round door, standing open.</summary>
internal static class BankCorridor
{
    private const float Half = 2.8f;
    private const float Height = 3.6f;
    private const float Front = 20.2f;
    private const float Back = 30.2f;

    public static void Draw(LevelBuilder level, BankOpenings ways)
    {
        var style = new RoomStyle(
            Palette.FloorPlates,
            Surface.Concrete,
            Palette.GlazedTiles,
            Palette.Concrete,
            Palette.DarkSteel
        )
        {
            Dado = Palette.GlazedTiles.Tinted(0x3E6080),
            DadoHeight = 1.2f,
        };
        // The bounds add Bank.Floor themselves because the origin is not raised yet; moved below
        // onFloor, the room would be lifted twice.
        var room = level.Room(
            "Corridor",
            new Bounds(new(-Half, Bank.Floor, Front), new(Half, Bank.Floor + Height, Back)),
            style
        );
        (room.MirrorHeight, room.TexelsPerMetre) = (Bank.Floor, 12);
        level.VaultFrame(ways.VaultDoor);

        using var onFloor = level.At(0, Bank.Floor, 0);
        using (level.At(-1.62f, 0, Back - 0.36f, yaw: 98))
            level.VaultDoor();
        Ribs(level);
        using (level.At(0, 0, 22.2f))
            Gate(level);
        using (level.At(0, 0, Back))
            Fittings(level);
        using (level.At(Half, 0, 26, yaw: 90))
            GuardsDesk(level);
    }

    private static void Ribs(LevelBuilder level)
    {
        foreach (var side in level.BothSides())
        {
            foreach (var z in (float[])[22.2f, 24.8f, 27.4f])
            {
                using var _ = level.At(0, 0, z);
                // Half a rib: an upright 0.16 thick and a beam 0.22 thick, joined by a 45 degree
                // corner from (2.1, 3.38) to (2.64, 2.84). It ends at x = 0, where its mirror
                // image meets it.
                level
                    .Use(Palette.DarkSteel)
                    .Extrude(
                        Outlines.Of(
                            Half,
                            0,
                            Half,
                            Height,
                            0,
                            Height,
                            0,
                            Height - 0.22f,
                            Half - 0.7f,
                            Height - 0.22f,
                            Half - 0.16f,
                            Height - 0.76f,
                            Half - 0.16f,
                            0
                        ),
                        0.24f,
                        0.015f
                    );
                level.Solid(new(Half - 0.16f, 0, -0.12f), new(Half, Height, 0.12f), Surface.Metal);
            }

            level
                .Use(Palette.Plain(side > 0 ? 0x8A3026u : 0x8A9098u, 0.4f))
                .Cylinder(new(1.85f, Height - 0.33f, Front), new(1.85f, Height - 0.33f, Back), 0.075f, 8);
            level
                .Use(Palette.Steel)
                .Cylinder(new(1.62f, Height - 0.28f, Front), new(1.62f, Height - 0.28f, Back), 0.04f, 6);
            level.Use(Palette.FloorPlates.Tinted(0xC8A040));
            // Pitched by 90 degrees, the outline's second coordinate runs along z, so the stripe
            // goes from 22.4 to 29.1. The 3 mm keep it from flickering in one plane with the
            // floor.
            using var onFloor = level.At(0, 0.003f, 0, pitch: 90);
            level.Flat(Outlines.Rectangle(0.8f, 22.4f, 0.88f, Back - 1.1f));
        }

        // These places lie clear of the ribs at 22.2, 24.8 and 27.4. Only the last, at 28.7, is
        // beyond 28 and gets 7 instead of 4.2.
        foreach (var z in (float[])[21.2f, 23.5f, 26.1f, 28.7f])
            using (level.At(0, Height - 0.05f, z))
                level.StripLight(1.5f, Palette.ColdLight, z > 28 ? 7 : 4.2f);
    }

    private static void Gate(LevelBuilder level)
    {
        foreach (var side in level.BothSides())
            using (level.At(1.3f, 0, 0))
                level.Bars(Half - 1.45f, 2.6f);
        // Spans both sides and so stands outside the loops: 5.3 wide from -2.65. On top of the
        // bars 2.6 high it reaches 3.4, just past the underside of the rib's beam at 3.38.
        using (level.At(-Half + 0.15f, 2.6f, 0))
            level.Bars(2 * Half - 0.3f, 0.8f);
        foreach (var side in level.BothSides())
            using (level.At(-1.3f, 0, 0.05f, yaw: -112))
                level.Bars(1.28f, 2.58f);
    }

    private static void Fittings(LevelBuilder level)
    {
        using (level.At(2.15f, 1.4f, 0))
            level.Put(Devices.Keypad.Value);
        using (level.At(2.15f, 2.35f, 0))
            level.AlarmLamp();
        level.Use(Palette.Steel).Tube([new(2.15f, 1.52f, -0.02f), new(2.15f, Height, -0.02f)], 0.014f);
        using (level.At(-2.3f, 3.15f, 0))
            level.Put(Devices.SecurityCamera.Value);
        level.Use(Palette.Iron).Box(new(0, 3.235f, -0.02f), new(2.9f, 0.3f, 0.04f), 0.01f);
        // The panel is 0.04 thick and its front lies at -0.04, so the letters stand 5 mm before
        // it.
        using (level.At(0, 3.15f, -0.045f))
            level.Use(Palette.Glow(0xC8DCF0, 1.1f)).Text("STRONGROOM 1", 0.17f, typeface: Typeface.Sans, spacing: 0.4f);
    }

    /// <summary>
    /// Draw has turned the origin by 90 degrees: z = 0 is the right-hand wall, negative z leads
    /// into the room, and x runs along the wall.
    /// </summary>
    private static void GuardsDesk(LevelBuilder level)
    {
        using (level.At(0, 0, -0.4f))
            level.SteelTable(1.7f, 0.7f, 0.78f);
        foreach (var side in (int[])[-1, 1])
            using (level.At(0.27f * side, 0.78f, -0.3f, yaw: 10 * side + 35))
                level.Monitor();
        using (level.At(-0.62f, 0.78f, -0.5f))
            level.Papers();
        using (level.At(-0.3f, 0, -1.1f, yaw: 130))
            level.SwivelChair(Palette.Cloth);
        level.Light(new(0, 1.1f, -0.6f), 0x80B8FF, 0.25f, range: 2.5f);
        using (level.At(0, 2.3f, 0))
            level.Clock(0.18f);
    }
}
