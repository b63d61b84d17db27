using System.Text;
using Content.Baking;
using Engine.Ui;

namespace Content.Ui;

/// <summary>The system's Chinese, Japanese and Korean font, cut down to the characters in everyday use.</summary>
[Package("EastAsianFonts")]
internal static class EastAsianFaces
{
    /// <summary>The two-byte codes of the national standards, by code page and range of first bytes.</summary>
    private static readonly (int CodePage, int FirstLead, int LastLead, int FirstTrail)[] Standards =
    [
        (936, 0xA1, 0xF7, 0xA1), // GB 2312
        (51932, 0xA1, 0xF4, 0xA1), // JIS X 0208
        (949, 0xA1, 0xC8, 0xA1), // KS X 1001 without its hanja
        (950, 0xA4, 0xC5, 0x40), // The frequent traditional characters of Big5
    ];

    /// <summary>Punctuation, kana, all modern hangul, and the full- and half-width forms.</summary>
    private static readonly (int First, int Last)[] Blocks =
    [
        (0x3000, 0x30FF),
        (0x3131, 0x318E),
        (0xAC00, 0xD7A3),
        (0xFF01, 0xFF9F),
    ];

    public static Entry<FontFace> Regular { get; } = new(() => Bake("Regular"));
    public static Entry<FontFace> Bold { get; } = new(() => Bake("Bold"));

    private static FontFace Bake(string weight)
    {
        var whole = FontFace.FromSystem($"NotoSansCJK-{weight}.ttc", "fonts-noto-cjk");
        var data = BakeCache.Shared.Get(
            whole.Name,
            ["src/Content/Ui/Fonts"],
            whole.Data,
            () => FontSubset.Cut(whole, Characters())
        );
        return new FontFace { Name = whole.Name, Data = data };
    }

    private static IEnumerable<int> Characters() =>
        Blocks
            .SelectMany(block => Range(block.First, block.Last))
            .Concat(
                from standard in Standards
                let encoding = CodePagesEncodingProvider.Instance.GetEncoding(standard.CodePage)!
                from lead in Range(standard.FirstLead, standard.LastLead)
                from trail in Range(standard.FirstTrail, 0xFE)
                select (int)encoding.GetString([(byte)lead, (byte)trail])[0]
            );

    private static IEnumerable<int> Range(int first, int last) => Enumerable.Range(first, last - first + 1);
}
