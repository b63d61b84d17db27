/*
 * Registers line drawings as vector sprites in the current resources, where they are found under
 * "Gui/Hints/" plus their name. Install has to run before anything asks for one of them.
 */
using Engine.Mathematics;
using Engine.Ui;

namespace Legacy.Arcade;

/// <summary>The pictures beside the hints, by the names that the list of hints has for them.</summary>
internal static class HintPictures
{
    private const string Folder = "Gui/Hints/";

    private static readonly Color Gold = Color.Hex(0xFFD24A);

    /// <summary>
    /// The lines are SVG path data on a grid of 64 by 64, so coordinates have to stay within 0 to
    /// 64. An SVG arc that ends exactly where it begins draws nothing, so a full circle ends 0.1
    /// beside its start, as from 22 to 22.1, and Z closes the gap.
    /// </summary>
    private static readonly (string Name, string[] Lines)[] Drawings =
    [
        ("drill", ["M8 20 H34 V36 H26 V50 H18 V36 H8 Z", "M34 28 H44", "M44 24 L58 28 L44 32 Z"]),
        ("bag", ["M14 24 H50 L56 54 H8 Z", "M24 24 V16 Q32 8 40 16 V24", "M32 32 V46", "M26 39 H38"]),
        (
            "friends",
            [
                "M22 14 A7 7 0 1 0 22.1 14 Z",
                "M10 52 V38 Q22 28 34 38 V52",
                "M44 18 A6 6 0 1 0 44.1 18 Z",
                "M40 34 Q50 32 56 40 V52",
            ]
        ),
        ("shield", ["M32 8 L54 16 V32 Q52 48 32 58 Q12 48 10 32 V16 Z", "M32 18 V46"]),
        ("heart", ["M32 54 L12 32 Q6 18 18 14 Q28 12 32 24 Q36 12 46 14 Q58 18 52 32 Z"]),
        ("eye", ["M6 32 Q32 8 58 32 Q32 56 6 32 Z", "M32 23 A9 9 0 1 0 32.1 23 Z"]),
        ("clock", ["M32 8 A24 24 0 1 0 32.1 8 Z", "M32 18 V32 L42 40"]),
    ];

    public static void Install()
    {
        foreach (var (name, lines) in Drawings)
        {
            Resources.Current.Add(
                Folder + name,
                new VectorSprite
                {
                    Grid = new(64),
                    Paths = [.. lines.Select(line => new VectorPath(line, 3.5f) { Color = Gold })],
                }
            );
        }
    }
}
