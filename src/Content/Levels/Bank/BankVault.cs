/*
 * Builds the vault and fills it with deposit boxes, gold, cash and a safe under the drill. Draw
 * makes the room, moves the origin to the middle of its floor and goes round the four sides for
 * boxes, beams and floor trim; the helpers then furnish it from there. Stacks and pallets are
 * drawn by the level builder, while loot and devices are copies of templates that stay objects of
 * their own.
 */
using Content.Baking;
using Content.Geometry;
using Content.Materials;
using Content.Props;
using Engine.Mathematics;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The strongroom: brass boxes on three sides, pallets of gold and a table of loot.</summary>
internal static class BankVault
{
    private const float Half = 4.2f;
    private const float Height = 3.5f;
    private const float TableHeight = 0.9f;
    private const uint Lamplight = 0xFFE0B4;

    public static void Draw(LevelBuilder level)
    {
        var style = new RoomStyle(
            Palette.BlackMarble with
            {
                Finish = Palette.FloorPlates.Finish,
            },
            Surface.Marble,
            Palette.Concrete.Tinted(0x5E626A),
            Palette.Concrete.Tinted(0x74767C),
            Palette.DarkSteel
        );
        // The near wall is held at z = 31, next to the vault door, so a larger Half makes the room
        // grow sideways and backwards only.
        var inside = Bounds.Around(new(0, Bank.Floor + Height / 2, 31 + Half), new(2 * Half, Height, 2 * Half));
        var room = level.Room("Vault", inside, style);
        (room.MirrorHeight, room.TexelsPerMetre) = (Bank.Floor, 12);

        using var inMiddle = level.At(inside.Center with { Y = Bank.Floor });
        foreach (var side in level.Around(4))
        {
            // Side 2 is the half turn, which leads to the door's wall at z = -Half, so no boxes go
            // there.
            using (level.At(0, 0, Half))
                if (side != 2)
                    BoxWall(level, side);
            // Odd sides hang 2 mm lower, so that crossing beams share no plane.
            level
                .Use(Palette.DarkSteel)
                .Box(new(0, Height - 0.13f - 0.002f * (side % 2), 1.4f), new(2 * Half, 0.28f, 0.26f), 0.02f);
            using var onFloor = level.At(0, 0.003f, 0, pitch: 90);
            // One mitred strip, 5 cm wide; the four turns join into a square frame. The pitch lays
            // it flat, 3 mm above the floor.
            level.Use(Palette.Brass).Flat(Outlines.Of(-3.2f, 3.2f, 3.2f, 3.2f, 3.15f, 3.15f, -3.15f, 3.15f));
        }

        using (level.At(0, Height, 0.4f))
            level.CeilingBowl(6, drop: 0.4f);
        foreach (var side in level.BothSides())
            using (level.At(2, Height, -2.7f))
                level.StripLight(0.7f, Lamplight, 2.2f);
        using (level.At(2.7f, 0, -Half, yaw: 180))
            level.Rack(1.5f, shelf => level.GoldStack(5, 3, 2 + shelf % 2));
        using (level.At(0, 0, 0.6f))
            LootTable(level);
        Hoard(level);
        using (level.At(-2.5f, 0, -3.7f, yaw: 195))
            SafeBeingDrilled(level);
        using (level.At(-2.3f, 2.3f, -Half, yaw: 180))
            level.Put(Devices.SecurityCamera.Value);
    }

    private static void BoxWall(LevelBuilder level, int seed)
    {
        foreach (var x in (float[])[-2.05f, 0, 2.05f])
            using (level.At(x, Height, -1.2f))
                level.StripLight(0.7f, Lamplight, 3);
        foreach (var x in (float[])[-2.4f, 0, 2.4f])
        {
            using var _ = level.At(x, 0, 0);
            // Gives each stack its own seed, as x is cut to -2, 0 or 2: side 1 yields 5, 7 and 9,
            // side 3 yields 19, 21 and 23.
            level.DepositBoxes(5, seed * 7 + (int)x);
            // The letter follows the side and the digit the stack: side 3 gives (3 + 1) % 4 = 0,
            // hence A, and x = -2.4 gives -1 + 2 = 1, so that stack reads A1.
            using (level.At(0, 2.85f, -0.02f))
                level
                    .Use(Palette.Brass)
                    .Text($"{(char)('A' + (seed + 1) % 4)}{(int)(x / 2.4f) + 2}", 0.24f, typeface: Typeface.Sans);
        }
    }

    private static void LootTable(LevelBuilder level)
    {
        level.SteelTable(2.3f, 0.95f, TableHeight);
        // Leaves a 5 cm rim of steel all round and rises 2 mm above the table top (-0.003 +
        // 0.005), so the two faces don't coincide.
        level.Use(Palette.Cloth.Tinted(0x23303C)).Box(new(0, TableHeight - 0.003f, 0), new(2.2f, 0.01f, 0.85f));
        using var onTop = level.At(0, TableHeight, 0);
        foreach (
            var (prop, x, z, yaw) in (List<(Entry<SceneObject>, float, float, float)>)
                [
                    (Loot.Cash, 0.02f, -0.1f, 8),
                    (Loot.GoldBars, -0.62f, 0.05f, -20),
                    (Loot.Jewellery, 0.05f, 0.3f, 172),
                    (Loot.Bag, 0.72f, -0.02f, -28),
                ]
        )
            using (level.At(x, 0, z, yaw))
                level.Put(prop.Value);
    }

    private static void Hoard(LevelBuilder level)
    {
        foreach (
            var (x, z, yaw, layers) in (List<(float, float, float, int)>)[(-0.55f, 2.8f, 4, 9), (2.5f, -0.5f, 84, 8)]
        )
        {
            using var _ = level.At(x, 0, z, yaw);
            level.Pallet();
            using var onTop = level.At(0, 0.14f, 0);
            level.GoldStack(4, 7, layers);
        }

        using (level.At(-2.3f, 0, 2.4f, yaw: -12))
        {
            level.Pallet();
            using var onTop = level.At(0, 0.14f, 0);
            // Scaled last, so that only the cash grows; the pallet and the 0.14 m up to its top
            // keep their size.
            using var asBricks = level.Scaled(1.35f);
            level.CashStack(5, 8, 11);
        }
    }

    private static void SafeBeingDrilled(LevelBuilder level)
    {
        level.Put(Devices.Safe.Value);
        // Measured from the safe, so the drill stays at its front wherever the caller puts the
        // pair.
        using var _ = level.At(0.12f, 0.72f, -0.34f);
        level.Put(Devices.Drill.Value);
    }
}
