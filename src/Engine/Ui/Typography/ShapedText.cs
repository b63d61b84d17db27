/*
 * Turns a text, with or without tags, into characters, glyphs and widths in ems, then cuts it into
 * lines for any width. Shape must run first: it fills lists that run parallel, one entry per
 * character, and the glyph list, whose entries point back to characters by index. Break, Shorten
 * and WidthOf then only add up the advances, so a caller can try many widths after one shaping.
 * GlyphsOf finally hands out the glyphs of each line, turned round where the writing goes to the
 * left. Each call of Shape overwrites what the spans handed out before were showing.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>The characters from <paramref name="Start"/> up to <paramref name="End"/>, and their width in ems.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);

/// <summary>A text as glyphs, measured in ems, so that trying another size or width needs no new shaping.</summary>
internal sealed class ShapedText
{
    /// <summary>A rectangle that was given the text's own width must hold it despite rounding.</summary>
    private const float Tolerance = 0.002f;

    /// <summary>
    /// In characters. A last line of one or two is filled up to at least three where a break allows
    /// it.
    /// </summary>
    private const int LeastOnLastLine = 3;

    private readonly List<char> _characters = [];
    private readonly List<CharacterStyle> _styles = [];
    private readonly List<Color?> _outerColors = [];
    private readonly List<Glyph> _glyphs = [];
    private readonly List<float> _advances = [];
    /// <summary>
    /// Scratch for GlyphsOf, so that turning a line round leaves _glyphs in the order of the text.
    /// </summary>
    private readonly List<Glyph> _arranged = [];

    /// <summary>Which way each character goes; empty while all go to the right.</summary>
    private readonly List<byte> _levels = [];
    /// <summary>
    /// In ems. It is already part of the advances, so line widths take it off once for the last
    /// character.
    /// </summary>
    private float _letterSpacing;

    /// <summary>Without the tags.</summary>
    public ReadOnlySpan<char> Characters => CollectionsMarshal.AsSpan(_characters);

    public ReadOnlySpan<CharacterStyle> Styles => CollectionsMarshal.AsSpan(_styles);

    /// <summary>For each character; 0 for those that continue a cluster.</summary>
    public ReadOnlySpan<float> Advances => CollectionsMarshal.AsSpan(_advances);

    /// <summary>
    /// Its advance has no letter spacing, since it is taken before the spacing is added.
    /// </summary>
    public Glyph Ellipsis { get; private set; }

    public void Shape(ReadOnlySpan<char> source, in TextOptions options)
    {
        _glyphs.Clear();
        _letterSpacing = options.LetterSpacing;
        // Without a font nothing is read, so the text counts as empty and the return below keeps
        // options.Font from being used while null.
        Read(options.Font is null ? [] : source, options);
        CollectionsMarshal.SetCount(_advances, _characters.Count);
        CollectionsMarshal.AsSpan(_advances).Clear();
        if (_characters.Count == 0)
        {
            return;
        }

        var first = options.Font!.Faces[0];
        // The glyph list serves as scratch for the ellipsis and must be emptied again, or the
        // ellipsis would stand as a glyph of character 0.
        first.Shaper.Shape(first, "…", 0, 1, isLeftward: false, options, _glyphs);
        Ellipsis = _glyphs[0];
        _glyphs.Clear();
        // Must come before ShapeRuns, which splits runs by these directions.
        FindDirections();
        ShapeRuns(options);
        foreach (ref var glyph in CollectionsMarshal.AsSpan(_glyphs))
        {
            // Marks without an advance get no spacing, or they would push the next letter away.
            // Several glyphs of one character add up in its entry; the characters that continue a
            // cluster keep their 0.
            glyph = glyph with { Advance = glyph.Advance > 0 ? glyph.Advance + _letterSpacing : 0 };
            _advances[glyph.Character] += glyph.Advance;
        }
    }

    /// <summary>Those of one line, as they stand from left to right.</summary>
    /// <param name="line">Which.</param>
    /// <param name="next">The first glyph that no line before it has had; then the first that this one has not.</param>
    public ReadOnlySpan<Glyph> GlyphsOf(TextLine line, ref int next)
    {
        var glyphs = CollectionsMarshal.AsSpan(_glyphs);
        // Skips glyphs between the lines, such as the spaces trimmed from the end of the one
        // before. This works only if lines are asked for from first to last, with the same next.
        while (next < glyphs.Length && glyphs[next].Character < line.Start)
        {
            next++;
        }

        var first = next;
        while (next < glyphs.Length && glyphs[next].Character < line.End)
        {
            next++;
        }

        glyphs = glyphs[first..next];
        if (_levels.Count == 0)
        {
            return glyphs;
        }

        _arranged.Clear();
        _arranged.AddRange(glyphs);
        var arranged = CollectionsMarshal.AsSpan(_arranged);
        // The result lies in the shared scratch list and holds until the next call.
        WritingOrder.Arrange(arranged, CollectionsMarshal.AsSpan(_levels));
        return arranged;
    }

    /// <summary>Fills <paramref name="lines"/>. False if a word had to be split.</summary>
    public bool Break(float width, List<TextLine> lines)
    {
        lines.Clear();
        var text = Characters;
        // The chance is the latest index where a new line may begin. It needs no reset after a
        // break, because one that is not above start is ignored.
        var (start, chance, used, areWordsWhole) = (0, 0, 0f, true);
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                lines.Add(Line(start, i));
                (start, used) = (i + 1, 0);
                continue;
            }

            // The first character of a line never causes a break, so each line takes at least one
            // and the loop moves on. Characters without an advance are not split from their
            // cluster.
            var isInLine = i > start && _advances[i] > 0;
            chance = isInLine && LineBreaking.CanBreakBetween(text[i - 1], text[i]) ? i : chance;
            used += _advances[i];
            // A space may hang over the edge, since Line trims it. The spacing after the last
            // letter does not count either.
            if (isInLine && used - _letterSpacing > width + Tolerance && !LineBreaking.IsSpace(text[i]))
            {
                areWordsWhole &= chance > start;
                var end = chance > start ? chance : i;
                // Goes back to the break, as the characters after it belong to the new line. With
                // a chance at 6 and overflow at 9, the line ends at 6, i becomes 5 and the loop
                // goes on at 6 with nothing used.
                lines.Add(Line(start, end));
                (start, used, i) = (end, 0, end - 1);
            }
        }

        if (text.Length > 0)
        {
            // A text that ends in a line feed gets an empty last line here.
            lines.Add(Line(FillLastLine(start, lines), text.Length));
        }

        return areWordsWhole;
    }

    /// <summary>As much of the paragraph from <paramref name="start"/> on as leaves room for an ellipsis.</summary>
    public TextLine Shorten(int start, float width)
    {
        var end = start;
        // Starts with the ellipsis already counted and may run past the old end of the line, up to
        // the line feed. If not even one character fits, the line holds the ellipsis alone.
        for (var used = Ellipsis.Advance; end < _characters.Count && _characters[end] != '\n'; end++)
        {
            used += _advances[end];
            if (used > width + Tolerance)
            {
                break;
            }
        }

        var line = Line(start, end);
        return line with { Width = line.Width + Ellipsis.Advance };
    }

    public float WidthOf(int start, int end)
    {
        var width = 0f;
        foreach (var advance in Advances[start..end])
        {
            width += advance;
        }

        return width;
    }

    /// <summary>A Chinese or Japanese text whose last line would hold a character or two gives it some of the line before.</summary>
    private int FillLastLine(int start, List<TextLine> lines)
    {
        var text = Characters;
        if (
            lines.Count == 0
            || text.Length - start >= LeastOnLastLine
            || text.Length == start
            || !LineBreaking.IsWrittenWithoutSpaces(text[start - 1])
        )
        {
            return start;
        }

        var before = lines[^1];
        // Both lines keep at least three characters. If the line before starts at 0 and the last
        // holds 10 and 11 of 12 characters, the search begins at 9, which gives 0 to 9 and 9 to
        // 12.
        for (var i = text.Length - LeastOnLastLine; i >= before.Start + LeastOnLastLine; i--)
        {
            if (LineBreaking.CanBreakBetween(text[i - 1], text[i]))
            {
                lines[^1] = Line(before.Start, i);
                return i;
            }
        }

        return start;
    }

    private TextLine Line(int start, int end)
    {
        // Spaces at the end are left out of the line, so that they do not shift centred or
        // right-aligned text.
        while (end > start && LineBreaking.IsSpace(_characters[end - 1]))
        {
            end--;
        }

        return new TextLine(start, end, end > start ? WidthOf(start, end) - _letterSpacing : 0);
    }

    private void Read(ReadOnlySpan<char> source, in TextOptions options)
    {
        _characters.Clear();
        _styles.Clear();
        _outerColors.Clear();
        CharacterStyle style = default;
        for (var i = 0; i < source.Length; i++)
        {
            if (options.HasMarkup && Markup.ReadTag(source[i..], ref style, _outerColors) is > 0 and var length)
            {
                // The loop itself adds the last 1, so reading goes on right behind the tag.
                i += length - 1;
            }
            else if (options.IsUpperCase && source[i] == 'ß')
            {
                // One character becomes two, so indices into Characters can differ from those into
                // the source, as they do after tags.
                Add('S', style);
                Add('S', style);
            }
            else
            {
                Add(options.IsUpperCase ? char.ToUpperInvariant(source[i]) : source[i], style);
            }
        }
    }

    private void Add(char character, in CharacterStyle style)
    {
        _characters.Add(character == '\t' ? ' ' : character);
        _styles.Add(style);
    }

    private void FindDirections()
    {
        _levels.Clear();
        if (WritingOrder.HasLeftward(Characters))
        {
            CollectionsMarshal.SetCount(_levels, _characters.Count);
            WritingOrder.Resolve(Characters, CollectionsMarshal.AsSpan(_levels));
        }
    }

    /// <summary>
    /// Odd levels go to the left. Without levels nothing does.
    /// </summary>
    private bool IsLeftward(int index) => _levels.Count > 0 && _levels[index] % 2 != 0;

    /// <summary>
    /// Shapes stretches of one face and one direction in a single call each. For "ab", a line feed
    /// and "c", the line feed has no face: it ends the run 0 to 2, and the next starts at 3. A
    /// change of colour alone does not end a run.
    /// </summary>
    private void ShapeRuns(in TextOptions options)
    {
        var text = Characters;
        FontFace? face = null;
        var start = 0;
        for (int i = 0, length; i < text.Length; i += length)
        {
            Rune.DecodeFromUtf16(text[i..], out var rune, out length);
            var font = _styles[i].IsBold ? options.Font!.Bold ?? options.Font : options.Font!;
            // Control characters get no glyph. Marks stay with the face of the letter before them,
            // because a run that ended between the two would keep the shaper from joining them.
            var next = Rune.GetUnicodeCategory(rune) switch
            {
                UnicodeCategory.Control => null,
                UnicodeCategory.NonSpacingMark or UnicodeCategory.Format when face is not null => face,
                _ => font.FaceFor(rune.Value),
            };
            if (next != face || IsLeftward(i) != IsLeftward(start))
            {
                face?.Shaper.Shape(face, text, start, i, IsLeftward(start), options, _glyphs);
                (face, start) = (next, i);
            }
        }

        // The loop shapes a run only when the next one begins, so the last is still open here.
        face?.Shaper.Shape(face, text, start, text.Length, IsLeftward(start), options, _glyphs);
    }
}
