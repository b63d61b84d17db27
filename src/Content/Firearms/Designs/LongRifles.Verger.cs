/*
 * Describes a long rifle with a hand-worked bolt and draws it. Verger holds the points for aiming,
 * holding and reloading; DrawVerger, passed along as a delegate, builds the frame, then sights,
 * action and magazine. The scopes opened by Removable and Moving mark which shapes can be left off
 * or move apart from the frame.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class LongRifles
{
    /// <summary>
    /// Read by the design's initialiser, so it must come first in this file; the order between
    /// files of a partial class is not defined.
    /// </summary>
    private static readonly BoxMagazine VergerMagazine = new(124, 8, 50, 76, 24);

    /// <summary>Dark oak as long as a pew, with a bolt that is worked by hand.</summary>
    public static FirearmDesign Verger { get; } =
        new("Verger", DrawVerger)
        {
            Muzzle = new(0, 44, 800),
            Sight = new(0, 96, -16),
            Rail = new(Part.Frame, new(0, 67, 80)),
            MagazineFoot = VergerMagazine.Foot,
            EyeRelief = 49,
            Port = new(18, 50, 120),
            MagazineWell = new(0, -2, 124),
            Butt = new(0, 4, -300),
            SupportHand = Grips.Cradling(new(0, 26, 300), 46, 48),
            ActionTravel = 74,
            Bolt = new(52, 28, 62),
            Recoil = 2.6f,
            Kick = new(0.085f, 6.5f, 2, 0.4f),
            Reloading = Reload.Magazine(-Vector3.UnitY, VergerMagazine.Hand.Moved(0, 0.03f, 0), null),
        };

    private static void DrawVerger(Gunsmith smith)
    {
        var oak = Of(0x4A2F1E, 0.36f);
        smith.Grip(oak, Blued);
        smith.Carved(oak, 38, -50, 40, -46, 16, -30, 2, 90, 0, 170, 2, 420, 14, 446, 24, 446, 42, 200, 40);
        smith.Carved(oak, 40, -40, 44, -40, 10, -104, 2, -180, -42, -278, -66, -278, 46, -250, 60, -120, 62, -96, 44);
        smith.Carved(Polymer, 42, -274, 50, -274, -68, -302, -72, -302, 50);
        // One wider than the 40 of the oak beneath, so the brass stands 0.5 proud on either side
        // and shares no plane with it. The plate at the front does the same over 38.
        smith.Plate(Brass, 41, 1, -268, 48, -268, -65, -274, -66, -274, 48);
        smith.Plate(Brass, 39, 1, 436, 20, 448, 24, 448, 43, 436, 43);
        smith.Pins(Brass, 38, 4, 196, 22, -220, 0);

        smith.Rod(Blued, 46, -44, 206, 17);
        smith.Block(Recess, new(12, 50, 122), new(12, 18, 76));
        smith.Barrel(Blued, 44, 200, 740, 10);
        smith.Rod(Blued, 44, 206, 250, 13);
        smith.Rod(Brass, 44, 734, 742, 12.5f);
        smith.Body(Blued.Shaded(0.7f), 2, 742, 44, 20, 20, 752, 44, 28, 28, 790, 44, 24, 24, 800, 44, 20, 20);
        smith.Row(Recess, 2, 44, 752, 792, new(29, 10, 8));
        smith.Bore(new(0, 44, 800), 5);
        smith.Rail(60, -30, 190);

        using (smith.Removable(Piece.Sights))
        {
            smith.Scope(-16, 66, 96, 250, Blued.Shaded(0.8f), Brass);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Rod(Bright, 46, 30, 160, 11, x: 6.5f);
            smith.Wire(Bright, 4.5f, 14, 44, 64, 34, 36, 62, 50, 29, 62);
            // Sits at the design's Bolt point, 52, 28, 62, and swallows the end of the wire that
            // carries it.
            smith.Knob(oak, new(52, 28, 62), 10);
        }

        smith.Magazine(VergerMagazine, Blued, Brass);
    }
}
