/*
 * Supplies the reserve faces for emoji, Arabic, Hebrew, Thai and Devanagari, the first from a font
 * file in the repository and the others from a system package.
 */
using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>What players write to each other besides the game's own languages.</summary>
[Package("FurtherFonts")]
internal static class FurtherFaces
{
    public static Entry<FontFace> Emoji { get; } =
        new(() =>
            new()
            {
                Name = "NotoEmoji-Medium",
                Data = File.ReadAllBytes(Repository.PathOf("src/Content/Ui/Fonts/NotoEmoji-Medium.ttf")),
            }
        );
    public static Entry<FontFace> Arabic { get; } = new(() => Noto("Arabic"));
    public static Entry<FontFace> Hebrew { get; } = new(() => Noto("Hebrew"));
    public static Entry<FontFace> Thai { get; } = new(() => Noto("Thai"));
    public static Entry<FontFace> Devanagari { get; } = new(() => Noto("Devanagari"));

    /// <summary>
    /// The script becomes part of the file name, as "Thai" gives NotoSansThai-Medium.ttf, so it has
    /// to be spelt as the package spells it.
    /// </summary>
    private static FontFace Noto(string script) =>
        FontFace.FromSystem($"NotoSans{script}-Medium.ttf", "fonts-noto-extra");
}
