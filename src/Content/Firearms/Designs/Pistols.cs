/*
 * Describes two pistols that share one drawing. Draw builds frame, slide, sights and magazine in
 * the paints it is given. Porter uses it as it is, while Clerk copies Porter's record, changes
 * what differs and adds a silencer once Draw is done.
 */
using Content.Geometry;
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Pistols
{
    public static FirearmDesign Porter { get; } =
        new("Porter", smith => Draw(smith, Bright, Walnut))
        {
            Muzzle = new(0, 27, 156),
            Sight = new(0, 48, -26),
            Rail = new(Part.Action, new(0, 41, 0)),
            MagazineFoot = new(Part.Magazine, new(0, -101, -29), 16) { Scale = new(1, 1, 0.6f) },
            EyeRelief = 270,
            Port = new(12, 36, 50),
            MagazineWell = new(0, -100, -29),
            SupportHand = Grips.Cupping(),
            ActionTravel = 36,
            Recoil = 1.7f,
            Kick = new(0.046f, 11, 2.5f, 0.11f),
            Reloading = Reload.InGrip(new(-4, 34, -8)),
        };

    /// <summary>
    /// Reads Porter, so it must stay below it. Whatever is not named here is Porter's, among it the
    /// sight, the port and the reload. The name must differ, because Arsenal keys its models by it.
    /// </summary>
    public static FirearmDesign Clerk { get; } =
        Porter with
        {
            Name = "Clerk",
            Draw = smith =>
            {
                // Calls the static method, not the property being set. Its scopes are closed when
                // it returns, so the rods that follow belong to the frame and stay put while the
                // slide moves.
                Draw(smith, Blued, Polymer);
                smith.Rod(Polymer, 27, 160, 290, 15.5f);
                // Starts at 154, clear of the slide's end at 152, and covers the shorter barrel's
                // mouth at 156.
                smith.Rod(Brass, 27, 154, 166, 13);
                smith.Bore(new(0, 27, 290), 5);
            },
            Muzzle = new(0, 27, 290),
            IsSilenced = true,
            Recoil = 1.2f,
            Kick = new(0.032f, 7.5f, 1.5f, 0.14f),
        };

    private static void Draw(Gunsmith smith, Paint slide, Paint grip)
    {
        smith.Grip(grip, Blued);
        smith.Plate(Blued.Shaded(0.8f), 25, 2, -48, 12, -44, 5, -26, -2, 84, -1, 138, 2, 142, 15, -34, 15);
        smith.Row(Recess, 3, 5, 94, 134, new(25.4f, 4, 5));
        smith.Plate(Brass, 29, 0.8f, 22, 8, 48, 7, 50, 12, 22, 13);
        smith.Pins(Bright, 25, 2, -24, 7, 64, 7);
        smith.Plate(Blued, 7, 1, -36, 14, -46, 28, -42, 33, -33, 26);
        smith.Rod(Brass, 27, 40, 156, 7);
        smith.Bore(new(0, 27, 156), 4.6f);
        using (smith.Moving(Part.Action))
        {
            smith.Plate(slide, 26, 4, -36, 15, -32, 41, 148, 41, 152, 36, 152, 18, 146, 15);
            smith.Row(slide.Shaded(0.45f), 7, 27, -24, 12, new(26.4f, 16, 2));
            smith.Row(slide.Shaded(0.45f), 4, 27, 112, 134, new(26.4f, 16, 2));
            smith.Block(Recess, new(5, 36.4f, 52), new(16.6f, 10, 34), 2);
            using var sights = smith.Removable(Piece.Sights);
            smith.Notch(-26, 40, 48);
            smith.Post(140, 40, 48);
        }

        // Still open when the foot is drawn, so the foot goes with the magazine, yet can be left
        // off alone.
        using var magazine = smith.Moving(Part.Magazine);
        smith.Plate(Bright, 20, 1.5f, -17, 0, -45, -97, -13, -105, 16, -4);
        using var foot = smith.Removable(Piece.MagazineFoot);
        smith.Plate(Polymer, 31, 2.5f, -55, -93, -57, -101, -2, -117, -1, -108);
    }
}
