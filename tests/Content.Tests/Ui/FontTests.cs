using Content.Ui;
using Engine.Ui;

namespace Content.Tests.Ui;

public sealed class FontTests
{
    [Theory]
    [InlineData("Œuvre «ç» ẞßü ¿ñ ãõ Ёжик № €$₽ …–— 简体中文，繁體 日本語「カな」 한국어똠")]
    [InlineData("👍🏽😂🔥🎉😭🥰💰❤️ שלום مرحبا สวัสดี नमस्ते")]
    public void Every_font_writes_all_nine_languages_and_what_friends_write_besides(string sample)
    {
        using var game = new TestApplication();

        foreach (var font in new[] { Fonts.Regular, Fonts.Medium, Fonts.SemiBold, Fonts.Bold, Fonts.Title })
        {
            Shape(font.Value, sample, "en").ShouldAllBe(glyph => glyph != 0, font.Name);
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
        var next = 0;
        return [.. shaped.GlyphsOf(new(0, text.Length, 0), ref next).ToArray().Select(glyph => glyph.Id)];
    }
}
