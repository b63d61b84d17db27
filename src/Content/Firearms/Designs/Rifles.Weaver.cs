/*
 * Builds a rifle whose magazine and port sit behind the grip, at negative z, while its charging
 * handle is far forward. The Weaver property supplies the anchors and handling figures, and
 * DrawWeaver models the gun in the same coordinates: a carved shell first, then the barrel, then a
 * raised rail held by two struts and crossed threads. Recoil isn't set here, so the default of
 * FirearmDesign applies. WeaverMagazine is read by both the property and the drawing, which keeps
 * the magazine, its foot and its reload in agreement.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Rifles
{
    /// <summary>
    /// Has to be declared before Weaver, which uses it during static initialisation. The leading
    /// -206 and -20 are the z and y of MagazineWell.
    /// </summary>
    private static readonly BoxMagazine WeaverMagazine = new(-206, -20, 146, 58, 24, Lean: 6, Curve: 16);

    /// <summary>All of it is behind the trigger, under a beam that is strung like a loom.</summary>
    public static FirearmDesign Weaver { get; } =
        new("Weaver", DrawWeaver)
        {
            Muzzle = new(0, 46, 396),
            Sight = new(0, 118, -20),
            Rail = new(Part.Frame, new(0, 105, 70)),
            MagazineFoot = WeaverMagazine.Foot,
            ForeEnd = new(Part.Frame, new(0, 12, 268)),
            EyeRelief = 142,
            Port = new(21, 46, -178),
            MagazineWell = new(0, -20, -206),
            Butt = new(0, 14, -272),
            SupportHand = Grips.Cradling(new(0, 38, 205), 46, 58),
            ActionTravel = 56,
            Kick = new(0.034f, 2.6f, 1.4f, 0.1f),
            Reloading = Reload.Magazine(WeaverMagazine, Grips.Pinching(new(-34, 62, 132))),
        };

    private static void DrawWeaver(Gunsmith smith)
    {
        var (teal, thread) = (Satin(0x2F5358), Satin(0xE2D3B0));
        smith.Grip(teal.Shaded(0.7f), teal.Shaded(0.7f));
        smith.Carved(
            teal,
            38,
            -262,
            72,
            -262,
            -44,
            -196,
            -30,
            -168,
            -16,
            -72,
            -16,
            -52,
            -2,
            88,
            0,
            150,
            10,
            268,
            16,
            280,
            34,
            280,
            60,
            120,
            72
        );
        // Slightly wider than the 38 of the carved shell, so the panel rises 0.4 from each side
        // instead of vanishing inside it.
        smith.Plate(teal.Shaded(0.72f), 38.8f, 0.8f, -244, 58, -244, -28, -194, -18, -172, 18, -58, 18, -48, 58);
        smith.Plate(thread, 39, 0.6f, -40, 50, 150, 50, 156, 54, -44, 54);
        smith.Carved(Polymer, 41, -258, 74, -258, -48, -274, -50, -274, 74);
        smith.Plate(teal.Shaded(0.55f), 40, 1.5f, -160, 4, -76, 4, -70, 12, -164, 12);
        smith.Row(teal.Shaded(0.5f), 9, 26, 160, 262, new(39.5f, 14, 4));
        smith.Block(Recess, new(18.4f, 46, -178), new(2, 16, 62));
        // Slot for the charging handle on the left, from z 67 to 141. The handle ends at z 132,
        // and an ActionTravel of 56 toward the butt takes it to 76, still within the slot.
        smith.Block(Recess, new(-18.4f, 62, 104), new(2, 6, 74));
        smith.Pins(Brass, 38, 3, -230, 30, -50, 26, 108, 24, 244, 44);

        smith.Barrel(Blued, 46, 276, 372, 9.5f);
        smith.Brake(Blued.Shaded(0.7f), 46, 368, 396, 11, 3);

        // The cast gives the collection expression a type, which foreach needs. Each pair is a
        // strut's base position and how far its top leans.
        foreach (var (z, lean) in (ReadOnlySpan<(float, float)>)[(-64, 14), (226, -16)])
        {
            // For z -64 and lean 14 the base spans -76 to -52 and the top -57 to -43, so the strut
            // tilts forward; the front one, with lean -16, tilts back toward it.
            smith.Plate(Blued, 16, 1.5f, z - 12, 66, z + 12, 66, z + lean + 7, 104, z + lean - 7, 104);
        }

        smith.Rail(98, -58, 216);
        // Thirteen steps, from z -34 to 182. The last pair of threads ends at z 198, short of the
        // rail's end at 216.
        for (var z = -34; z < 200; z += 18)
        {
            // Crosses from x 7 to -7 while rising and moving 16 forward; the next call mirrors it
            // in x, and together they make an X.
            smith.Wire(thread, 1.5f, 7, 70, z, -7, 99, z + 16);
            smith.Wire(thread, 1.5f, -7, 70, z, 7, 99, z + 16);
        }

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-20, 104, 118);
            smith.WingedPost(196, 104, 118, Blued);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Brass, 5, -14, 62, 134, -38, 62, 132);
            // Sits 310 behind the handle, yet shares its scope, so both travel as one action.
            smith.Block(Bright, new(19, 46, -176), new(2, 11, 44));
        }

        smith.Magazine(WeaverMagazine, teal.Shaded(0.8f), Brass);
    }
}
