using Content.Texts;
using Content.Ui;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace Game.Tests.Localisation;

public sealed class FormatterTests
{
    [Theory]
    [InlineData(59.9, HumanReadableTimeSpan.DisplayStyle.Default, "59s")]
    [InlineData(60, HumanReadableTimeSpan.DisplayStyle.Default, "1m")]
    [InlineData(3599, HumanReadableTimeSpan.DisplayStyle.Default, "59m 59s")]
    [InlineData(3601, HumanReadableTimeSpan.DisplayStyle.Default, "1h 0m")]
    [InlineData(86400, HumanReadableTimeSpan.DisplayStyle.Default, "1d")]
    [InlineData(-90000, HumanReadableTimeSpan.DisplayStyle.Default, "-1d -1h")]
    [InlineData(3599, HumanReadableTimeSpan.DisplayStyle.ShowLargest, "59m")]
    [InlineData(3600, HumanReadableTimeSpan.DisplayStyle.ShowLargest, "1h")]
    [InlineData(90, HumanReadableTimeSpan.DisplayStyle.SecondsOnly, "90s")]
    public void A_duration_is_written_in_the_units_that_suit_it(
        double seconds,
        HumanReadableTimeSpan.DisplayStyle style,
        string expected
    )
    {
        using var game = new TestApplication();

        new HumanReadableTimeSpan(LanguageFiles.Facade())
            .GetHumanReadableTimeSpan(TimeSpan.FromSeconds(seconds), style)
            .ShouldBe(expected);
    }

    [Fact]
    public void Cash_is_written_with_suffixes_and_separators()
    {
        string[] written =
        [
            CashValueConverter.FormatAutoSuffix(999),
            CashValueConverter.FormatAutoSuffix(-1500),
            CashValueConverter.FormatAutoSuffix(long.MinValue),
            CashValueConverter.FormatAutoSuffixDecimal(999.996f),
            CashValueConverter.FormatAutoSuffixDecimal(2_500_000),
            CashValueConverter.ConvertToDollars(2.5f),
            CashValueConverter.ConvertToMillions(1500, true),
            CashValueConverter.FormatThousands(1234.5f, true),
        ];

        written.ShouldBe(["999 ", "-1 K", "-9223372 T", "1.0 K", "2.50 M", "2,500", "1.50M", "1,234K"]);
    }

    [Fact]
    public void A_countdown_ticks_in_the_language_of_the_moment()
    {
        using var game = new TestApplication();
        var root = new TestCanvas(game).Root;
        using var scope = WidgetScope.Build();
        var text = root.AddRect("Left").Add<Text>();
        var view = text.SceneObject.Add(new DateTimeTextView { _text = text });
        var bar = root.Add(new DateTimeProgressView { _progressImage = root.AddRect("Bar").Add<Image>() });
        scope.Inject(view);

        view.SetDateTime(game.Application.Clock.UtcNow.AddSeconds(100.5));
        bar.SetDateTime(game.Application.Clock.UtcNow.AddSeconds(10));
        game.Pass(2.5f);
        scope.Resolve<LocalisationFacade>().Speak("ja");

        text.Value.ShouldBe("1分39秒");
        bar._progressImage.FillAmount.ShouldBe(0.25f, 0.01f);
    }
}
