/*
 * Sets out a rifle with a curved magazine and wooden furniture. The Drover property carries the
 * anchors, kick and reload, and DrawDrover produces the matching model on a Gunsmith, working
 * through receiver, fore-end, barrel, stock, action and magazine. Here the magazine is drawn by
 * hand from plates, so its foot anchor, reload direction and hand position are separate figures
 * that must follow any change to its outline. The magazine comes last because its using
 * declarations stay open until the method returns.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Rifles
{
    /// <summary>
    /// The reload direction points down and a tenth as far forward, following the magazine's curve.
    /// The grasping hand at y -100, z 138 falls inside the drawn plate, which spans roughly z 101
    /// to 163 at that height. Recoil keeps its default.
    /// </summary>
    public static FirearmDesign Drover { get; } =
        new("Drover", DrawDrover)
        {
            Muzzle = new(0, 46, 570),
            Sight = new(0, 104, 30),
            Rail = new(Part.Frame, new(0, 76, 70)),
            MagazineFoot = new(Part.Magazine, new(0, -150, 148), -14),
            ForeEnd = new(Part.Frame, new(0, 20, 384)),
            EyeRelief = 190,
            Port = new(20, 50, 120),
            MagazineWell = new(0, -20, 125),
            Butt = new(0, 20, -275),
            SupportHand = Grips.Cradling(new(0, 42, 285), 46, 54),
            ActionTravel = 70,
            Kick = new(0.042f, 3.2f, 2, 0.095f),
            Reloading = Reload.Magazine(
                new(0, -1, 0.1f),
                Grips.Grasping(new(0, -100, 138), 26, 62),
                Grips.Pinching(new(-34, 56, 172))
            ),
        };

    private static void DrawDrover(Gunsmith smith)
    {
        smith.Grip(Walnut, Blued);
        smith.Plate(
            Blued.Shaded(0.8f),
            31,
            2,
            -46,
            30,
            -42,
            8,
            -24,
            0,
            84,
            0,
            86,
            -30,
            164,
            -22,
            166,
            10,
            196,
            18,
            196,
            30
        );
        smith.Body(Blued, 4.5f, -52, 44, 28, 30, -40, 49, 36, 42, 198, 49, 36, 42);
        // A lip round the mouth of the magazine well. It follows the sloping lower edge of the
        // frame and, at 35 against 31, stands out 2 on each side.
        smith.Plate(Blued, 35, 1.5f, 83, -24, 84, -33, 168, -25, 167, -16);
        smith.Pins(Bright, 31, 2.8f, -30, 18, 40, 12, 66, 14, 182, 24);
        smith.Plate(Brass, 35, 1, -6, 13, 20, 17, 20, 21, -6, 22);
        // A single slot centred on z 140, from 92 to 188. The charging handle near z 176 has room
        // for the 70 of ActionTravel, ending at 106.
        smith.Row(Recess, 1, 56, 90, 190, new(36.4f, 6, 96));
        smith.Row(Blued.Shaded(0.6f), 3, 4, 100, 152, new(31.8f, 30, 6));
        smith.Block(Recess, new(17.6f, 45, 120), new(2, 15, 64));
        smith.Rail(69, -36, 196);
        using (smith.Removable(Piece.Sights))
        {
            // Uses the z and height of Sight, 30 and 104, so the aiming point lies in the drawn
            // sight.
            smith.DotSight(30, 76, 104);
        }

        smith.Body(Blued.Shaded(0.75f), 3.2f, 196, 44, 47, 58, 210, 44, 47, 58);
        smith.Body(Walnut, 3, 210, 43, 44, 54, 240, 42, 47, 56, 380, 44, 43, 50, 408, 45, 38, 44);
        smith.Row(Recess, 5, 53, 232, 388, new(44.4f, 6, 20));
        smith.Body(Brass, 3, 408, 45, 39, 45, 414, 45, 38, 44);
        smith.Rod(Blued, 46, 414, 530, 9.5f);
        smith.Rod(Bright, 62, 414, 462, 4.5f);
        // Joins the barrel at y 46 to the thin rod above it at y 62, enclosing the rod's front end
        // at z 462.
        smith.Plate(Blued, 22, 2, 452, 34, 476, 34, 476, 58, 468, 72, 452, 72);
        smith.Rod(Blued.Shaded(0.7f), 46, 522, 570, 13);
        smith.Row(Recess, 3, 46, 532, 566, new(26.4f, 9, 5));
        // Same point as Muzzle; if the barrel changes length, change both along with the rod
        // ending at 570.
        smith.Bore(new(0, 46, 570), 5);

        smith.Rod(Blued.Shaded(0.7f), 42, -84, -48, 15);
        smith.Carved(Walnut, 36, -74, 58, -74, 20, -130, 12, -200, -40, -262, -56, -262, 54, -150, 60);
        smith.Carved(Polymer, 39, -258, 58, -258, -60, -277, -62, -277, 58);
        smith.Pins(Brass, 36, 5, -226, -18);
        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 5, -14, 56, 176, -30, 56, 174, -40, 57, 168);
            // Its x of 18 is 0.4 beyond the dark port block at 17.6, so the bolt covers the recess
            // instead of sinking into it.
            smith.Block(Bright, new(18, 45, 128), new(2, 11, 44));
        }

        // Without braces this scope lasts to the end of the method, so any frame detail added
        // below would move with the magazine. Draw such details above this line.
        using var magazine = smith.Moving(Part.Magazine);
        smith.Plate(Polymer, 24, 2.5f, 94, 10, 94, -50, 101, -105, 118, -160, 176, -142, 162, -94, 156, -46, 156, 10);
        // Two ribs, this and the next, 26 wide over a 24 body, so each shows 1 on either side
        // while following the curve.
        smith.Plate(Polymer.Shaded(1.5f), 26, 1, 108, -40, 114, -100, 128, -146, 134, -144, 120, -99, 114, -40);
        smith.Plate(Polymer.Shaded(1.5f), 26, 1, 136, -40, 142, -96, 155, -138, 161, -136, 148, -95, 142, -40);
        smith.Rod(Brass, 13, 98, 150, 4.5f);
        // Nested in the magazine scope: the foot travels with the magazine but can also be removed
        // alone. The scopes close in reverse order, foot first.
        using var foot = smith.Removable(Piece.MagazineFoot);
        smith.Plate(Brass, 27, 1.5f, 115, -158, 119, -168, 181, -148, 177, -139);
    }
}
