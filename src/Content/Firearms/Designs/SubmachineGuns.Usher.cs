/*
 * Describes a silenced submachine gun that takes its magazine through the grip. The Usher property
 * lists the anchors, soft recoil and in-grip reload, and DrawUsher builds the velvet-covered body,
 * silencer, brass stock, sights and action around the same coordinates. UsherMagazine gives both
 * the foot anchor and the drawn magazine, but the reload receives only a handle position. That
 * position has to be kept in step with the knob by hand.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class SubmachineGuns
{
    /// <summary>
    /// Needs to precede Usher in the file, because Usher's initialiser takes Foot from it and
    /// static fields are filled in textual order.
    /// </summary>
    private static readonly BoxMagazine UsherMagazine = new(0, 0, 196, 33, 21, Lean: -56);

    /// <summary>In velvet and brass, balanced over its grip, and hardly heard.</summary>
    public static FirearmDesign Usher { get; } =
        new("Usher", DrawUsher)
        {
            Muzzle = new(0, 42, 420),
            Sight = new(0, 84, -40),
            Rail = new(Part.Frame, new(0, 71, 40)),
            MagazineFoot = UsherMagazine.Foot,
            ForeEnd = new(Part.Frame, new(0, 12, 226)),
            EyeRelief = 142,
            Port = new(20, 46, 56),
            MagazineWell = new(0, -104, -30),
            Butt = new(0, 16, -248),
            SupportHand = Grips.Cradling(new(0, 36, 186), 46, 52),
            ActionTravel = 50,
            IsSilenced = true,
            Recoil = 0.5f,
            Kick = new(0.02f, 1.6f, 1.2f, 0.08f),
            Reloading = Reload.InGrip(new(-30, 54, 96)),
        };

    private static void DrawUsher(Gunsmith smith)
    {
        var velvet = Of(0x7C1F2C, 0.7f);
        smith.Grip(Polymer, Brass.Shaded(0.8f));
        smith.Plate(Polymer, 30, 2, -92, 28, -40, 4, -24, 0, 84, 0, 120, 12, 232, 16, 238, 28);
        smith.Body(velvet, 3.2f, -112, 44, 28, 30, -98, 44, 40, 42, 140, 44, 40, 42, 150, 44, 40, 42);
        // A radius of 21.5 is just over half the body's height of 42, so the bands rise half a
        // unit above the velvet.
        smith.Hoops(Brass, 2, 44, -136, 186, 21.5f, 4);
        smith.Block(Recess, new(18.8f, 46, 56), new(3, 13, 46));
        // Slot for the cocking knob, z 40 to 104. From z 96 a rearward travel of 50 brings the
        // knob to 46, so a longer ActionTravel needs a longer slot.
        smith.Block(Recess, new(-19, 54, 72), new(2, 5, 64));
        smith.Pins(Brass, 30, 2.8f, -66, 20, 66, 10);
        smith.Body(Polymer, 3, 146, 36, 40, 42, 158, 34, 46, 50, 222, 35, 44, 46, 238, 40, 36, 36);
        smith.Row(Polymer.Shaded(0.5f), 7, 26, 160, 220, new(46.6f, 18, 4));
        // Ends at the Muzzle point, y 42 and z 420.
        smith.Silencer(Blued.Shaded(0.8f), Brass, 42, 240, 420, 19.5f);
        smith.Rail(64, -70, 140);

        // One of a mirrored pair. Each starts at z -96, within the body that reaches back to -112,
        // and ends 6 inside the butt plate, so both ends are hidden.
        smith.Wire(Brass, 4, 15, 40, -96, 15, 40, -236);
        smith.Wire(Brass, 4, -15, 40, -96, -15, 40, -236);
        smith.Carved(Polymer, 38, -230, 52, -232, -36, -250, -40, -250, 52);

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-40, 64, 84);
            smith.WingedPost(128, 68, 84, Brass);
        }

        using (smith.Moving(Part.Action))
        {
            // Reaches from x -31 to -19, touching the slot and covering the reload's hand point at
            // x -30.
            smith.Disc(Brass, 96, 54, 6, 12, 1.5f, x: -25);
            smith.Block(Bright, new(19.4f, 46, 60), new(3, 9, 32));
        }

        smith.Magazine(UsherMagazine, Blued, Brass);
    }
}
