/*
 * Describes a machine gun fed from a canvas bag and draws it. Drayman gives the points and
 * DrawDrayman the shapes, and both must agree: the hands in Reload.Belt reach for the back of the
 * cover, the bag and the action's handle where the drawing puts them. Frame, barrel and stock are
 * drawn outside any scope; cover, sights, action and magazine open their own, nested where a piece
 * rides on another.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class MachineGuns
{
    /// <summary>A cart-horse: a canvas box of belt below, a lid on top, and a handle to carry it by.</summary>
    public static FirearmDesign Drayman { get; } =
        new("Drayman", DrawDrayman)
        {
            Muzzle = new(0, 50, 640),
            Sight = new(0, 106, -18),
            Rail = new(Part.Cover, new(0, 93, 110)),
            MagazineFoot = new(Part.Magazine, new(0, -18, 122)),
            ForeEnd = new(Part.Frame, new(0, 6, 384)),
            EyeRelief = 150,
            Port = new(26, 40, 110),
            MagazineWell = new(-10, 0, 122),
            Butt = new(0, 12, -296),
            SupportHand = Grips.Cradling(new(0, 36, 300), 52, 56),
            ActionTravel = 80,
            Cover = (new(0, 80, 206), new(-58, 0, 0)),
            Recoil = 1.2f,
            Kick = new(0.04f, 2.6f, 3, 0.085f),
            Reloading = Reload.Belt(
                Grips.Pinching(new(-24, 84, 30)),
                Grips.Grasping(new(-14, -80, 122), 84, 70),
                Grips.Pinching(new(-44, 46, 196))
            ),
        };

    private static void DrawDrayman(Gunsmith smith)
    {
        var (canvas, strap, green) = (Cloth(0x77704F), Leather(0x5A341F), Of(0x47503F, 0.46f, 0.35f));
        smith.Grip(Walnut, Blued);
        smith.Plate(Blued.Shaded(0.8f), 40, 2.5f, -52, 38, -44, 6, -24, 0, 216, 0, 222, 22, 222, 38);
        smith.Body(green, 6, -74, 46, 38, 36, -56, 48, 48, 46, 222, 48, 48, 46);
        smith.Block(Recess, new(22, 40, 110), new(6, 14, 66));
        smith.Block(Recess, new(-22, 58, 122), new(6, 16, 70));
        smith.Pins(Bright, 42, 3.4f, -34, 20, 62, 12, 206, 14);

        smith.Jacket(Blued, 50, 222, 420, 23, 7);
        smith.Body(Walnut, 3, 232, 30, 46, 34, 246, 28, 54, 42, 368, 29, 52, 40, 386, 33, 40, 28);
        smith.Rod(Blued, 20, 222, 470, 8);
        smith.Barrel(Blued, 50, 420, 600, 12.5f);
        smith.Plate(Blued, 22, 2, 452, 12, 478, 12, 478, 66, 452, 66);
        smith.Body(Blued.Shaded(0.7f), 2, 590, 50, 26, 26, 600, 50, 30, 30, 640, 50, 38, 38);
        // Two wider than the 38 of the muzzle, so the dark slots stand out by 1 on either side;
        // any narrower than 38 and they would vanish inside it.
        smith.Row(Recess, 3, 50, 600, 636, new(40, 8, 6));
        smith.Bore(new(0, 50, 640), 9);
        smith.Bipod(Blued, 22, 474, 282);
        smith.Wire(Blued, 4, 0, 70, 262, 0, 108, 270, 0, 112, 290);
        // Mirrors the wire before it about 317: 262 and 372, 270 and 364, 290 and 344 each add up
        // to 634. The walnut rod spans 270 to 364, from bend to bend.
        smith.Wire(Blued, 4, 0, 70, 372, 0, 108, 364, 0, 112, 344);
        smith.Rod(Walnut, 112, 270, 364, 8);

        smith.Carved(Walnut, 42, -66, 64, -62, 26, -130, 12, -196, -40, -280, -58, -280, 60, -170, 66);
        smith.Carved(Polymer, 44, -276, 62, -276, -60, -298, -62, -298, 62);
        smith.Pins(Brass, 42, 5, -240, -10);

        using (smith.Moving(Part.Cover))
        {
            smith.Body(green, 5, 18, 76, 44, 12, 30, 78, 46, 18, 200, 78, 46, 18, 212, 76, 44, 12);
            smith.Row(green.Shaded(0.6f), 4, 79, 90, 190, new(47, 5, 12));
            // Marks the hinge: Cover turns the lid about a point 206 along and 80 up.
            smith.Disc(Brass, 206, 78, 5, 52, 1);
            smith.Disc(Blued, 30, 80, 6, 52, 1);
            smith.Rail(86, 40, 190);
            using var sights = smith.Removable(Piece.Sights);
            smith.WingedPost(176, 90, 106, Blued);
        }

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-18, 70, 106);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 6, -24, 46, 198, -46, 46, 196);
            smith.Block(Bright, new(22.6f, 40, 116), new(5, 9, 46));
        }

        using var box = smith.Moving(Part.Magazine);
        // Pairs of x and height, at 122 along the barrel: the belt starts at -24, 6, swings out to
        // -33 and comes in at -12, 62, on the same side as the second recess.
        smith.Belt(122, 62, -24, 6, -33, 26, -30, 52, -12, 62);
        smith.Plate(Blued, 34, 2, 88, 4, 88, -20, 156, -20, 156, 4);
        // Opened inside the magazine's scope and closed before it, since using variables are
        // disposed in reverse order. The bag can be left off while belt and box stay.
        using var bag = smith.Removable(Piece.MagazineFoot);
        smith.Carved(canvas, 84, 72, -22, 174, -22, 178, -70, 172, -126, 76, -126, 70, -70);
        smith.Row(strap, 2, -73, 84, 162, new(87, 104, 10));
        // Shares 84 and 162 with the straps, so a buckle lands on each, and is 89 wide against
        // their 87 so that it shows.
        smith.Row(Brass, 2, -46, 84, 162, new(89, 9, 13));
    }
}
