/*
 * Provides a compact submachine gun with a straight magazine and wire stock. The Tinker property
 * holds the anchors, recoil and a reload directed straight down; DrawTinker builds the gun on a
 * Gunsmith in matching coordinates, from receiver and sights through barrel, stock and action to
 * the magazine. The magazine is made of separate plates, so its outline, foot anchor and grasping
 * hand are independent numbers. Its scopes stay open until the method returns, which is why it
 * comes last.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class SubmachineGuns
{
    /// <summary>
    /// The magazine figures follow the drawn plate: the foot anchor is at its lower edge, y -186,
    /// and the grasp of 22 by 36 is one unit larger than its 21 by 35 section.
    /// </summary>
    public static FirearmDesign Tinker { get; } =
        new("Tinker", DrawTinker)
        {
            Muzzle = new(0, 40, 350),
            Sight = new(0, 84, -24),
            Rail = new(Part.Frame, new(0, 67, 40)),
            MagazineFoot = new(Part.Magazine, new(0, -186, 113)) { Scale = new(0.9f, 1, 0.62f) },
            ForeEnd = new(Part.Frame, new(0, 8, 276)),
            EyeRelief = 150,
            Port = new(20, 44, 96),
            MagazineWell = new(0, -30, 112),
            Butt = new(0, 14, -250),
            SupportHand = Grips.Cradling(new(0, 32, 222), 46, 56),
            ActionTravel = 56,
            Recoil = 0.7f,
            Kick = new(0.028f, 2.2f, 1.5f, 0.07f),
            Reloading = Reload.Magazine(
                -Vector3.UnitY,
                Grips.Grasping(new(0, -112, 112), 22, 36),
                Grips.Pinching(new(-36, 50, 132))
            ),
        };

    private static void DrawTinker(Gunsmith smith)
    {
        var olive = Of(0x55604A, 0.5f, 0.2f);
        smith.Grip(Polymer, Polymer);
        smith.Plate(Polymer, 32, 3, -48, 24, -42, 6, -24, 0, 86, 0, 88, -42, 136, -42, 140, 6, 160, 12, 160, 24);
        smith.Body(olive, 5, -58, 38, 30, 32, -48, 40, 38, 42, 166, 40, 38, 42);
        // One slot through the whole width, z 63 to 147, showing 0.2 on each side. The handle ends
        // at z 132 and has room to travel 56 back, to 76.
        smith.Row(Recess, 1, 50, 60, 150, new(38.4f, 5, 84));
        smith.Row(olive.Shaded(0.7f), 5, 36, -30, 30, new(39.4f, 18, 5));
        smith.Block(Recess, new(18.6f, 38, 100), new(2, 14, 46));
        smith.Pins(Bright, 32, 2.8f, -28, 12, 62, 10, 146, 16);
        smith.Plate(Satin(0xC2452D), 35, 1, -4, 9, 16, 12, 16, 16, -4, 17);
        smith.Rail(60, 0, 160);
        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-24, 60, 84);
            // Rests on the centre of the olive ramp drawn further down, whose top spans z 258 to
            // 274 at y 72.
            smith.Post(266, 72, 84);
        }

        smith.Body(Polymer, 3.4f, 164, 34, 42, 54, 180, 32, 46, 58, 268, 33, 44, 54, 284, 38, 36, 42);
        smith.Row(Polymer.Shaded(0.55f), 7, 26, 184, 266, new(46, 20, 4));
        smith.Rod(Blued, 40, 284, 338, 15);
        smith.Pins(Recess, 28.8f, 4, 298, 40, 312, 40, 326, 40);
        smith.Rod(Brass, 40, 338, 350, 10);
        smith.Bore(new(0, 40, 350), 5);
        smith.Plate(olive, 14, 1.5f, 250, 56, 258, 72, 274, 72, 280, 56);

        // This wire and its mirror image overlap the receiver, which ends at z -58, and run into
        // the butt pad, so neither end is exposed.
        smith.Wire(Bright, 4.5f, 14, 38, -50, 14, 38, -238);
        smith.Wire(Bright, 4.5f, -14, 38, -50, -14, 38, -238);
        smith.Carved(Polymer, 40, -228, 54, -232, -44, -252, -48, -252, 54);
        using (smith.Moving(Part.Action))
        {
            smith.Wire(Brass, 5.5f, -14, 50, 134, -40, 50, 132);
            smith.Block(Bright, new(19, 38, 104), new(2, 10, 34));
        }

        // Keep fixed parts above this line; from here to the closing brace everything drawn moves
        // with the magazine.
        using var magazine = smith.Moving(Part.Magazine);
        smith.Plate(Blued, 21, 2, 95, 8, 95, -186, 130, -186, 130, 8);
        // A dark strip 0.4 proud of each side of the magazine, ending at y -176, above the foot.
        smith.Plate(Blued.Shaded(0.55f), 21.8f, 0, 109, -50, 109, -176, 116, -176, 116, -50);
        smith.Rod(Brass, 11, 99, 126, 4.5f);
        using var foot = smith.Removable(Piece.MagazineFoot);
        // Spans y -195 to -185, overlapping the magazine's lower edge by 1 to close the joint.
        // Being in the nested scope, it can be removed without the magazine.
        smith.Block(Polymer, new(0, -190, 113), new(25, 10, 41), 2);
    }
}
