/*
 * Scrolls and edits a list of 300 bags that keeps only a few rows alive, and checks that the rows
 * in view are a gapless run of the collection. The constructor builds a viewport ten rows high,
 * binds the bags and steps once, so each test starts from a list already shown. ChangeAt edits the
 * collection without breaking its order, and InView reads back what can be seen.
 */
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Presenters;

public sealed class ChunkedListTests : IDisposable
{
    private const int RowsInView = 10;

    private readonly Workbench _bench = new();
    private readonly ReactiveCollection<Bag> _bags = new(Enumerable.Range(0, 300).Select(i => BagOf(i * 1000)));
    private readonly ScrollView _scroll;

    public ChunkedListTests()
    {
        var root = new SceneObject("Chat", new RectTransform().Pin(Anchor.Center, new Vector2(300, RowsInView * 20)));
        var content = root.AddRect("Content").RectTransform.Stretch(Anchor.TopLeft, Anchor.TopRight);
        content.Pivot = Anchor.Top;
        root.Add(new ScrollView { Viewport = root.RectTransform, Content = content });
        var chunk = Workbench.Finish(Workbench.List<BagList>(Workbench.Rect("Chunk")));
        var list = _bench.Show(
            root.Add(
                new LongList
                {
                    _viewportRect = root.RectTransform,
                    _contentRect = content,
                    _subCollectionPresenterTemplate = chunk,
                    _chunkSize = 4,
                }
            )
        );
        _scroll = list.SceneObject.Require<ScrollView>();
        list.Bind(_bags);
        _bench.Game.Step();
    }

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void Whatever_is_scrolled_and_changed_the_view_shows_a_run_of_the_collection_on_few_rows()
    {
        var random = new Random(3);
        for (var turn = 0; turn < 400; turn++)
        {
            // Moves down by 39.5 on average for 250 turns, enough to run through 300 rows of 20,
            // then drifts back up. The fixed seed repeats the same moves.
            _scroll.Offset += new Vector2(0, random.Next(-70, turn < 250 ? 150 : 20));
            // The edit falls between 20 rows before and 24 after the first one in view. The index
            // is at least 1, as ChangeAt reads the bag before it.
            ChangeAt(Math.Clamp(_bags.IndexOf(InView()[0]) + random.Next(-20, 25), 1, _bags.Count - 1), random.Next(3));
            _bench.Game.Step(3);

            var shown = InView();
            shown.Count.ShouldBeGreaterThanOrEqualTo(RowsInView - 1);
            shown.ShouldBe(_bags.Skip(_bags.IndexOf(shown[0])).Take(shown.Count));
            _scroll.SceneObject.GetAllInChildren<BagRow>().Count.ShouldBeLessThan(3 * RowsInView);
        }

        _scroll.Offset = Vector2.Zero;
        _bench.Game.Step(3);
        InView()[0].ShouldBe(_bags[0]);
    }

    [Fact]
    public void After_a_reset_new_items_show_from_the_top()
    {
        _scroll.Offset = new Vector2(0, 40);
        _bags.Clear();
        _bench.Game.Step();

        _bags.Add(BagOf(7));
        _bench.Game.Step();

        InView().ShouldBe(_bags);
    }

    private static Bag BagOf(int worth) => new($"{worth}", worth);

    private void ChangeAt(int index, int kind)
    {
        // The mean of two neighbours keeps the order: 1000 and 2000 give 1500. For 3 and 4 the
        // division gives 3 again, and then the bag is removed instead of adding an equal one.
        var between = BagOf((_bags[index - 1].Worth.Value + _bags[index].Worth.Value) / 2);
        if (kind == 0 || between.CompareTo(_bags[index - 1]) == 0)
        {
            _bags.RemoveAt(index);
        }
        else if (kind == 1)
        {
            _bags.Insert(index, between);
        }
        else
        {
            _bags[index] = between;
        }
    }

    /// <summary>
    /// Goes by the place on the screen, top first, and not by the order of the objects. A row
    /// counts as seen if its middle lies in the viewport.
    /// </summary>
    private List<Bag> InView() =>
        [
            .. from list in _scroll.SceneObject.GetAllInChildren<BagList>()
            from pair in list.ModelPresenterPairs
            let middle = pair.Presenter.SceneObject.RectTransform.ScreenRect.Center
            where _scroll.Viewport.Contains(middle)
            orderby middle.Y descending
            select pair.Model,
        ];

    private sealed class LongList : ChunkedCollectionPresenter<Bag, BagList, BagRow>;
}
