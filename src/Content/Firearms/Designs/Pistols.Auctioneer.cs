/*
 * Describes a revolver and draws it. Auctioneer holds the points and the way of reloading;
 * DrawAuctioneer shapes a still frame and barrel, then a small plate for the action, the cylinder
 * and its arm as the cover, and the rounds as the magazine. Cylinder and rounds are separate
 * parts, so the one can swing out and the other leave it.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Pistols
{
    /// <summary>Six heavy arguments under a barrel like the head of a gavel.</summary>
    public static FirearmDesign Auctioneer { get; } =
        new("Auctioneer", DrawAuctioneer)
        {
            Muzzle = new(0, 44, 246),
            Sight = new(0, 68, -20),
            Rail = new(Part.Frame, new(0, 61, 30)),
            MagazineFoot = new(Part.Magazine, new(0, 28, 24)),
            EyeRelief = 285,
            Port = new(-30, 10, 20),
            MagazineWell = new(0, 28, 30),
            SupportHand = Grips.Cupping(),
            ActionTravel = 9,
            KeepsCases = true,
            Cover = (new(-13, 8, 50), new(0, 0, 74)),
            Recoil = 2.6f,
            Kick = new(0.07f, 20, 3, 0.3f),
            Reloading = Reload.Cylinder(Grips.Pinching(new(-26, 26, 52))),
        };

    private static void DrawAuctioneer(Gunsmith smith)
    {
        var (steel, mahogany) = (Of(0x8F949B, 0.28f, 0.8f), Of(0x6B2A1B, 0.3f));
        smith.Grip(mahogany, steel);
        smith.Plate(steel, 24, 3, -34, 34, -38, 10, -24, 0, 84, 0, 92, 12, 92, 54, 84, 60, -18, 60, -30, 50);
        // Not a hole but a dark block, 24.6 wide in a frame of 24, so it shows by 0.3 on either
        // side round the cylinder.
        smith.Block(Recess, new(0, 29, 52), new(24.6f, 42, 56), 0);
        smith.Plate(steel, 21, 2, 20, 52, 90, 52, 90, 61, 20, 61);
        smith.Pins(Brass, 24, 2.6f, -18, 10, 6, 8, 72, 6);
        smith.Plate(Brass, 25, 0.8f, -30, 14, -14, 14, -14, 40, -30, 40);

        smith.Body(steel, 3.4f, 88, 36, 24, 50, 96, 36, 27, 52, 218, 36, 27, 52, 226, 38, 24, 44);
        smith.Rod(Brass, 36, 218, 224, 21);
        smith.Rod(mahogany.Shaded(0.9f), 36, 196, 218, 22);
        smith.Rod(Brass, 36, 190, 196, 21);
        smith.Rod(steel, 44, 224, 246, 10);
        smith.Bore(new(0, 44, 246), 6);
        smith.Row(steel.Shaded(0.4f), 4, 50, 102, 184, new(27.8f, 4, 11));

        using (smith.Moving(Part.Action))
        {
            smith.Plate(steel.Shaded(0.8f), 8, 1.5f, -22, 34, -40, 50, -50, 62, -44, 66, -30, 58, -14, 48);
        }

        using (smith.Moving(Part.Cover))
        {
            // Swings about the low point at -13, 8 given in Cover, by 74 round the barrel's
            // direction.
            smith.Cylinder(steel, 28, 27, 77, 21.5f, 14);
            smith.Plate(steel.Shaded(0.8f), 7, 1, 76, 2, 84, 2, 84, 30, 76, 30);
        }

        using (smith.Removable(Piece.Sights))
        {
            smith.Notch(-20, 60, 68);
            smith.Post(214, 58, 68);
        }

        using var rounds = smith.Moving(Part.Magazine);
        // Repeats the cylinder's height of 28 and its 14; change one alone and the rounds no
        // longer sit in their chambers.
        smith.Rounds(28, 24.4f, 70, 14);
        using var star = smith.Removable(Piece.MagazineFoot);
        smith.Rod(Bright, 28, 23, 25.6f, 6);
    }
}
