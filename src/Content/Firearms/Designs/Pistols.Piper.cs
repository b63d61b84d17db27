/*
 * Describes a pistol with a long magazine in its grip and draws it. Piper names the points and
 * DrawPiper the shapes: a still frame first, then the slide with its pipes and sights, then the
 * magazine. Rail and sights belong to the action, so they travel with the slide.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

internal static partial class Pistols
{
    /// <summary>
    /// Has to precede Piper, whose initialiser reads its foot.
    /// </summary>
    private static readonly BoxMagazine PiperMagazine = new(0, 0, 168, 31, 20, Lean: -48);

    /// <summary>A whole tune at one breath, out of a row of brass pipes.</summary>
    public static FirearmDesign Piper { get; } =
        new("Piper", DrawPiper)
        {
            Muzzle = new(0, 28, 214),
            Sight = new(0, 56, -28),
            Rail = new(Part.Action, new(0, 41, 0)),
            MagazineFoot = PiperMagazine.Foot,
            EyeRelief = 270,
            Port = new(13, 38, 52),
            MagazineWell = new(0, -100, -29),
            SupportHand = Grips.Cupping(),
            ActionTravel = 30,
            Recoil = 0.9f,
            Kick = new(0.024f, 4.5f, 3, 0.06f),
            Reloading = Reload.InGrip(new(-4, 38, -8)),
        };

    private static void DrawPiper(Gunsmith smith)
    {
        var (black, ivory) = (Gloss(0x1F2126), Of(0xE2D8C0, 0.4f));
        smith.Grip(ivory, black);
        smith.Plate(black, 26, 2, -48, 13, -44, 5, -26, -2, 84, -1, 176, 2, 182, 16, -34, 16);
        smith.Row(Recess, 4, 5, 94, 172, new(26.4f, 4, 6));
        smith.Pins(Brass, 26, 2.2f, -24, 7, 64, 7);
        smith.Rod(Blued, 28, 40, 190, 7);
        smith.Brake(black, 28, 178, 214, 15, 3, 4.6f);
        foreach (var (x, length) in (ReadOnlySpan<(float, float)>)[(-10.5f, 188), (10.5f, 188)])
        {
            smith.Rod(Brass, 9, 96, length, 4.5f, x);
        }

        using (smith.Moving(Part.Action))
        {
            smith.Plate(black, 26, 3, -36, 16, -32, 34, 172, 34, 176, 30, 176, 18, 170, 16);
            smith.Row(Brass, 6, 25, -28, 10, new(26.8f, 14, 2.4f));
            // Four pipes side by side, 6 apart and each 18 longer than the last, from 112 to 166,
            // so they end short of the slide's 176.
            foreach (var (x, to) in (ReadOnlySpan<(float, float)>)[(-9, 112), (-3, 130), (3, 148), (9, 166)])
            {
                smith.Rod(Brass, 38, -26, to, 3.6f, x);
                // A dark rod standing 0.4 out of the pipe makes its mouth; with a radius of 2.4
                // inside 3.6 it leaves a brass rim of 1.2.
                smith.Rod(Recess, 38, to - 1, to + 0.4f, 2.4f, x);
            }

            smith.Block(Recess, new(8, 36, 52), new(12, 10, 32), 2);
            using var sights = smith.Removable(Piece.Sights);
            smith.Notch(-28, 40, 56);
            smith.Post(158, 36, 56);
        }

        smith.Magazine(PiperMagazine, black, Brass);
    }
}
