/*
 * Models a heavy shotgun fed from a keg slung under its frame. The Brewer property provides the
 * anchors, strong recoil and reload, and DrawBrewer shapes the copper body, wooden furniture,
 * sights and action before opening the magazine scope for the keg. That scope, and the hoop scope
 * nested in it, run to the end of the method, so frame details must be drawn earlier. The reload's
 * cradling hand is placed by separate numbers that have to follow the keg.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Shotguns
{
    /// <summary>A kettle on a barrel: copper above, and nine shells in a keg below.</summary>
    public static FirearmDesign Brewer { get; } =
        new("Brewer", DrawBrewer)
        {
            Muzzle = new(0, 48, 520),
            Sight = new(0, 98, -14),
            Rail = new(Part.Frame, new(0, 78, 70)),
            MagazineFoot = new(Part.Frame, new(-4, 40, 90)),
            EyeRelief = 205,
            Port = new(23, 52, 130),
            MagazineWell = new(0, 0, 150),
            Butt = new(0, 8, -268),
            SupportHand = Grips.Cradling(new(0, 34, 320), 48, 52),
            ActionTravel = 70,
            Recoil = 2.2f,
            Kick = new(0.066f, 7, 4, 0.24f),
            Reloading = Reload.Magazine(
                new(0, -1, -0.1f),
                Grips.Cradling(new(0, -46, 156), 88, 88),
                Grips.Pinching(new(-42, 60, 176))
            ),
        };

    private static void DrawBrewer(Gunsmith smith)
    {
        var (oak, hoop) = (Satin(0x9A6A38), Blued);
        smith.Grip(oak.Shaded(0.7f), Copper.Shaded(0.8f));
        smith.Plate(Blued.Shaded(0.8f), 34, 2.5f, -46, 32, -42, 6, -24, 0, 214, 0, 214, 32);
        // After the edge figure, the numbers come in fours: z, centre height, width and height. At
        // z -36 a centre of 50 and a height of 46 put the top at 73.
        smith.Body(Copper, 2.6f, -66, 46, 14, 16, -58, 48, 34, 36, -36, 50, 45, 46, 206, 50, 45, 46, 216, 50, 40, 42);
        // A narrow strap over the rounded rear. Its points at y 55, 67.5 and 74.5 ride just above
        // the body's top, which is 54, 66 and 73 at nearly the same z.
        smith.Plate(Brass, 6, 0.6f, -67, 55, -59, 67.5f, -36, 74.5f, -20, 74.5f, -20, 60, -60, 40);
        smith.Rod(Brass, 46, -69, -62, 9);
        smith.Hoops(Brass, 4, 50, -30, 210, 23.4f, 5);
        smith.Block(Recess, new(21, 52, 130), new(4, 20, 72));
        smith.Pins(Brass, 34, 3.4f, -26, 14, 62, 12, 200, 14);
        smith.Rail(71, -26, 180);

        smith.Body(oak, 2.8f, 216, 40, 44, 50, 232, 36, 50, 56, 400, 37, 46, 50, 414, 40, 40, 42);
        smith.Row(oak.Shaded(0.45f), 7, 28, 240, 396, new(51, 10, 5));
        smith.Rod(Blued, 48, 410, 496, 14);
        smith.Rod(Copper, 48, 430, 438, 16.5f);
        smith.Brake(Copper, 48, 486, 520, 18, 2, 9);

        smith.Carved(oak, 34, -42, 44, -40, 14, -108, -8, -184, -46, -252, -66, -252, 42, -146, 32, -84, 30);
        smith.Carved(Polymer, 38, -248, 44, -248, -68, -270, -70, -270, 44);

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-14, 74, 98, 9);
            // The base at 62 is the top of the barrel, centre 48 plus radius 14, so the post rests
            // on it.
            smith.WingedPost(474, 62, 98, Blued);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Wire(Bright, 6, -20, 60, 178, -44, 60, 176);
            smith.Block(Bright, new(21.6f, 52, 138), new(4, 14, 52));
        }

        using var keg = smith.Moving(Part.Magazine);
        // Neck between keg and frame. It reaches from y -13 to 13, overlapping the keg's top at -3
        // and the frame's underside at 0, so the keg doesn't appear to hang free.
        smith.Block(Blued, new(0, 0, 156), new(30, 26, 82));
        // Swells from 74 across at the ends to 90 at z 156, where the reload's cradling hand is
        // centred.
        smith.Body(oak, 2, 94, -48, 74, 74, 112, -48, 84, 84, 156, -48, 90, 90, 200, -48, 84, 84, 218, -48, 74, 74);
        using var hoops = smith.Removable(Piece.MagazineFoot);
        smith.Hoops(hoop, 2, -48, 78, 234, 43.4f, 9);
        // Plugs the front end, showing 6 beyond the wood at z 218; the next call does the same
        // behind z 94.
        smith.Rod(Brass, -48, 214, 224, 12);
        smith.Rod(Brass, -48, 88, 98, 12);
    }
}
