using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Localisation;

namespace Game.Tests.Localisation;

public sealed class LocalisationTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly LocalisationFacade _facade;
    private readonly Text _text;

    public LocalisationTests()
    {
        _facade = new(SafeLog.GetSafeLogger(), new());
        _facade.LoadKeys("TAKE\r\nGOLD\nPAIR");
        _facade.LoadValues("en", "Take {0:N0} {1}\r\ngold\n{0} {{and}} {1}");
        _text = new TestCanvas(_game).Root.AddRect("Loot").Add<Text>();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_bound_text_follows_its_arguments_and_the_language_until_it_is_bound_again()
    {
        ReactiveProperty<int> amount = new(1500);
        _facade.Localise(_text, "TAKE".LocaliseFormatReactive(amount, new ReactiveProperty<LocalisationKey>("GOLD")));
        _text.Value.ShouldBe("Take 1,500 gold");

        amount.Value = 20_000;
        _facade.LoadValues("de", "{1}: {0:N0} nehmen\nGold\n{0} und {1}");
        (_text.Value, _game.Application.Ui.Language).ShouldBe(("Gold: 20.000 nehmen", "de"));

        _facade.Localise(_text, "UNKNOWN");
        amount.Value = 1;
        _text.Value.ShouldBe("UNKNOWN");
    }

    [Fact]
    public void A_running_number_is_written_without_allocating()
    {
        ReactiveProperty<int> amount = new(100_000);
        _facade.Localise(_text, "TAKE".LocaliseFormatReactive(amount, new ReactiveProperty<LocalisationKey>("GOLD")));

        Allocations.Of(() => amount.Value++).ShouldBe(0);
    }

    [Fact]
    public void A_format_that_fails_names_its_text_and_leaves_it_as_it_was()
    {
        _facade.Localise(_text, "PAIR");
        _facade.Localise(_text, "PAIR".LocaliseFormat(1));

        _text.Value.ShouldBe("{0} {{and}} {1}");
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Caught exception while localising: Loot");
    }

    [Fact]
    public void A_render_within_a_render_leaves_the_outer_one_its_words() =>
        _facade
            .Localise(builder =>
            {
                var first = builder.Format("GOLD");
                var second = _facade.Localise("TAKE".LocaliseFormat(2, (int?)null));
                return builder.Format("PAIR", first, second);
            })
            .ShouldBe("gold {and} Take 2 ");

    [Fact]
    public void Faulty_files_are_reported()
    {
        _facade.LoadValues("fr", "\"Prends\ntout\"\nor");
        (_facade.Localise("TAKE".Localise()), _facade.Localise("PAIR".Localise())).ShouldBe(
            ("\"Prends\ntout\"", "PAIR")
        );
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("3 vs 2");

        Should.Throw<ArgumentException>(() => _facade.LoadKeys("A\n\nB\n"));
        _game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Localisation Failed to add  line 3");
    }
}
