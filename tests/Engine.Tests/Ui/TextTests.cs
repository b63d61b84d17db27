/*
 * Checks how text is broken into lines, fitted to a box, styled by tags and put in visual order.
 * The line and writing order tests call ShapedText and WritingOrder directly, while the others
 * place a Text in a box through AddText and read back its glyphs, size or links. Expected widths
 * therefore depend on that box being 200 wide.
 */
using Engine.Mathematics;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class TextTests : CanvasTest
{
    /// <summary>
    /// Widths are in ems. In the Japanese case four characters would fit into 4.1, but the comma
    /// may not begin a line, so the one before it moves down too. In the Chinese case an opening
    /// bracket may not end a line nor a closing one begin it. Korean breaks at the space, and a
    /// word without any break, such as "WWWWW", is cut where the room ends.
    /// </summary>
    [Theory]
    [InlineData("one two three", 4.2f, "one two|three")]
    [InlineData("heist-plan\n\nnow", 3.5f, "heist-|plan||now")]
    [InlineData("WWWWW", 3, "WWW|WW")]
    [InlineData("屋上まで、バッグ", 4.1f, "屋上ま|で、バッ|グ")]
    [InlineData("你好「世界」", 3.1f, "你好|「世|界」")]
    [InlineData("작전 시작합니다", 5, "작전|시작합니다")]
    public void Lines_break_where_the_language_allows(string value, float ems, string expected)
    {
        var font = new Font { Faces = [.. Screen.Ui.DefaultFont!.Faces, EastAsian.Value] };
        var (shaped, lines) = (new ShapedText(), new List<TextLine>());

        shaped.Shape(value, new TextOptions { Font = font, Language = "ja" });
        shaped.Break(ems, lines);

        // The ranges leave out the space or newline at a break, and an empty line gives an empty
        // range, seen as two bars in a row.
        string.Join('|', lines.Select(line => value[line.Start..line.End])).ShouldBe(expected);
    }

    [Fact]
    public void A_text_that_is_too_long_shrinks_first_and_then_ends_in_an_ellipsis()
    {
        var text = AddText(
            new Text
            {
                FontSize = 30,
                MinFontSize = 20,
                Wraps = false,
                Overflow = TextOverflow.Ellipsis,
            }
        );

        text.Value = "Start the heist now";
        // Shrinking alone is enough here, so the size ends between the limits of 20 and 30 and no
        // text is lost.
        text.ShownFontSize.ShouldBeInRange(21, 25);
        text.IsShortened.ShouldBeFalse();

        // Too wide even at the minimum of 20, so the size stops there and the text is cut; the
        // last glyph must still end inside the 200 wide box.
        text.Value = "Größere Sicherheitsvorkehrungen";
        (text.ShownFontSize, text.IsShortened).ShouldBe((20, true));
        (text.Glyphs[^1].Position.X + text.Glyphs[^1].Advance).ShouldBeInRange(180, 200);

        (text.Wraps, text.Value) = (true, string.Join(' ', Enumerable.Repeat("word", 40)));
        (text.LineCount, text.IsShortened).ShouldBe((2, true));
    }

    [Fact]
    public void Tags_are_read_only_where_asked_for_and_never_in_an_escaped_name()
    {
        // The inner closing tag has to bring back red for "c", not clear the colour, and "d" has
        // none.
        const string Tagged = "<color=#FF0000>a<color=white>b</color>c</color>d";
        var text = AddText(new Text { Value = Tagged });
        text.Glyphs.Length.ShouldBe(Tagged.Length);

        text.HasMarkup = true;
        text.Glyphs.ToArray()
            .Select(glyph => glyph.Style.Color)
            .ShouldBe([new Color(1, 0, 0), Color.White, new Color(1, 0, 0), null]);

        // Escaped tags, a lone "<" and an unknown tag all have to stay plain text, so no glyph may
        // carry a style.
        text.Value = $"{Markup.Escape("<color=red><b>")} 1 < 2 <odd>";
        text.Glyphs.ToArray().ShouldAllBe(glyph => glyph.Style == default);
    }

    [Fact]
    public void A_link_is_found_under_the_pointer_and_not_beside_it()
    {
        var text = AddText(
            new Text { HasMarkup = true, Value = "<link=\"https://a.example\">Terms</link> and <link=b>more</link>" }
        );
        var left = text.RectTransform.ScreenRect.Center with { X = 0 };

        // The points fall on "Terms", on " and ", on "more" and past the end of the text.
        new[] { 20, 80, 130, 190 }
            .Select(x => text.LinkAt(left with { X = x }))
            .ShouldBe(["https://a.example", null, "b", null]);
    }

    [Fact]
    public void A_running_number_is_measured_at_once_and_allocates_nothing()
    {
        var text = AddText(new Text { HasTabularFigures = true, Value = "111" });
        text.SceneObject.Add(new ContentSizeFitter { Width = SizeFit.Preferred });
        var (width, number) = (text.PreferredWidth, 100);

        // The number starts at 100 and ends at 400, so the body runs 300 times and always has
        // three digits. Equal figure widths then keep the preferred width that "111" had.
        Allocations
            .Of(() =>
            {
                Span<char> digits = stackalloc char[3];
                (++number).TryFormat(digits, out _);
                text.SetCharacters(digits);
                Game.Step();
                // Reading the draw list brings the drawing work into the measurement, beside the
                // layout done in the step.
                _ = Screen.Ui.DrawList;
            })
            .ShouldBe(0);

        (text.Value, text.PreferredWidth).ShouldBe(("400", width));
    }

    /// <summary>
    /// The second string is the order seen from left to right. The first strong letter sets the
    /// direction: "bob" first keeps the line left to right, while Hebrew first sends the final "!"
    /// to the far left. Figures such as 50 keep their own order.
    /// </summary>
    [Theory]
    [InlineData("bob: שלום, אחי 50!", "bob: 50 יחא ,םולש!")]
    [InlineData("שלום bob 12!", "!bob 12 םולש")]
    [InlineData("יש לנו 50 דקות", "תוקד 50 ונל שי")]
    [InlineData("מי?\nok", "?ימ\nok")]
    public void Hebrew_goes_to_the_left_among_words_and_figures_that_do_not(string text, string seen)
    {
        var levels = new byte[text.Length];
        WritingOrder.Resolve(text, levels);
        var shown = text.Split('\n')
            .Select(line =>
            {
                var start = text.IndexOf(line, StringComparison.Ordinal);
                // Levels are indexed by position in the whole text, so a glyph needs start +
                // index, not its place within the line.
                var glyphs = line.Select((_, index) => new Glyph(null!, 0, start + index, 1, default)).ToArray();
                WritingOrder.Arrange(glyphs, levels);
                return string.Concat(glyphs.Select(glyph => text[glyph.Character]));
            });

        string.Join('\n', shown).ShouldBe(seen);
    }

    [Fact]
    public void Characters_that_no_face_has_and_broken_ones_take_room_without_complaint()
    {
        // Six UTF-16 units, with a surrogate pair and a lone surrogate among them, come down to
        // four glyphs.
        var text = AddText(new Text { Value = "a\U0001F4B0\uD800\0b" });

        text.Glyphs.Length.ShouldBe(4);
        Game.Log.ShouldBeEmpty();
    }

    [Fact]
    public void A_font_that_is_not_installed_names_its_package() =>
        Should
            .Throw<FileNotFoundException>(() => FontFace.FromSystem("Absent.otf", "fonts-absent"))
            .Message.ShouldContain("fonts-absent");

    /// <summary>
    /// Loaded on first use, so only the line break test needs this font to be installed.
    /// </summary>
    private static Lazy<FontFace> EastAsian { get; } =
        new(() => FontFace.FromSystem("NotoSansCJK-Regular.ttc", "fonts-noto-cjk"));

    private Text AddText(Text text) => Screen.Box("Text", 0, 0, 200, 60).Add(text);
}
