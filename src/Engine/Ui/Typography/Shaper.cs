/*
 * Wraps one HarfBuzz font and turns a run of characters into glyphs measured in ems. ShapedText
 * calls Shape once for each run and gets the glyphs appended to its own list, each with the index
 * of its character in the whole text. The font is set up once in the constructor; the buffer that
 * shaping writes to belongs to the thread, which lets several threads shape at once.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using HarfBuzzSharp;

namespace Engine.Ui;

/// <summary>Turns characters into the glyphs of one face. Any thread may use it.</summary>
internal sealed partial class Shaper
{
    /// <summary>
    /// Keeps one Language for each code, so that shaping does not make a new one every time.
    /// </summary>
    private static readonly ConcurrentDictionary<string, Language> Languages = new();

    // Without ligatures the caret can stand between any two letters, and spaced titles stay even.
    private static readonly Feature[] Features =
    [
        Feature.Parse("-liga"),
        Feature.Parse("-calt"),
        Feature.Parse("tnum"),
    ];

    /// <summary>
    /// Shared by all shapers on a thread, so its contents hold only until the next call of Shape.
    /// </summary>
    [ThreadStatic]
    private static HarfBuzzSharp.Buffer? _scratch;

    private readonly HarfBuzzSharp.Font _font;
    private readonly float _emsPerUnit;

    public unsafe Shaper(byte[] data, int index)
    {
        fixed (byte* bytes = data)
        {
            // The bytes are pinned only inside this block, so the blob must take a copy. HarfBuzz
            // counts references, which is why the font outlives the disposed blob and face.
            using var blob = new Blob((nint)bytes, data.Length, MemoryMode.Duplicate);
            using var face = new Face(blob, index);
            _font = new HarfBuzzSharp.Font(face);
            _emsPerUnit = 1f / face.UnitsPerEm;
        }
    }

    public bool Has(int codePoint) => _font.TryGetNominalGlyph(codePoint, out _);

    /// <summary>
    /// Adds the glyphs of the characters from <paramref name="start"/> to <paramref name="end"/>, in the characters' order.
    /// </summary>
    public unsafe void Shape(
        FontFace face,
        ReadOnlySpan<char> text,
        int start,
        int end,
        bool isLeftward,
        in TextOptions options,
        List<Glyph> glyphs
    )
    {
        var buffer = _scratch ??= new HarfBuzzSharp.Buffer();
        buffer.ClearContents();
        // Passing the whole text lets the shaper see the neighbours of the run, and makes the
        // clusters indices into the text instead of the run.
        buffer.AddUtf16(text, start, end - start);
        buffer.Direction = isLeftward ? HarfBuzzSharp.Direction.RightToLeft : HarfBuzzSharp.Direction.LeftToRight;
        buffer.Language = Languages.GetOrAdd(options.Language, static code => new Language(code));
        // Fills in only what is still unset, here the script.
        buffer.GuessSegmentProperties();
        fixed (Feature* features = Features)
        {
            // Tabular figures must stay last in Features, because leaving them out means passing a
            // count of 2 instead of 3.
            Shape(_font.Handle, buffer.Handle, features, options.HasTabularFigures ? 3u : 2u);
        }

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var place = 0; place < infos.Length; place++)
        {
            // HarfBuzz returns a leftward run from left to right, so it is read from the back: of
            // four glyphs, the first one added is number 3.
            var i = isLeftward ? infos.Length - 1 - place : place;
            // HarfBuzz counts y upwards, places count it downwards.
            var offset = new Vector2(places[i].XOffset, -places[i].YOffset) * _emsPerUnit;
            glyphs.Add(
                new Glyph(
                    face,
                    (ushort)infos[i].Codepoint,
                    (int)infos[i].Cluster,
                    places[i].XAdvance * _emsPerUnit,
                    offset
                )
            );
        }
    }

    /// <summary>The binding's own method allocates on every call.</summary>
    [LibraryImport("libHarfBuzzSharp", EntryPoint = "hb_shape")]
    private static unsafe partial void Shape(nint font, nint buffer, void* features, uint featureCount);
}
