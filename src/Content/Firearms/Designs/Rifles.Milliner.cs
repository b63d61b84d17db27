/*
 * Describes a silenced rifle and builds its model. The Milliner property gathers the handling
 * figures and anchor points, and names DrawMilliner as the routine that shapes frame, silencer,
 * wire stock and magazine on the Gunsmith it is given. Sights and action are drawn inside using
 * blocks, so whatever is added within those braces belongs to the removable piece or the moving
 * part, and everything outside them stays with the frame. MillinerMagazine is shared by the foot
 * anchor, the reload and the last drawing call.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Rifles
{
    /// <summary>
    /// Keep this above Milliner, whose initialiser reads it; placed below, it would still hold its
    /// default value at that moment. Its first figure, 122, matches the z of MagazineWell.
    /// </summary>
    private static readonly BoxMagazine MillinerMagazine = new(122, 6, 142, 46, 21, Lean: 8, Curve: 30);

    /// <summary>Slight and quiet: bone and ribbon about a long silencer, on a stock bent from hat wire.</summary>
    public static FirearmDesign Milliner { get; } =
        new("Milliner", DrawMilliner)
        {
            Muzzle = new(0, 44, 560),
            Sight = new(0, 92, -12),
            Rail = new(Part.Frame, new(0, 71, 60)),
            MagazineFoot = MillinerMagazine.Foot,
            ForeEnd = new(Part.Frame, new(0, 22, 338)),
            EyeRelief = 140,
            Port = new(18, 46, 112),
            MagazineWell = new(0, -14, 122),
            Butt = new(0, 14, -262),
            SupportHand = Grips.Cradling(new(0, 38, 270), 42, 50),
            ActionTravel = 60,
            IsSilenced = true,
            Recoil = 0.7f,
            Kick = new(0.03f, 2.2f, 1.2f, 0.095f),
            Reloading = Reload.Magazine(MillinerMagazine, Grips.Pinching(new(-32, 54, 150))),
        };

    private static void DrawMilliner(Gunsmith smith)
    {
        var (bone, ribbon) = (Of(0xD8CCB2, 0.42f), Satin(0x8E2A46));
        smith.Grip(bone, Blued);
        smith.Plate(
            Blued.Shaded(0.75f),
            27,
            2,
            -46,
            28,
            -42,
            8,
            -24,
            0,
            90,
            0,
            94,
            -20,
            150,
            -12,
            154,
            12,
            186,
            16,
            186,
            28
        );
        smith.Body(Blued, 4, -56, 42, 24, 28, -44, 46, 32, 38, 190, 46, 32, 38);
        // At 33 wide against the body's 32, the ribbon stands half a unit proud on each side and
        // so stays visible.
        smith.Plate(ribbon, 33, 0.8f, -30, 38, 60, 38, 66, 44, -30, 44);
        smith.Block(Recess, new(15.6f, 46, 112), new(2, 13, 58));
        smith.Pins(Bright, 27, 2.6f, -28, 16, 60, 10, 170, 22);
        smith.Rail(64, -30, 188);

        smith.Body(bone, 2.8f, 188, 44, 34, 42, 204, 42, 42, 50, 300, 41, 39, 46, 344, 43, 36, 40, 352, 44, 30, 32);
        smith.Row(bone.Shaded(0.45f), 6, 50, 214, 336, new(43, 5, 12));
        smith.Silencer(Blued.Shaded(0.85f), ribbon, 44, 356, 560, 19);
        // A band with radius 19.6 over the silencer's 19, leaving 0.6 showing all round.
        smith.Rod(ribbon, 44, 372, 384, 19.6f);

        // The two wires are the whole link between frame and butt. They end at z -258 and -256,
        // inside the pad that begins at -252, so the pad doesn't float.
        smith.Wire(Bright, 4.5f, 0, 50, -52, 0, 54, -90, 0, 56, -258);
        smith.Wire(Bright, 4.5f, 0, 22, -46, 0, 10, -90, 0, -30, -180, 0, -52, -256);
        // Spans y 44 to 66, enclosing the upper wire, which runs between y 54 and 56 here.
        smith.Carved(bone, 26, -96, 66, -92, 46, -200, 44, -210, 66);
        smith.Carved(Polymer, 32, -252, 62, -252, -60, -266, -62, -266, 62);

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-12, 68, 92);
            smith.WingedPost(180, 68, 92, Blued);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 4, -14, 54, 152, -32, 54, 150);
            // Knob on the outer end of the handle wire; the reload's pinching grip is aimed at the
            // same point, (-32, 54, 150), so move them together.
            smith.Disc(bone, 150, 54, 6, 6, 1.5f, x: -34);
            smith.Block(Bright, new(16, 46, 118), new(2, 10, 42));
        }

        smith.Magazine(MillinerMagazine, Blued, ribbon);
    }
}
