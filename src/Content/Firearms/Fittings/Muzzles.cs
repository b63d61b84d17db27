/*
 * Builds, once, a table of named drawing routines for silencers, brakes, hiders and chokes. The
 * origin is the end of the barrel and z grows away from the shooter, so shapes that start at a
 * negative z reach back over the barrel and cover the joint, while the rest goes on from it.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

/// <summary>What is screwed onto a muzzle.</summary>
internal static class Muzzles
{
    public static IReadOnlyDictionary<string, Fitting> All { get; } =
        new Dictionary<string, Fitting>
        {
            ["HushTube"] = new(smith =>
            {
                smith.Silencer(Polymer, Satin(0x7C8A4A), 0, 0, 130, 16);
            }),
            ["HeavyHushTube"] = new(smith =>
            {
                smith.Silencer(Blued.Shaded(0.8f), Brass, 0, 0, 190, 21);
                smith.Hoops(Blued.Shaded(0.5f), 5, 0, 36, 160, 21.8f, 5);
            }),
            ["ThreePortBrake"] = new(smith =>
            {
                smith.Rod(Bright, 0, -10, 4, 12);
                smith.Brake(Bright, 0, 0, 56, 15, 3, 6);
            }),
            ["SlotHider"] = new(smith =>
            {
                smith.Rod(Blued, 0, -10, 14, 12);
                foreach (var side in (int[])[-1, 1])
                {
                    // Mirrors y alone, giving a prong above and one below. The two blocks after
                    // the loop are the prongs at the sides, and the slots are what stays open
                    // between the four.
                    smith.Plate(Blued, 5, 1, 10, 9 * side, 10, 4 * side, 60, 5 * side, 64, 12 * side, 22, 13 * side);
                }

                smith.Block(Blued, new(9, 0, 36), new(5, 9, 50));
                smith.Block(Blued, new(-9, 0, 36), new(5, 9, 50));
            }),
            ["CrownMuzzle"] = new(smith =>
            {
                smith.Rod(Brass, 0, -10, 18, 14);
                smith.Body(Brass, 2, 16, 0, 28, 28, 28, 0, 35, 35, 34, 0, 33, 33);
                smith.Bore(new(0, 0, 34), 8);
            }),
            ["TightChoke"] = new(smith =>
            {
                smith.Body(Bright, 2, -12, 0, 30, 30, 10, 0, 30, 30, 36, 0, 23, 23, 42, 0, 23, 23);
                smith.Row(Recess, 3, 0, -8, 10, new(30.6f, 3, 3));
                smith.Bore(new(0, 0, 42), 7);
            }),
            ["WideChoke"] = new(smith =>
            {
                smith.Body(Copper, 2, -12, 0, 29, 29, 4, 0, 29, 29, 34, 0, 46, 30, 40, 0, 46, 30);
                // Reaches from z 38.9 to 40.3, so the dark mouth shows 0.3 in front of the body's
                // end at 40.
                smith.Block(Recess, new(0, 0, 39.6f), new(38, 15, 1.4f));
            }),
        };
}
