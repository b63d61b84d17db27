using Content.Ui;
using Engine.Ui;

namespace Content.Tests.Ui;

public sealed class FontTests
{
    [Fact]
    public void Every_font_writes_all_nine_languages()
    {
        using var game = new TestApplication();
        const string Sample = "Œuvre «ç» ẞßü ¿ñ ãõ Ёжик № €$₽ …–— 简体中文，繁體 日本語「カな」 한국어똠";

        foreach (var font in new[] { Fonts.Regular, Fonts.Medium, Fonts.SemiBold, Fonts.Bold, Fonts.Title })
        {
            Shape(font.Value, Sample, "en").ShouldAllBe(glyph => glyph != 0, font.Name);
        }
    }

    [Fact]
    public void A_shared_character_takes_the_form_of_the_language_also_after_a_switch()
    {
        using var game = new TestApplication();
        var screen = new TestCanvas(game);
        var text = screen.Root.Add(new Text { Value = "曜", Font = Fonts.Regular.Value });

        var forms = new[] { "zh", "ja", "ko" }.Select(language =>
        {
            screen.Ui.Language = language;
            return text.Glyphs[0].Id;
        });

        forms.ToList().ShouldBeUnique();
    }

    private static ushort[] Shape(Font font, string text, string language)
    {
        var shaped = new ShapedText();
        shaped.Shape(text, new TextOptions { Font = font, Language = language });
        return [.. shaped.Glyphs.ToArray().Select(glyph => glyph.Id)];
    }
}
