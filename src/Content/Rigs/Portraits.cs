/*
 * Holds a vector picture for each named heister, written as path data on a 64 by 64 grid whose y
 * runs downwards. Bust supplies the suit, shirt and tie that they have in common, and each entry
 * adds a tie colour and its own head shapes. Of looks a figure up by name and falls back to the
 * person icon. The sprites are built together when the class is first initialised, so repeated
 * calls for one figure return the same object.
 */
using Content.Ui;
using Engine.Ui;
using static Content.Ui.Sketch;

namespace Content.Rigs;

/// <summary>A bust of each heister's figure in a suit and his own mask, on a grid of 64.</summary>
internal static class Portraits
{
    /// <summary>
    /// Two slanted shapes, mirrored about the middle line x = 32: the left one starts at 23 and the
    /// right one at 41. Both are closed and start with an absolute move, so discs can be appended
    /// to the string and filled in the same colour, as Tavrin's and Pemmer's masks do.
    /// </summary>
    private const string Eyes = "M23 24l7 2.5-1 3-5.5-1.5zM41 24l-7 2.5 1 3 5.5-1.5z";

    /// <summary>
    /// Within an entry the shapes run from back to front: large head shapes come first, then eyes
    /// and fine lines, which would be hidden if they were moved ahead. Keys must match the figure's
    /// name exactly, including case. Since entries are set by index, a repeated name would silently
    /// replace the earlier bust instead of throwing.
    /// </summary>
    private static readonly Dictionary<string, VectorSprite> Busts = new()
    {
        ["Tavrin"] = Bust(
            tie: 0xC8372F,
            Fill("M23 19C13 19 9 12 12 4c2 7 7 8 14 9zM41 19c10 0 14-7 11-15-2 7-7 8-14 9z", Bone),
            Fill("M32 10c9 0 14 4 13 15l-5 18H24l-5-18c-1-11 4-15 13-15z", 0xB8352E),
            Fill("M25 34h14c5 5 2 12-7 12s-12-7-7-12z", 0x7C1F1C),
            Fill(Eyes + Disc(28.5, 39, 1.5) + Disc(35.5, 39, 1.5), Ink),
            Line("M28.5 41c-3 9 10 9 7 0", Brass)
        ),
        ["Benvar"] = Bust(
            tie: 0x2EE6C5,
            Fill("M32 5c14 0 17 11 16 22 4 6 4 14 0 20l-6-9H20c-7-12-6-33 12-33z", 0x8A3520),
            Fill("M32 10c9 0 13 5 13 14 0 12-7 22-13 22S19 36 19 24c0-9 4-14 13-14z", Bone),
            Fill("M26 15l5 11-5 11-5-11z", 0xC8372F),
            Fill("M38 15l5 11-5 11-5-11z", 0x2B8FB0),
            Fill(Eyes, Ink),
            Fill("M27.5 39l4.5-1.5 4.5 1.5c-2 4-7 4-9 0z", 0xA8323C)
        ),
        ["Pemmer"] = Bust(
            tie: Brass,
            Fill("M20 21L14 6l15 7zM44 21l6-15-15 7z", 0x6B5647),
            Fill("M32 9c10 0 15 7 15 18 0 12-7 19-15 19s-15-7-15-19c0-11 5-18 15-18z", 0x94775F),
            Fill(Disc(32, 37, 6.5), 0xD9A08C),
            Fill(Eyes + Disc(29.5, 37, 1.6) + Disc(34.5, 37, 1.6), Ink),
            Fill("M26 44c-8-1-11-7-10-14 2 6 5 9 10 10zM38 44c8-1 11-7 10-14-2 6-5 9-10 10z", Bone)
        ),
        ["Ithel"] = Bust(
            tie: 0x8B6BD9,
            Fill(Disc(32, 27, 18) + Disc(32, 7, 3), Brass),
            Fill(Disc(32, 27, 15), Bone),
            Fill(Disc(25.5, 24, 2.6) + Disc(38.5, 24, 2.6), Ink),
            Line("M32 14v2.5M32 37.5V40M19 28h2M43 28h2M24 35l8-6 6 5", Ink)
        ),
        ["Oskel"] = Bust(
            tie: 0x1B2230,
            Fill("M21 36h22v9H21zM28 5h8v8h-8z", 0x8A4A26),
            Fill(Disc(32, 26, 17), 0xB5683A),
            Fill(Disc(32, 26, 10.5) + Disc(14.5, 26, 3.5) + Disc(49.5, 26, 3.5), Brass),
            Fill(Disc(32, 26, 8), 0x17383C),
            Line("M32 17v18M23 26h18M19 43.5h26", Brass)
        ),
        ["Ludrik"] = Bust(
            tie: 0x4C7A55,
            Fill("M18 45V21L32 7l14 14v24z", 0x7C4522),
            Fill("M22 29v-7l10-10 10 10v7z", Brass),
            Fill("M24 28v-4l6-6v10zM40 28v-4l-6-6v10zM25 42a7 7 0 0 1 14 0z", Ink),
            Fill("M26.5 41a5.5 5.5 0 0 1 11 0z" + Disc(22.5, 37, 2) + Disc(41.5, 37, 2), Bone),
            Line("M42 16L50 1M32 41l3-4", Brass)
        ),
        ["Sarrow"] = Bust(
            tie: Bone,
            Fill("M26 3h12l10 39H16z", 0x3A171B),
            Fill("M28 7h8l7 32H21z", Bone),
            Fill(Disc(27, 27, 2.2) + Disc(37, 27, 2.2), Ink),
            Line("M32 38L41 3M28 34h8", Brass),
            Fill("M36 10l6 1.5-1.6 5-6-1.5z", Brass)
        ),
        ["Quenby"] = Bust(
            tie: 0x2E7A86,
            Fill("M25 17C19 10 19 3 23 1c5 2 7 9 7 16zM36 16c0-9 3-16 9-15 7 1 10 7 9 13-3-5-8-5-11 3z", Bone),
            Fill("M25 13c-2-4-2-8-1-9 2 1 3 5 3 9zM38 12c1-6 4-9 7-8 2 1 4 3 5 5-5-1-8 2-9 5z", 0xC9745A),
            Fill("M32 13c10 0 14 6 13 15-1 11-7 18-13 18s-12-7-13-18c-1-9 3-15 13-15z", Bone),
            Fill(Eyes, Ink),
            Fill("M29 34h6l-3 3.5zM29.5 40h5v4h-5z", 0xC9745A),
            Line("M32 37v3M25 38c2 3 5 3 7 2 2 1 5 1 7-2", Ink)
        ),
    };

    /// <summary>Those who are no heisters share a plain outline.</summary>
    public static VectorSprite Of(string figure) => Busts.GetValueOrDefault(figure, Icons.Person);

    /// <summary>
    /// The head goes last, so that it overlaps the collar. The shirt's upper edge lies at y = 42
    /// between x = 25 and 39, and a head has to reach at least that far down or a gap shows at the
    /// neck. Sarrow's ends exactly there, while the others go on to 45 or 46. The tie hangs from y
    /// = 49 to the bottom edge at 64, so a head that reaches below 49 would begin to cover it.
    /// </summary>
    private static VectorSprite Bust(uint tie, params VectorPath[] head) =>
        new()
        {
            Grid = new(64),
            Paths =
            [
                Fill("M5 64c0-11 7-14 20-19h14c13 5 20 8 20 19z", Ink),
                Fill("M25 42h14l1 5-8 17-8-17z", Bone),
                Fill("M29.5 49h5l-1 3 1.5 6-3 6-3-6 1.5-6z", tie),
                .. head,
            ],
        };
}
