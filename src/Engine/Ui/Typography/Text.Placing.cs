/*
 * Lays the shaped text out in its rectangle: it picks the font size, breaks the lines and gives
 * each glyph a place. All of this happens in Placed, which runs on demand and does nothing while
 * the size of the rectangle equals _placedIn; setting that to null forces a new layout. Whatever
 * reads _lines, _placed or the sizes must go through Placed first, as the properties here do. Text
 * is measured in ems and multiplied by _shownSize, so shrinking repeats only the breaking, not the
 * shaping.
 */
using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Ui;

// Places count from the upper left of the rectangle, y down.
public sealed partial class Text
{
    /// <summary>Capitals of this height stand in the middle of their line, whichever faces it mixes.</summary>
    private const float CapitalHeight = 0.72f;

    /// <summary>
    /// Separate from _lines, so that asking for a preferred size leaves the placed lines alone.
    /// </summary>
    private readonly List<TextLine> _trialLines = [];
    private readonly List<TextLine> _lines = [];
    private readonly List<PlacedGlyph> _placed = [];
    /// <summary>
    /// The size of the rectangle that the layout was made for; null if it must be made again.
    /// </summary>
    private Vector2? _placedIn;
    private float _fittingSize;
    private float _shownSize;
    private bool _tearsWords;

    /// <summary>The font size after shrinking to fit.</summary>
    public float ShownFontSize => Placed()._shownSize;

    /// <summary>The one that it would have without a <see cref="SizeLimit"/>.</summary>
    public float FittingFontSize => Placed()._fittingSize;

    /// <summary>Keeps it from being shown larger, whatever room it has; it asks for no less.</summary>
    public float SizeLimit
    {
        get;
        set
        {
            if (Replace(ref field, value))
            {
                // No Relayout is needed, since the preferred sizes come from FontSize and ignore
                // the limit.
                _placedIn = null;
                Repaint();
            }
        }
    } = float.PositiveInfinity;

    public int LineCount => Placed()._lines.Count;

    /// <summary>Whether it ends in an ellipsis.</summary>
    public bool IsShortened
    {
        // Placed never returns null; the test is there to run it before the field is read.
        get => Placed() is not null && field;
        private set;
    }

    internal ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(Placed()._placed);

    internal override Rect Extent
    {
        get
        {
            // Placed comes first in the expression, so _lines and _shownSize are up to date when
            // they are read after it.
            var size = new Vector2(Widest(Placed()._lines), _lines.Count * LineHeight) * _shownSize;
            var rect = RectTransform.Rect;
            var ink = new Rect(rect.Min + (rect.Size - size) * Alignment, size);
            // In ems. Lines set tighter than one em stick out further: a LineHeight of 0.8 gives
            // 0.35 + 0.1.
            var overhang = 0.35f + Math.Max(0, 1 - LineHeight) / 2;
            ink = ink.Expanded(overhang * _shownSize + (Material?.Reach ?? 0));
            return RaycastTarget ? ink.Union(rect) : ink;
        }
    }

    private float LinePitch => LineHeight * _shownSize;

    /// <summary>The id of the link at a pixel, or null.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        var point = ToPlace(screenPoint);
        foreach (var glyph in Glyphs)
        {
            // Undoes the step from the top of a line to its baseline in PlaceLines, so the full
            // height of the line counts as the link.
            var top = glyph.Position.Y - (LinePitch + CapitalHeight * _shownSize) / 2;
            if (new Rect(glyph.Position.X, top, glyph.Advance, LinePitch).Contains(point))
            {
                return glyph.Style.Link;
            }
        }

        return null;
    }

    /// <summary>How far from the left edge the caret stands before a character of a one-line text.</summary>
    internal float CaretOffset(int index)
    {
        // An empty text has no lines; its caret stands where the alignment would put a line
        // without width.
        var left = LineCount > 0 ? LeftOf(_lines[0]) : RectTransform.Size.X * Alignment.X;
        return left + Shaped.WidthOf(0, Math.Min(index, Shaped.Characters.Length)) * _shownSize;
    }

    /// <summary>The caret's place in a one-line text that is nearest to a pixel.</summary>
    internal int CaretAt(Vector2 screenPoint)
    {
        var remaining = (ToPlace(screenPoint).X - CaretOffset(0)) / _shownSize;
        var advances = Shaped.Advances;
        var index = 0;
        // Passes a character once the point lies beyond its middle, and skips those without an
        // advance, so the caret does not land inside a cluster. With advances of 0.5 and 0.5 and
        // 0.6 remaining, it passes the first, has 0.1 left and stops at 1.
        while (index < advances.Length && (remaining > advances[index] / 2 || advances[index] == 0))
        {
            remaining -= advances[index++];
        }

        return index;
    }

    private static float Widest(List<TextLine> lines)
    {
        var widest = 0f;
        foreach (var line in lines)
        {
            widest = Math.Max(widest, line.Width);
        }

        return widest;
    }

    private Vector2 ToPlace(Vector2 screenPoint)
    {
        var (local, rect) = (RectTransform.ScreenToLocal(screenPoint), RectTransform.Rect);
        // Local points count y upwards, places count it down from the upper edge.
        return new Vector2(local.X - rect.X, rect.Max.Y - local.Y);
    }

    private float LeftOf(TextLine line) => (RectTransform.Size.X - line.Width * _shownSize) * Alignment.X;

    private List<TextLine> Break(float ems)
    {
        Shaped.Break(Wraps ? ems : float.PositiveInfinity, _trialLines);
        return _trialLines;
    }

    /// <summary>
    /// At least one, even without any height. The 0.01 keeps a rectangle made for exactly two lines
    /// from holding one through rounding.
    /// </summary>
    private int LinesThatFit(float height, float fontSize) =>
        Math.Max(1, (int)(height / (LineHeight * fontSize) + 0.01f));

    private Text Placed()
    {
        var room = RectTransform.Size;
        if (!Replace(ref _placedIn, room))
        {
            return this;
        }

        _shownSize = FontSize;
        // BreakToFit must run before SmallestSize is read, as that depends on whether this try
        // tore a word. From size 21 the steps are 0.525; the last one is cut to end at the
        // smallest size.
        while (!BreakToFit(room) && _shownSize > SmallestSize)
        {
            _shownSize = Math.Max(SmallestSize, _shownSize - Math.Max(0.5f, FontSize / 40));
        }

        _fittingSize = _shownSize;
        if (SizeLimit < _shownSize)
        {
            _shownSize = SizeLimit;
            // The lines were broken for the larger size, and more may fit on each now.
            BreakToFit(room);
        }

        // Only an ellipsis drops lines; otherwise all of them stay and may run over the rectangle.
        var kept =
            Overflow == TextOverflow.Ellipsis ? Math.Min(_lines.Count, LinesThatFit(room.Y, _shownSize)) : _lines.Count;
        var areLinesLost = kept < _lines.Count;
        CollectionsMarshal.SetCount(_lines, kept);
        PlaceLines(room, areLinesLost);
        return this;
    }

    /// <summary>A word that is torn in two reads worse than a small one.</summary>
    private float SmallestSize =>
        MinFontSize == 0 ? FontSize
        : _tearsWords ? MinFontSize * 0.75f
        : MinFontSize;

    /// <summary>
    /// The breaking comes first because it fills _lines and _tearsWords, which the other tests and
    /// SmallestSize rely on. Without wrapping only line feeds end a line, so the width needs its
    /// own test.
    /// </summary>
    private bool BreakToFit(Vector2 room) =>
        !(_tearsWords = !Shaped.Break(Wraps ? room.X / _shownSize : float.PositiveInfinity, _lines))
        && _lines.Count <= LinesThatFit(room.Y, _shownSize)
        && !IsTooWide(Widest(_lines), room);

    private bool IsTooWide(float ems, Vector2 room) => ems * _shownSize > room.X + 0.25f;

    private void PlaceLines(Vector2 room, bool areLinesLost)
    {
        _placed.Clear();
        IsShortened = false;
        // An Alignment.Y of 1 is the top, hence the reversal. At size 20 and LineHeight 1.3 the
        // pitch is 26 and a capital 14.4 high, so the baseline lies 20.2 below the top of the
        // line.
        var top = (room.Y - _lines.Count * LinePitch) * (1 - Alignment.Y);
        var pen = new Vector2(0, top + (LinePitch + CapitalHeight * _shownSize) / 2);
        var next = 0;
        for (var i = 0; i < _lines.Count; i++, pen.Y += LinePitch)
        {
            var endsEarly =
                Overflow == TextOverflow.Ellipsis
                && (IsTooWide(_lines[i].Width, room) || (areLinesLost && i == _lines.Count - 1));
            // Stored back before LeftOf, so that alignment and Extent count the ellipsis and not
            // the text that was cut.
            var line = _lines[i] = endsEarly ? Shaped.Shorten(_lines[i].Start, room.X / _shownSize) : _lines[i];
            pen.X = LeftOf(line);
            foreach (var glyph in Shaped.GlyphsOf(line, ref next))
            {
                Place(glyph, Shaped.Styles[glyph.Character], ref pen);
            }

            if (endsEarly)
            {
                IsShortened = true;
                // Takes the style of the glyph placed last, so the ellipsis looks like the text it
                // follows.
                Place(Shaped.Ellipsis, _placed.Count > 0 ? _placed[^1].Style : default, ref pen);
            }
        }
    }

    private void Place(in Glyph glyph, in CharacterStyle style, ref Vector2 pen)
    {
        // The offset moves this glyph alone; the pen goes on by the advance.
        _placed.Add(
            new PlacedGlyph(glyph.Face, glyph.Id, pen + glyph.Offset * _shownSize, glyph.Advance * _shownSize, style)
        );
        pen.X += glyph.Advance * _shownSize;
    }
}
