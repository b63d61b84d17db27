/*
 * Defines a pump shotgun and the routine that draws it. The Stoker property holds anchors, recoil
 * and a shell-by-shell reload; DrawStoker builds receiver, sights, barrel with its shield, stock,
 * pump and one loose shell on the Gunsmith. Repeated details such as the shield's holes and the
 * pump's ribs are computed as flat lists of numbers, whose grouping and order must match what Pins
 * and Body expect. Coordinates in the property and the drawing are kept equal by hand.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Shotguns
{
    /// <summary>
    /// No rail is drawn, so the Rail anchor sits at y 63, just above the receiver, whose top is 31
    /// + 62 / 2 = 62.
    /// </summary>
    public static FirearmDesign Stoker { get; } =
        new("Stoker", DrawStoker)
        {
            Muzzle = new(0, 46, 610),
            Sight = new(0, 82, 4),
            Rail = new(Part.Frame, new(0, 63, 70)),
            MagazineFoot = new(Part.Frame, new(0, 30, 108)),
            EyeRelief = 160,
            Port = new(20, 42, 120),
            MagazineWell = new(0, 14, 130),
            Butt = new(0, 4, -280),
            SupportHand = Grips.Cradling(new(0, 16, 325), 48, 46),
            ActionTravel = 76,
            IsPumped = true,
            Recoil = 2.8f,
            Kick = new(0.08f, 9, 3, 0.32f),
            Reloading = Reload.Shell,
        };

    private static void DrawStoker(Gunsmith smith)
    {
        var (nickel, hull) = (Of(0x8C9096, 0.36f, 0.7f), Satin(0x8E1E1B));
        smith.Grip(Polymer, Blued);
        smith.Body(nickel, 5, -46, 20, 28, 36, -22, 27, 35, 54, 6, 31, 36, 62, 190, 31, 36, 62);
        smith.Block(Recess, new(17.6f, 42, 122), new(2, 20, 72));
        smith.Block(Recess, new(0, 0.4f, 134), new(22, 2, 84));
        smith.Pins(Brass, 36, 3, -6, 14, 72, 12);
        smith.Row(nickel.Shaded(0.6f), 12, 61.6f, 30, 180, new(14, 1.4f, 5));
        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(4, 60, 82, 7);
            // Stands at the middle of the ramp drawn later, whose flat top runs from z 586 to 602
            // at y 70.
            smith.Post(594, 70, 82);
        }

        // The shell holder takes the place of a magazine foot and belongs to the frame, as the
        // MagazineFoot anchor does.
        using (smith.Removable(Piece.MagazineFoot))
        {
            smith.ShellHolder(hull, 4);
        }

        smith.Rod(Blued, 46, 190, 610, 12);
        smith.Bore(new(0, 46, 610), 9);
        smith.Body(Blued.Shaded(0.75f), 2.4f, 196, 50, 31, 28, 470, 50, 31, 28);
        // Eleven z, y pairs flattened into one list. Holes run from z 216 to 216 + 23.5 * 10 =
        // 451, inside the shield's 196 to 470; a larger count or pitch must stay below 470.
        smith.Pins(
            Recess,
            29.8f,
            4.5f,
            [.. Enumerable.Range(0, 11).SelectMany(i => new float[] { 216 + 23.5f * i, 52 })]
        );
        smith.Rod(Blued, 17, 190, 560, 12.5f);
        smith.Rod(Brass, 17, 560, 574, 13.5f);
        smith.Plate(Polymer, 28, 4, 528, 4, 544, 4, 544, 58, 528, 58);
        smith.Plate(Blued, 9, 1, 570, 56, 586, 70, 602, 70, 604, 56);

        smith.Carved(Walnut, 36, -38, 38, -38, 4, -110, -4, -190, -52, -264, -74, -264, 36, -140, 42, -100, 32);
        smith.Carved(Polymer, 39, -260, 40, -260, -78, -282, -82, -282, 40);
        using (smith.Moving(Part.Action))
        {
            // Seventeen groups of z, centre height, width and height. Even ribs are 48 by 46, odd
            // ones 44 by 42, since i % 2 * 4 takes off 0 or 4; z runs from 284 to 404.
            var ribs = Enumerable
                .Range(0, 17)
                .SelectMany(i => new float[] { 284 + 7.5f * i, 16, 48 - i % 2 * 4, 46 - i % 2 * 4 });
            // The plain end sections at 268 and 422 bracket the ribs, so z keeps rising through
            // the whole list.
            smith.Body(Walnut, 2.6f, [268, 17, 38, 38, .. ribs, 422, 17, 38, 38]);
            smith.Block(Bright, new(18, 42, 130), new(2, 15, 52));
        }

        // Last on purpose: the scope lasts until the method returns, and anything after it would
        // move with the shell.
        using var shell = smith.Moving(Part.Magazine);
        smith.Rod(hull, 14, 112, 164, 9.5f);
        smith.Rod(Brass, 14, 100, 112, 10.2f);
    }
}
