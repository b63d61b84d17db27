/*
 * Describes one long rifle and draws it. The design holds the points that hands, sights and
 * reloading work from, and DrawLamplighter, which it carries as a delegate, lays out the shapes
 * round those same points. The two are bound only by equal numbers, so a part that moves in one
 * must move in the other.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class LongRifles
{
    private const uint Flame = 0xFFB347;

    /// <summary>
    /// Stands above the design, whose initialiser reads it for the foot and the reload; further
    /// down, it would still be unset there. The drawing takes the same value, so box, foot and hand
    /// agree.
    /// </summary>
    private static readonly BoxMagazine LamplighterMagazine = new(128, 4, 92, 76, 26, Lean: 6);

    /// <summary>A bare frame round a barrel, with a lamp's glass for an eye.</summary>
    public static FirearmDesign Lamplighter { get; } =
        new("Lamplighter", DrawLamplighter)
        {
            Muzzle = new(0, 46, 700),
            Sight = new(0, 104, -10),
            Rail = new(Part.Frame, new(0, 73, 80)),
            MagazineFoot = LamplighterMagazine.Foot,
            EyeRelief = 49,
            Port = new(19, 48, 124),
            MagazineWell = new(0, -10, 128),
            Butt = new(0, 8, -282),
            SupportHand = Grips.Cradling(new(0, 34, 310), 44, 48),
            ActionTravel = 74,
            Recoil = 1.9f,
            Kick = new(0.07f, 5.2f, 1.6f, 0.24f),
            Reloading = Reload.Magazine(LamplighterMagazine, Grips.Pinching(new(-36, 58, 176))),
        };

    private static void DrawLamplighter(Gunsmith smith)
    {
        var (iron, amber) = (Of(0x34383C, 0.42f, 0.45f), Glowing(Flame, 0.25f));
        smith.Grip(Polymer, iron);
        smith.Plate(
            iron,
            34,
            2.5f,
            -50,
            62,
            -48,
            16,
            -24,
            0,
            84,
            0,
            88,
            -16,
            172,
            -16,
            176,
            12,
            216,
            20,
            216,
            66,
            -30,
            66
        );
        smith.Block(Recess, new(16.8f, 48, 124), new(2, 16, 74));
        smith.Pins(Brass, 34, 3, -30, 22, 62, 12, 196, 32);
        smith.Plate(iron.Shaded(0.6f), 34.8f, 0.6f, -20, 30, 74, 30, 80, 36, -20, 36);
        smith.Rail(66, -34, 214);

        foreach (var y in (float[])[58, 22])
        {
            smith.Body(iron, 4, 214, y, 32, 10, 430, y, 30, 9, 440, y, 24, 7);
        }

        // Slats between the two bars, each leaning 12 forward as it climbs from 22 to 58, the
        // heights of the bars. Six fit, at 232, 268 and so on to 412, and the last ends at 412 +
        // 17 = 429, just short of 430.
        for (var z = 232; z < 430; z += 36)
        {
            smith.Plate(iron, 26, 1, z - 3, 22, z + 5, 22, z + 17, 58, z + 9, 58);
        }

        smith.Barrel(Blued, 46, 210, 664, 10.5f);
        smith.Hoops(Brass, 2, 46, 440, 484, 13.5f, 6);
        smith.Plate(Blued, 18, 2, 452, 40, 474, 40, 472, 74, 456, 74);
        smith.Brake(Blued.Shaded(0.7f), 46, 658, 700, 14, 4);

        smith.Wire(iron, 7, 0, 52, -46, 0, 54, -262);
        smith.Wire(iron, 6, 0, 20, -46, 0, -2, -130, 0, -46, -262);
        smith.Wire(iron, 5, 0, 54, -150, 0, -6, -150);
        smith.Carved(Polymer, 30, -104, 72, -100, 48, -214, 48, -220, 72);
        smith.Carved(Polymer, 38, -256, 64, -256, -58, -284, -62, -284, 64);

        using (smith.Removable(Piece.Sights))
        {
            // Repeats the point in Sight: -10 along the barrel and 104 up.
            smith.Scope(-10, 72, 104, 220, iron, Brass, Flame);
            smith.Lamp(amber, 104, 212, 24);
        }

        using (smith.Moving(Part.Action))
        {
            // The outer end, at -38, 58, 176, is where the reloading hand pinches, so the two must
            // move together.
            smith.Wire(Bright, 5, -16, 58, 178, -38, 58, 176);
            smith.Block(Bright, new(17.6f, 48, 130), new(2, 12, 50));
        }

        smith.Magazine(LamplighterMagazine, iron, Brass);
    }
}
