/*
 * Sets up a small submachine gun with a round, drum-like magazine and draws it. The Hatter
 * property gives the anchors, light recoil and a reload straight down, and DrawHatter assembles a
 * tubular receiver, jacketed barrel, wire stock, sights, action and box on a Gunsmith. Many parts
 * are stacked rods or discs on a shared centre, where a small difference in radius or length
 * decides which colour shows. The box is drawn last because its scopes remain open until the
 * method ends.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class SubmachineGuns
{
    /// <summary>Small and greedy, fed from a hat box.</summary>
    public static FirearmDesign Hatter { get; } =
        new("Hatter", DrawHatter)
        {
            Muzzle = new(0, 42, 318),
            Sight = new(0, 94, -20),
            Rail = new(Part.Frame, new(0, 69, 60)),
            MagazineFoot = new(Part.Magazine, new(0, -114, 122)) { Scale = new(1, 1.32f, 1.32f) },
            ForeEnd = new(Part.Frame, new(0, 14, 276)),
            EyeRelief = 195,
            Port = new(22, 46, 104),
            MagazineWell = new(0, -4, 122),
            Butt = new(0, 18, -226),
            SupportHand = Grips.Cradling(new(0, 38, 232), 44, 50),
            ActionTravel = 48,
            Recoil = 0.6f,
            Kick = new(0.024f, 2, 2.4f, 0.05f),
            Reloading = Reload.Magazine(
                -Vector3.UnitY,
                Grips.Grasping(new(0, -86, 116), 46, 74),
                Grips.Pinching(new(-36, 52, 120))
            ),
        };

    private static void DrawHatter(Gunsmith smith)
    {
        var (lacquer, cream, band) = (Gloss(0x1E1C22), Satin(0xE6D6B4), Satin(0xA83A32));
        smith.Grip(lacquer, Blued);
        smith.Plate(
            Blued.Shaded(0.7f),
            32,
            2,
            -46,
            26,
            -42,
            6,
            -24,
            0,
            92,
            0,
            94,
            -10,
            150,
            -10,
            152,
            10,
            170,
            16,
            170,
            26
        );
        // First of four rods that step down toward the rear. Each of the next three ends further
        // back with a smaller radius, from 23 at z -52 to 13 at z -58, so a ring of each stays
        // visible.
        smith.Rod(lacquer, 42, -52, 172, 23);
        smith.Rod(Brass, 42, -56, -46, 20);
        smith.Rod(lacquer, 42, -57, -55, 16.5f);
        smith.Rod(Brass, 42, -58, -56, 13);
        // A slot across the end cap, 22 tall within its diameter of 26 and only just clear of its
        // face at z -58.
        smith.Block(Recess, new(0, 42, -58), new(2, 22, 0.8f), 0);
        smith.Hoops(Brass, 2, 42, -60, 190, 23.8f, 4);
        smith.Block(Recess, new(21, 46, 104), new(5, 14, 48));
        smith.Pins(Bright, 32, 2.8f, -28, 12, 60, 9);
        smith.Rail(62, -10, 150);

        smith.Jacket(Blued, 42, 172, 300, 18, 6);
        smith.Body(lacquer, 3, 178, 34, 40, 34, 190, 32, 44, 38, 272, 32, 42, 36, 284, 36, 36, 28);
        smith.Rod(Brass, 42, 298, 318, 13);
        smith.Bore(new(0, 42, 318), 5);

        // Upper and lower wires meet the butt at z -212, 6 inside its front face at -206, so the
        // stock reads as joined.
        smith.Wire(Blued, 5, 0, 34, -50, 0, 16, -84, 0, 20, -140, 0, 34, -212);
        smith.Wire(Blued, 5, 0, 18, -46, 0, -12, -120, 0, -34, -212);
        smith.Carved(lacquer, 34, -206, 58, -206, -44, -228, -48, -228, 58);
        // Trim that wraps the butt, one unit wider than its 34.
        smith.Plate(band, 35, 1, -212, 58, -212, -45, -218, -46, -218, 58);

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-20, 62, 94);
            smith.WingedPost(286, 58, 94, Blued);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Brass, 5, -16, 52, 122, -36, 52, 120);
            smith.Block(Bright, new(21.6f, 46, 106), new(4, 10, 32));
        }

        // Opens the magazine's scope for the rest of the method. The grasping hand in the reload
        // is set near the discs below and must follow them if they move.
        using var box = smith.Moving(Part.Magazine);
        // Throat that rises to y 2, overlapping the frame's underside, and reaches down to y -30,
        // into the disc whose top is at -74 + 60 = -14.
        smith.Plate(Blued, 26, 1.5f, 94, 2, 94, -30, 150, -30, 150, 2);
        smith.Disc(cream, 122, -74, 60, 42, 3);
        // Barely larger than the box, 60.8 against 60, so it shows as a stripe round the rim.
        smith.Disc(band, 122, -74, 60.8f, 12, 0.5f);
        smith.Rod(Brass, 6, 100, 146, 4.5f);
        // The lid can be taken off separately yet still travels with the box, because this scope
        // is nested in the magazine's.
        using var lid = smith.Removable(Piece.MagazineFoot);
        // Smaller in radius but wider than the box, 47 against 42, so it stands 2.5 out on both
        // sides and leaves a cream rim. The brass boss below repeats the step at 53 wide.
        smith.Disc(lacquer, 122, -74, 56, 47, 3);
        smith.Disc(Brass, 122, -74, 11, 53, 2);
    }
}
