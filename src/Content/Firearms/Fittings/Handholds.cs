/*
 * Builds, once, a table of named drawing routines for foregrips, legs and grip sleeves. A routine
 * adds its shapes only when Draw is called with a Gunsmith. Foregrips and legs hang down from y 0,
 * while the sleeves use heights on the grip itself, so they need a ForeEnd left at its default,
 * the top of the grip.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

/// <summary>What goes under a fore-end, or over the grip of a firearm without one.</summary>
internal static class Handholds
{
    public static IReadOnlyDictionary<string, Fitting> All { get; } =
        new Dictionary<string, Fitting>
        {
            ["ShortForegrip"] = new(smith =>
            {
                // Spans y -6.5 to 2.5: it bites into what is above the foot and overlaps the grip,
                // which starts at -4.
                smith.Block(Blued, new(0, -2, 0), new(26, 9, 40));
                smith.Carved(Polymer, 28, -15, -4, 15, -4, 13, -58, 17, -70, -17, -70, -13, -58);
                smith.Row(Polymer.Shaded(0.5f), 1, -22, -16, 16, new(28.8f, 3, 26));
                smith.Row(Polymer.Shaded(0.5f), 1, -34, -16, 16, new(28.8f, 3, 26));
                smith.Row(Polymer.Shaded(0.5f), 1, -46, -16, 16, new(28.8f, 3, 26));
            }),
            ["AngledForegrip"] = new(smith =>
            {
                smith.Block(Blued, new(0, -2, 2), new(26, 9, 62));
                smith.Carved(Polymer, 30, -36, -4, 34, -4, 36, -14, 18, -46, 4, -46, -22, -14);
                smith.Pins(Brass, 30, 3, 18, -14);
            }),
            ["FoldingLegs"] = new(smith =>
            {
                smith.Block(Blued, new(0, -5, 0), new(34, 12, 26), 2);
                foreach (var side in (int[])[-1, 1])
                {
                    smith.Wire(Blued, 5, 14 * side, -8, 0, 62 * side, -150, 52);
                    // Starts where the upper leg ends. The side mirrors x alone, so both legs lean
                    // forward.
                    smith.Wire(Bright, 3.6f, 62 * side, -150, 52, 78 * side, -196, 68);
                    smith.Wire(Polymer, 7, 76 * side, -190, 66, 80 * side, -206, 72);
                }
            }),
            ["CorkGrip"] = new(smith =>
            {
                smith.Sleeve(Of(0xB98A58, 0.9f), -94, -16, 1.6f);
                smith.Sleeve(Brass, -98, -94, 1.9f);
                smith.Sleeve(Brass, -16, -13, 1.9f);
            }),
            ["RubberGrip"] = new(smith =>
            {
                smith.Sleeve(Of(0x222326, 0.9f), -98, -14, 1.2f);
                // Six ribs, from -90 to -30, each 6 high with 6 between; -18 itself is left out.
                for (var y = -90; y < -18; y += 12)
                {
                    smith.Sleeve(Of(0x33363B, 0.85f), y, y + 6, 2.2f);
                }
            }),
        };
}
