/*
 * Describes a pump shotgun loaded with single shells and draws it as masonry. The Mason property
 * sets the anchors, heavy recoil and shell reload, while DrawMason lays a granite frame, then
 * barrel and tube, stock, sights, and the moving pieces. Joints are made by laying slightly wider
 * dark or pale strips through a block, so their sizes depend on the block they cross. Here
 * Part.Magazine is one loose shell, and the MagazineFoot piece is a shell holder fixed to the
 * frame.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Shotguns
{
    /// <summary>Square as a wall, for single slugs: a granite frame, an eight-sided barrel, brick to hold on to.</summary>
    public static FirearmDesign Mason { get; } =
        new("Mason", DrawMason)
        {
            Muzzle = new(0, 48, 640),
            Sight = new(0, 88, -8),
            Rail = new(Part.Frame, new(0, 75, 70)),
            MagazineFoot = new(Part.Frame, new(0, 30, 108)),
            EyeRelief = 150,
            Port = new(22, 46, 120),
            MagazineWell = new(0, 14, 130),
            Butt = new(0, 4, -276),
            SupportHand = Grips.Cradling(new(0, 16, 318), 50, 46),
            ActionTravel = 80,
            IsPumped = true,
            Recoil = 2.9f,
            Kick = new(0.09f, 10, 2, 0.34f),
            Reloading = Reload.Shell,
        };

    private static void DrawMason(Gunsmith smith)
    {
        var (granite, brick, mortar) = (Of(0x7E7C78, 0.5f, 0.35f), Satin(0x8A3D2A), Satin(0xC9BDA6));
        smith.Grip(Polymer, Blued);
        smith.Plate(granite, 38, 3, -48, 44, -48, 18, -26, 0, 194, 0, 194, 68, -10, 68, -34, 56);
        // A seam 1.6 wide down the middle of the sloping rear. Its outer points lie a little
        // outside the frame's own corners, for example y 68.7 over 68, so the line stays visible.
        smith.Plate(granite.Shaded(0.45f), 1.6f, 0, -48.6f, 44, -34.5f, 56.8f, -10, 68.7f, -10, 60, -48.6f, 30);
        smith.Plate(granite.Shaded(0.45f), 33, 0, -34.6f, 56.8f, -33, 57.6f, -33, 50, -34.6f, 50);
        // Horizontal joint, 38.6 wide through a frame of 38, leaving 0.3 showing on each side.
        // With the one at y 46 it divides the wall into courses.
        smith.Row(granite.Shaded(0.45f), 1, 24, -40, 190, new(38.6f, 1.6f, 214));
        smith.Row(granite.Shaded(0.45f), 1, 46, -40, 190, new(38.6f, 1.6f, 214));
        smith.Row(granite.Shaded(0.45f), 3, 12, -30, 190, new(38.6f, 22, 1.6f));
        // The same three upright joints as the row below, over an equal span of 220 but moved 36
        // forward, which staggers them like laid brick. Each is 22 high, so centres at 12 and 35
        // fill y 1 to 23 and 24 to 46, between the courses.
        smith.Row(granite.Shaded(0.45f), 3, 35, 6, 226, new(38.6f, 22, 1.6f));
        smith.Block(Recess, new(18.6f, 46, 122), new(2, 21, 74));
        // Loading opening in the underside, z 92 to 176, long enough for the shell drawn from 100
        // to 164.
        smith.Block(Recess, new(0, 0.4f, 134), new(22, 2, 84));
        smith.Rail(68, -6, 150);

        smith.Octagon(Blued, 48, 194, 640, 15);
        smith.Bore(new(0, 48, 640), 9);
        smith.Rod(Blued, 17, 194, 590, 13);
        smith.Rod(granite, 17, 586, 604, 14.5f);
        // Clamp round both tubes: the lower one's underside is at 17 - 13 = 4 and the barrel's top
        // at 48 + 15 = 63, so y 4 to 64 encloses them.
        smith.Plate(granite, 30, 3, 556, 4, 574, 4, 574, 64, 556, 64);

        smith.Carved(granite.Shaded(0.6f), 26, -42, 42, -42, 20, -250, 16, -250, 42, -150, 30, -84, 28);
        smith.Carved(
            granite.Shaded(0.6f),
            30,
            -42,
            30,
            -44,
            8,
            -120,
            -14,
            -200,
            -64,
            -250,
            -70,
            -250,
            -46,
            -190,
            -38,
            -110,
            6
        );
        smith.Carved(brick, 38, -244, 44, -244, -74, -262, -78, -262, 44);
        smith.Carved(Polymer, 40, -260, 44, -260, -78, -278, -80, -278, 44);

        using (smith.Removable(Piece.Sights))
        {
            smith.Peep(-8, 70, 88, 7);
            smith.WingedPost(618, 62, 88, Blued);
        }

        using (smith.Removable(Piece.MagazineFoot))
        {
            smith.ShellHolder(granite.Shaded(0.5f), 3);
        }

        using (smith.Moving(Part.Action))
        {
            // The brick grip is drawn with the bolt, so both slide together when pumped.
            // SupportHand, at y 16 and z 318, lies within it; keep it there if the grip changes.
            smith.Plate(brick, 50, 5, 252, -6, 402, -6, 408, 10, 408, 32, 252, 32);
            smith.Row(mortar, 1, 13, 252, 408, new(50.6f, 2, 150));
            smith.Row(mortar, 3, 3, 266, 420, new(50.6f, 17, 2));
            // Upper mortar joints, shifted 26 back from the lower ones to break the bond. At 17
            // high they stop just short of the bed joint at y 13.
            smith.Row(mortar, 3, 23, 240, 394, new(50.6f, 17, 2));
            smith.Block(Bright, new(19, 46, 130), new(2, 16, 54));
        }

        // Stays open to the end of the method, so it must follow all the fixed parts. The shell is
        // centred at y 14, the height of MagazineWell.
        using var shell = smith.Moving(Part.Magazine);
        smith.Rod(Satin(0x3A4A5C), 14, 112, 164, 9.5f);
        smith.Rod(Brass, 14, 100, 112, 10.2f);
    }
}
