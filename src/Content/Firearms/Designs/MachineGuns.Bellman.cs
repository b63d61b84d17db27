/*
 * Describes a belt-fed machine gun and draws it. Bellman lists the points for aiming, holding and
 * reloading, and DrawBellman shapes frame, barrel and stock first, then the pieces that move or
 * come off. A shape belongs to the scopes open while it is drawn, so the nesting of the calls
 * decides what swings with the cover, what slides and what leaves with the belt.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class MachineGuns
{
    /// <summary>Slow and loud, with fins to stay cool and a bell for a mouth.</summary>
    public static FirearmDesign Bellman { get; } =
        new("Bellman", DrawBellman)
        {
            Muzzle = new(0, 52, 660),
            Sight = new(0, 110, -20),
            Rail = new(Part.Cover, new(0, 96, 110)),
            MagazineFoot = new(Part.Magazine, new(0, -18, 126)),
            ForeEnd = new(Part.Frame, new(0, 4, 376)),
            EyeRelief = 150,
            Port = new(26, 40, 110),
            MagazineWell = new(0, 0, 126),
            Butt = new(0, 8, -286),
            SupportHand = Grips.Cradling(new(0, 26, 300), 46, 44),
            ActionTravel = 86,
            Cover = (new(0, 84, 206), new(-58, 0, 0)),
            Recoil = 1.8f,
            Kick = new(0.055f, 3.6f, 3, 0.14f),
            Reloading = Reload.Belt(
                Grips.Pinching(new(-24, 88, 30)),
                Grips.Grasping(new(0, -92, 126), 66, 84),
                Grips.Pinching(new(-44, 48, 196))
            ),
        };

    /// <summary>
    /// The trailing numbers of a Plate or Carved outline go in pairs, along the barrel and then up.
    /// Body takes fours: place, height and two sizes. Wire takes whole points: x, y, z.
    /// </summary>
    private static void DrawBellman(Gunsmith smith)
    {
        var (navy, bell) = (Of(0x27344A, 0.4f, 0.4f), Metal(0xB98A3E, 0.28f));
        smith.Grip(Ebony, bell.Shaded(0.8f));
        smith.Plate(Blued.Shaded(0.7f), 42, 2.5f, -52, 38, -44, 6, -24, 0, 210, 0, 224, 16, 224, 38);
        smith.Plate(navy, 48, 4, -78, 30, -78, 62, -58, 76, 222, 76, 222, 28, -60, 28);
        smith.Plate(bell, 49, 1, -70, 31, 218, 31, 218, 35, -70, 35);
        smith.Block(Recess, new(22, 46, 110), new(6, 14, 70));
        smith.Block(Recess, new(-22, 60, 126), new(6, 16, 70));
        smith.Pins(bell, 42, 4, -34, 20, 62, 12, 206, 20);

        smith.Rod(Blued, 52, 222, 566, 14);
        smith.Hoops(navy, 22, 52, 226, 500, 27, 5);
        smith.Body(Ebony, 3, 236, 20, 40, 28, 248, 16, 46, 34, 366, 17, 44, 32, 380, 20, 34, 24);
        smith.Rod(bell, 52, 500, 512, 28);
        smith.Body(
            bell,
            2,
            [560, 52, 28, 28, 572, 52, 36, 36, 604, 52, 42, 42, 632, 52, 54, 54, 650, 52, 74, 74, 660, 52, 80, 80]
        );
        // Runs to 661, one past the bell's edge at 660, so that the dark mouth shows; the bore
        // then lies 0.4 in front of it.
        smith.Rod(bell.Shaded(0.6f), 52, 650, 661, 35);
        smith.Bore(new(0, 52, 661.4f), 22);
        smith.Bipod(Blued, 26, 520, 330);
        smith.Wire(bell, 5, 0, 74, 238, 0, 106, 252, 0, 118, 280, 0, 118, 320, 0, 106, 348, 0, 76, 362);

        smith.Carved(Ebony, 32, -70, 66, -66, 40, -264, 36, -264, 64);
        smith.Carved(Ebony, 32, -58, 36, -54, 10, -140, -16, -262, -62, -262, -32, -160, 12, -110, 34);
        smith.Carved(Polymer, 46, -258, 66, -258, -66, -288, -70, -288, 66);

        using (smith.Moving(Part.Cover))
        {
            smith.Plate(navy.Shaded(1.2f), 46, 3, 18, 76, 28, 90, 196, 90, 212, 80, 212, 76);
            smith.Disc(bell, 206, 82, 6, 54, 1);
            smith.Disc(Blued, 32, 84, 6, 52, 1);
            smith.Rail(89, 44, 188);
            // Disposed at the end of the block, before the cover's scope, so the front post goes
            // up with the cover while the peep stays on the frame. Both reach 110, the height in
            // Sight.
            using var sights = smith.Removable(Piece.Sights);
            smith.WingedPost(178, 94, 110, bell);
        }

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-20, 75, 110);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 6, -24, 48, 198, -46, 48, 196);
            smith.Block(Bright, new(22.6f, 46, 116), new(5, 9, 46));
        }

        // Open until the method ends, so whatever is drawn after it belongs to the magazine; frame
        // parts must come before.
        using var box = smith.Moving(Part.Magazine);
        smith.Belt(126, 66, -20, 0, -34, 22, -32, 52, -12, 64);
        smith.Plate(Blued, 36, 2, 90, 4, 90, -20, 162, -20, 162, 4);
        using var drum = smith.Removable(Piece.MagazineFoot);
        // Its top, -82 + 66 = -16, reaches above the box's lower edge at -20, so no gap shows.
        // MagazineFoot lies between the two, at -18.
        smith.Disc(navy, 126, -82, 66, 60, 4);
        smith.Disc(bell, 126, -82, 67, 8, 1);
        smith.Disc(bell, 126, -82, 16, 66, 3);
    }
}
