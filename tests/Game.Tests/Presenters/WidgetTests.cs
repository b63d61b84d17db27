/*
 * Checks single widgets on a Workbench: binders, countdowns, prices, click blockers, grids and
 * text fields. Most tests show a widget, change its model, the clock or the language, and compare
 * the texts on the screen. The class registers itself as the server time, so a countdown runs on
 * _now, which moves only when a test sets it.
 */
using Content.Texts;
using Content.Ui;
using Engine.Input;
using Engine.Reactive;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Utils;
using CurrencyGroup = RadazUvodarIderezi.Shared.Utils.PlayFabStoreConfig.CurrencyGroup;

namespace Game.Tests.Presenters;

public sealed class WidgetTests : IDisposable, IServerTime
{
    private static readonly DateTime Noon = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Starts at Noon for each test, as xUnit creates a new instance of the class for each case.
    /// </summary>
    private readonly ReactiveProperty<DateTime> _now = new(Noon);
    private readonly Workbench _bench;

    public WidgetTests() => _bench = new(builder => builder.RegisterInstance(this).As<IServerTime>());

    IReadOnlyReactiveProperty<DateTime> IServerTime.CurrentTime => _now;

    private string Shown => string.Join(' ', _bench.Screen.ShownTexts);

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void A_binder_names_a_failing_presenter_serves_the_others_and_tries_again_with_the_next_model()
    {
        var root = Workbench.Rect("Card");
        root.AddRect("Name").Add<Text>().SceneObject.Add<BagRow>();
        // The title is made from the prefix and the bag's name, so "dye" is shown as BAG_DYE.
        root.AddRect("Title")
            .Add<Text>()
            .SceneObject.Add<LocaliseText>()
            .SceneObject.Add(new LocalisationSuffixPresenter<Bag> { _prefix = "BAG_" });
        var binder = _bench.Show(root.Add<BagBinder>());

        // BagRow writes "dye" and then throws. Its text is missing from the screen afterwards, so
        // the cleanup it had already handed out must have run, while the title is served all the
        // same.
        binder.Bag.Value = new Bag("dye");
        Shown.ShouldBe("BAG_DYE");
        // The path names the copy that Show made, hence "(Clone)".
        _bench.Game.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Canvas/Card(Clone)/Name (BagRow) failed");

        binder.Bag.Value = new Bag("gold");
        Shown.ShouldBe("gold BAG_GOLD");
    }

    [Theory]
    [InlineData(CountdownDateTimePresenter.CountdownFinishedStyle.Nothing, "-5s")]
    [InlineData(CountdownDateTimePresenter.CountdownFinishedStyle.Zero, "0")]
    [InlineData(CountdownDateTimePresenter.CountdownFinishedStyle.ReplaceText, "Close")]
    [InlineData(CountdownDateTimePresenter.CountdownFinishedStyle.Hide, "")]
    public void A_countdown_ends_in_its_style_and_stays_so(
        CountdownDateTimePresenter.CountdownFinishedStyle style,
        string end
    )
    {
        var root = Workbench.Rect("Timer").Add<Text>().SceneObject;
        _bench
            .Show(
                root.Add(new CountdownDateTimePresenter { _countdownFinishedStyle = style, _replaceTextKey = "CLOSE" })
            )
            .Bind(Noon.AddSeconds(90));
        Shown.ShouldBe("1m 30s");

        // The countdown ends at 90 seconds, so this is 5 seconds too late, which the style Nothing
        // shows as "-5s".
        _now.Value = Noon.AddSeconds(95);
        // A change of language makes texts speak anew, and must not bring an ended countdown back.
        // It also turns the key CLOSE into "Close".
        _bench.Scope.Resolve<LocalisationFacade>().Speak("en");

        Shown.ShouldBe(end);
    }

    [Fact]
    public void A_price_speaks_the_language_that_was_chosen_before_it_came_into_sight()
    {
        var root = Workbench.Rect("Price");
        var price = _bench.Show(root.Add(new CurrencyGroupPresenter { _text = root.Add<Text>() }));
        // Hidden before it gets its model, so the change of language happens while the price is
        // out of sight. It has to catch up when it is shown: 1500 is "1.500" in German.
        price.SceneObject.IsActive = false;
        price.Bind(new CurrencyGroup { type = CurrencyCode.CA, amount = 1500 });

        _bench.Scope.Resolve<LocalisationFacade>().Speak("de");
        price.SceneObject.IsActive = true;
        _bench.Game.Step();

        Shown.ShouldBe("1.500");
    }

    [Fact]
    public void A_blocker_with_an_opening_lets_only_that_be_clicked()
    {
        var open = _bench
            .Show(Workbench.Button(Workbench.Rect("Open")))
            .SceneObject.RectTransform.Pin(Anchor.TopLeft, new(200, 100), new(300, -150));
        var blocker = _bench.Scope.Instantiate(Overlays.Blocker.Value);

        blocker.Enable(open);
        _bench.Game.Step();

        // Nine directions from the middle of the button: cell 5 gives (1, 0), its right edge. With
        // a half width of 100, the point at 0.95 lies 95 from the middle and hits the button, and
        // the one at 1.05 lies 105 away and hits the blocker. Cell 4 gives (0, 0), where both
        // points are the middle, so the blocker must not be hit there.
        var (middle, half) = (open.ScreenRect.Center, open.ScreenRect.Size / 2);
        foreach (var (x, y) in Enumerable.Range(0, 9).Select(cell => (cell % 3 - 1, cell / 3 - 1)))
        {
            _bench.Screen.Ui.Raycast(middle + half * new Vector2(x, y) * 0.95f)!.RectTransform.ShouldBe(open);
            _bench
                .Screen.Ui.Raycast(middle + half * new Vector2(x, y) * 1.05f)!
                .SceneObject.IsWithin(blocker.SceneObject)
                .ShouldBe((x, y) != (0, 0));
        }
    }

    [Theory]
    [InlineData(FlexibleGridLayout.FitType.Uniform, 5, 3, 3)]
    [InlineData(FlexibleGridLayout.FitType.FixedColumns, 5, 3, 2)]
    [InlineData(FlexibleGridLayout.FitType.Width, 20, 4, 5)]
    public void A_flexible_grid_fills_its_width_exactly(
        FlexibleGridLayout.FitType fit,
        int children,
        int rows,
        int columns
    )
    {
        var root = _bench.Screen.Box("Grid", 0, 0, 600, 400);
        // The 2 columns count only for FixedColumns, where 5 cells need 3 rows. Uniform takes the
        // smallest square that holds 5, which is 3 by 3, and Width puts 20 cells into 4 rows of 5.
        var grid = root.Add(
            new FlexibleGridLayout
            {
                fitType = fit,
                columns = 2,
                fitX = true,
                spacing = new(10),
                Padding = 20,
            }
        );
        var cells = Enumerable.Range(0, children).Select(_ => root.AddRect("Cell").RectTransform).ToList();
        // Must not be counted: a 21st cell would not fit into 4 rows of 5.
        root.AddRect("Inactive").IsActive = false;

        // The layout is worked out in this frame. The last cell of the first row must then end 20
        // short of the right edge, which is the padding.
        _bench.Game.Step();

        (grid.rows, grid.columns).ShouldBe((rows, columns));
        (grid.RectTransform.Rect.Max.X - cells[columns - 1].BoundsIn(grid.RectTransform).Max.X).ShouldBe(20, 0.01);
    }

    [Fact]
    public void A_text_field_gives_its_text_to_the_model_only_on_submit()
    {
        ReactiveProperty<string> name = new("Tav");
        var field = _bench.Screen.Box("Name", 0, 0, 300, 50).Add<Image>().SceneObject;
        var input = field.Add(new InputField { Text = field.AddRect("Text").Add<Text>() });
        field.Add(new InputFieldPresenter { _inputField = input }).Bind<ReactiveProperty<string>>(name);

        _bench.Screen.Click(input);
        // Puts the caret behind "Tav", so that the typed letters are appended to it.
        _bench.Screen.Press(Key.End);
        _bench.Screen.Type("rin");
        name.Value.ShouldBe("Tav");

        _bench.Screen.Press(Key.Return);
        name.Value.ShouldBe("Tavrin");
    }

    /// <summary>
    /// Lets a test set the model from outside. It is null until then.
    /// </summary>
    private sealed class BagBinder : GetComponentsReactiveBinder<Bag>
    {
        public ReactiveProperty<Bag?> Bag { get; } = new();

        protected override IReadOnlyReactiveProperty<Bag?> GetModel() => Bag;
    }
}
