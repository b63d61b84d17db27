/*
 * Puts together the fonts of the interface, each from one or two main faces and a list of reserves
 * for other scripts. Inter and Narrow load single faces from system packages, and Of joins them
 * with an East Asian face into a Font. Regular, Medium and SemiBold share the entry Bold as their
 * bold counterpart, while Bold and Title have none.
 */
using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>
/// The game's type. Each font writes all nine languages, since a player's name may be in any of them; the language of
/// the interface chooses between the regional forms.
/// </summary>
[Package("Fonts")]
internal static class Fonts
{
    public static Entry<FontFace> InterRegular { get; } = new(() => Inter("Regular"));
    public static Entry<FontFace> InterMedium { get; } = new(() => Inter("Medium"));
    public static Entry<FontFace> InterSemiBold { get; } = new(() => Inter("SemiBold"));
    public static Entry<FontFace> InterBold { get; } = new(() => Inter("Bold"));
    public static Entry<FontFace> Narrow { get; } =
        new(() => FontFace.FromSystem("NotoSans-ExtraCondensedExtraBold.ttf", "fonts-noto-extra"));

    public static Entry<Font> Bold { get; } = new(() => Of(null, EastAsianFaces.Bold, InterBold));

    /// <summary>For sentences.</summary>
    public static Entry<Font> Regular { get; } = new(() => Of(Bold, EastAsianFaces.Regular, InterRegular));

    /// <summary>
    /// The East Asian faces come in two weights, so Medium borrows Regular and SemiBold borrows
    /// Bold.
    /// </summary>
    public static Entry<Font> Medium { get; } = new(() => Of(Bold, EastAsianFaces.Regular, InterMedium));
    public static Entry<Font> SemiBold { get; } = new(() => Of(Bold, EastAsianFaces.Bold, InterSemiBold));

    /// <summary>Narrow and heavy, for capitals.</summary>
    public static Entry<Font> Title { get; } = new(() => Of(null, EastAsianFaces.Bold, Narrow, InterBold));

    private static FontFace Inter(string weight) => FontFace.FromSystem($"Inter-{weight}.otf", "fonts-inter");

    /// <summary>
    /// The main faces are resolved at once through Value, in the order given; the reserves are
    /// handed on as references. A null bold leaves the font without a bold counterpart.
    /// </summary>
    private static Font Of(Entry<Font>? bold, Entry<FontFace> eastAsian, params Entry<FontFace>[] faces) =>
        new()
        {
            Faces = Array.ConvertAll(faces, face => face.Value),
            Reserves =
            [
                eastAsian.Reference,
                FurtherFaces.Emoji.Reference,
                FurtherFaces.Arabic.Reference,
                FurtherFaces.Hebrew.Reference,
                FurtherFaces.Thai.Reference,
                FurtherFaces.Devanagari.Reference,
            ],
            Bold = bold?.Value,
        };
}
