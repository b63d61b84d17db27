/*
 * Defines one rifle as a set of figures plus a drawing routine. The Chandler property holds the
 * anchor points, recoil and reload, and passes DrawChandler along as a delegate that builds the
 * model on a Gunsmith. Both halves share the same axes, with y up and z growing toward the muzzle,
 * but most of their numbers are typed twice, so a moved sight, brake or handle has to be changed
 * in both. The magazine is the exception: one ChandlerMagazine value feeds the foot anchor, the
 * reload and the drawing.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Rifles
{
    /// <summary>
    /// Must stay above Chandler: static initialisers run in textual order within a file, and
    /// Chandler reads this field while it is being built. The first figure, 132, is also the z of
    /// MagazineWell.
    /// </summary>
    private static readonly BoxMagazine ChandlerMagazine = new(132, 6, 112, 82, 30, Lean: 4);

    /// <summary>Long, black and heavy, with brass along the barrel like candles in a rack.</summary>
    public static FirearmDesign Chandler { get; } =
        new("Chandler", DrawChandler)
        {
            Muzzle = new(0, 48, 680),
            Sight = new(0, 100, -6),
            Rail = new(Part.Frame, new(0, 80, 40)),
            MagazineFoot = ChandlerMagazine.Foot,
            ForeEnd = new(Part.Frame, new(0, 20, 404)),
            EyeRelief = 150,
            Port = new(22, 54, 132),
            MagazineWell = new(0, -8, 132),
            Butt = new(0, 8, -292),
            SupportHand = Grips.Cradling(new(0, 38, 320), 48, 56),
            ActionTravel = 84,
            Recoil = 1.7f,
            Kick = new(0.062f, 5.6f, 2.6f, 0.2f),
            Reloading = Reload.Magazine(ChandlerMagazine, Grips.Pinching(new(-40, 60, 190))),
        };

    private static void DrawChandler(Gunsmith smith)
    {
        smith.Grip(Ebony, Blued);
        // From the fourth argument on, the numbers are z, y pairs of a side outline. The dip to y
        // -14 between z 88 and 178 forms the well around the magazine.
        smith.Plate(
            Blued.Shaded(0.8f),
            36,
            2.5f,
            -48,
            34,
            -42,
            8,
            -24,
            0,
            84,
            0,
            88,
            -14,
            178,
            -14,
            182,
            14,
            214,
            20,
            214,
            34
        );
        smith.Body(Blued, 6, -60, 46, 32, 34, -44, 52, 40, 44, 214, 52, 40, 44);
        smith.Plate(Brass, 41, 1, -34, 34, 70, 34, 74, 38, -34, 38);
        smith.Block(Recess, new(19.6f, 54, 132), new(2, 17, 84));
        smith.Pins(Brass, 36, 3.4f, -30, 18, 62, 12, 198, 24);
        smith.Rail(73, -36, 90);

        smith.Body(Ebony, 3.4f, 214, 42, 46, 54, 230, 40, 50, 58, 400, 42, 44, 48, 424, 44, 38, 42);
        smith.Body(Brass, 3.4f, 424, 45, 40, 44, 432, 45, 38, 42);
        smith.Row(Ebony.Shaded(0.4f), 7, 32, 236, 406, new(51, 12, 6));
        // Starts at 430, inside the brass collar that ends at 432, and runs 6 into the brake, so
        // neither joint shows a gap.
        smith.Barrel(Blued, 48, 430, 640, 11.5f);
        smith.Rod(Brass, 74, 206, 470, 6.5f);
        smith.Rod(Blued, 74, 466, 486, 8.5f);
        smith.Hoops(Brass, 5, 74, 220, 460, 8.4f, 5);
        // Ties the barrel at y 48 to the rod at y 74. Its top, z 468 to 488 at y 80, carries the
        // front post at z 478.
        smith.Plate(Blued, 20, 2, 464, 36, 490, 36, 488, 80, 468, 80);
        smith.Brake(Blued.Shaded(0.7f), 48, 634, 680, 16, 3, 6);

        smith.Carved(Ebony, 40, -50, 62, -46, 22, -110, 10, -190, -44, -274, -66, -274, 56, -150, 60);
        smith.Carved(Brass, 41, -270, 57, -270, -67, -280, -68, -280, 57);
        smith.Carved(Polymer, 42, -278, 58, -278, -69, -294, -70, -294, 58);

        using (smith.Removable(Piece.Sights))
        {
            // Repeats the z and y of Sight, -6 and 100; the post also ends at 100, which keeps the
            // sight line level.
            smith.Peep(-6, 77, 100);
            smith.WingedPost(478, 80, 100, Blued);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 5.5f, -16, 60, 192, -42, 60, 190);
            smith.Block(Bright, new(20, 54, 138), new(2, 13, 56));
        }

        smith.Magazine(ChandlerMagazine, Blued.Shaded(0.7f), Brass);
    }
}
