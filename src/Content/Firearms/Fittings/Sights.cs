/*
 * Builds, once, a table of named sights, each pairing a drawing routine with the Line along which
 * one looks. The two are linked by their numbers alone: the height in Line repeats the y at which
 * the bead, dot, eyepiece or tube is drawn, so moving one without the other puts the eye off the
 * mark. Relief is counted back from the foot, not from the rear of the sight.
 */
using static Content.Characters.Surfaces;
using static Content.Firearms.Gunsmith;

namespace Content.Firearms;

/// <summary>What is clamped on to aim by. Each is known by what one sees through it.</summary>
internal static class Sights
{
    private const uint Ember = 0xFFB347;
    private const uint Ruby = 0xFF2A1A;

    public static IReadOnlyDictionary<string, Fitting> All { get; } =
        new Dictionary<string, Fitting>
        {
            ["BrassBead"] = new(smith =>
            {
                smith.Plate(Blued, 18, 1, -34, 0, 44, 0, 40, 5, -30, 5);
                smith.Plate(Blued, 24, 0.6f, -34, 4, -26, 4, -28, 11, -32, 11);
                smith.Plate(Brass, 2, 0, -35, 4, -34, 4, -34, 11, -35, 11);
                smith.Plate(Blued, 5, 0.6f, 30, 4, 42, 4, 39, 13, 35, 13);
                // Centred on y 15, the height in Line; it sinks into the post, whose top is at 13.
                smith.Knob(Brass, new(0, 15, 36), 2.6f);
            })
            {
                Line = (15, 300),
            },
            ["LanternDot"] = new(smith =>
            {
                smith.Plate(Blued, 24, 1.5f, -24, 0, 26, 0, 22, 9, -20, 9);
                foreach (var x in (int[])[-16, 16])
                {
                    smith.Block(Brass, new(x, 26, 4), new(3, 36, 12));
                    smith.Block(Blued, new(x, 8, 0), new(6, 8, 38));
                }

                // Starts at 43, just under the tops of the side plates at 44, so the hood closes
                // the frame.
                smith.Plate(Brass, 36, 1, -4, 43, 12, 43, 8, 49, 0, 49);
                smith.Block(Brass, new(0, 8, 4), new(34, 5, 14));
                smith.Pins(Bright, 24, 3, -10, 4, 14, 4);
                smith.Dot(Ember, 6, 26, 1.3f);
                smith.Halo(Ember, 6, 26, 3.4f, 0.25f);
            })
            {
                Line = (26, 280),
            },
            ["HaloReflex"] = new(smith =>
            {
                smith.Plate(Polymer, 30, 2, -34, 0, 28, 0, 24, 10, -30, 12);
                // With an outer radius of 24 about y 32 it comes down to 8, into the neck drawn
                // from 8 to 12.
                smith.Ring(Polymer, 32, 2, 12, 21, 24);
                smith.Ring(Brass, 32, 12, 14, 21, 23);
                smith.Plate(Polymer, 20, 1, -8, 8, 16, 8, 13, 12, 0, 12);
                smith.Pins(Bright, 30, 3, -18, 5, 12, 5);
                smith.Disc(Brass, -18, 8, 5, 34, 1);
                smith.Halo(Ruby, 7, 32, 7, 0.35f);
                smith.Dot(Ruby, 7, 32, 0.9f);
            })
            {
                Line = (32, 250),
            },
            ["PrismSight"] = new(smith =>
            {
                smith.Plate(Polymer, 30, 2.5f, -26, 6, 36, 6, 40, 20, 40, 46, 22, 54, -20, 52);
                smith.Plate(Blued, 24, 1.5f, -30, 0, 38, 0, 34, 8, -26, 8);
                smith.Eyepiece(-46, 33, 19, Polymer, Satin(0x8E2A46), Ruby);
                smith.Rod(Polymer, 33, 36, 48, 21);
                // Ends 0.6 past the housing around it, or the glass would be hidden inside.
                smith.Rod(Of(0x3A1E2C, 0.08f, 0.4f), 33, 47, 48.6f, 17);
                smith.Disc(Blued, 8, 34, 9, 8, 1, x: 18);
                smith.Pins(Bright, 24, 3, -16, 4, 24, 4);
            })
            {
                Line = (33, 240),
            },
            ["LongGlass"] = new(smith => smith.Scope(-110, 0, 38, 220, Blued, Brass)) { Line = (38, 174) },
            ["DuskGlass"] = new(smith =>
            {
                smith.Scope(-120, 0, 42, 270, Of(0x4A2E38, 0.34f, 0.5f), Copper, Ember);
                smith.Lamp(Glowing(0xFF7A3C, 0.25f), 42, 152, 23);
            })
            {
                // The tube starts 120 behind the foot, which leaves the eye 64 behind the tube,
                // just as LongGlass has 174 - 110 = 64.
                Line = (42, 184),
            },
        };
}
