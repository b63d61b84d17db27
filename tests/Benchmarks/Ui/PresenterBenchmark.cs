/*
 * Compares two ways of showing 10,000 sorted scores: a list that presents the whole collection and
 * one that works in chunks around a viewport. Run builds each from detached templates, binds it to
 * the same collection and times changes to that collection together with the frame that follows.
 * ListOf and Template prepare the widgets, while Score, ScoreRow and the two empty list classes
 * supply the types that the presenters need.
 */
using System.Reactive;
using System.Reactive.Subjects;
using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Benchmarks.Ui;

internal static class PresenterBenchmark
{
    private const int Models = 10_000;

    /// <summary>Each figure is a change and the frame that shows it, without painting.</summary>
    [Benchmark("presenters")]
    public static void Run()
    {
        using var game = new TestApplication();
        using var scope = WidgetScope.Build();
        var screen = new TestCanvas(game);
        // A fixed seed gives the same points in each run, so the sorting work stays comparable.
        var random = new Random(1);
        ReactiveCollection<Score> scores = new(Enumerable.Range(0, Models).Select(_ => new Score(random.Next())));

        var scroll = Containers.Loose().ScrollList().Sized(600, 900);
        var whole = scope.Instantiate(Template(scroll.SceneObject.Add(ListOf(scroll.Items))), screen.Root);
        Once("list.first-bind", () => whole.Bind(scores));
        Once("list.rebind", () => whole.Bind(scores));
        MeasureChanges("list");
        Measure("list.resort-one", () => scores[0].Points = random.Next());
        // Every setter raises its own notification, so 10,000 of them arrive before the one frame.
        // ToList gives ForEach a copy to walk.
        Measure("list.resort-all", () => scores.ToList().ForEach(score => score.Points = random.Next()));
        // Ends the subscription to the shared scores, so that the changes below are not also
        // charged with updating the first list.
        whole.BindingDisposable!.Dispose();
        whole.SceneObject.DestroyImmediate();

        scroll = Containers.Loose().ScrollList().Sized(600, 900);
        var chunk = Containers.Loose().Column(0);
        // Built from the inside out: the row template goes into a list template, that into the
        // chunked presenter, and the whole becomes a template itself.
        var chunked = scope.Instantiate(
            Template(
                scroll.SceneObject.Add(
                    new ChunkedScores
                    {
                        _viewportRect = scroll.Viewport,
                        _contentRect = scroll.Content!,
                        _subCollectionPresenterTemplate = Template(chunk.Add(ListOf(chunk))),
                    }
                )
            ),
            screen.Root
        );
        Once("chunked.first-bind", () => chunked.Bind(scores));
        MeasureChanges("chunked");
        // Until here the variable held the template's scroll view. The one on screen belongs to
        // the instance.
        scroll = chunked.SceneObject.Require<ScrollView>();
        // Moves by 20, half the height of a row, and wraps before 100,000: 99,980 is followed by
        // 0.
        Measure("chunked.scroll", () => scroll.Offset = new Vector2(0, (scroll.Offset.Y + 20) % 100_000));
        Figures.Print("presenters.chunked.rows", chunked.SceneObject.GetAllInChildren<ScoreRow>().Count, "rows");

        void MeasureChanges(string name)
        {
            Measure($"{name}.unchanged", () => { });
            Measure($"{name}.replace", () => scores[3] = new Score(random.Next()));
            Measure(
                $"{name}.add-and-remove",
                () =>
                {
                    // Removing and inserting in one step leaves the count at 10,000, so repeated
                    // runs do not grow the list.
                    scores.RemoveAt(3);
                    scores.Insert(5, new Score(random.Next()));
                }
            );
        }

        void Once(string name, Action change) =>
            Figures.Print($"presenters.{name}", Figures.Once(InFrame(change)).TotalMilliseconds, "ms");

        void Measure(string name, Action change) => Figures.Time($"presenters.{name}", InFrame(change));

        // Combined delegates run in order, so the change is made first and the game step then
        // shows it.
        Action InFrame(Action change) => change + (() => game.Step());
    }

    /// <summary>
    /// Rows are created under the given parent, which must be the object that lays them out.
    /// </summary>
    private static ScoreList ListOf(SceneObject parent) =>
        new()
        {
            _subPresenterTemplate = Template(Containers.Loose().Words("").Tall(40).SceneObject.Add<ScoreRow>()),
            _subPresenterParent = parent.Transform,
        };

    /// <summary>
    /// Detaches the widget, makes sure it has an injection root and finishes its editing, then
    /// returns the same widget and not a copy.
    /// </summary>
    private static T Template<T>(T widget)
        where T : Component
    {
        widget.Detached().SceneObject.Ensure<SmartInjectionRoot>().SceneObject.FinishEditing();
        return widget;
    }

    private sealed class Score(int points) : IComparable<Score>, IHaveSortObservable
    {
        private readonly Subject<Unit> _changes = new();

        public int Points
        {
            get;
            // The value is stored before the notification, so a listener that sorts again compares
            // the new points. The initial value bypasses the setter and notifies nobody.
            set
            {
                field = value;
                _changes.OnNext(Unit.Default);
            }
        } = points;

        public int CompareTo(Score? other) => Points.CompareTo(other!.Points);

        public IObservable<Unit> GetSortRequiredObservable() => _changes;
    }

    private sealed class ScoreRow : ComponentPresenter<Score>
    {
        public override IEnumerable<IDisposable> BindInternal(Score model)
        {
            // Written when the row is bound. A later change of Points raises a sort signal but
            // does not come through here.
            SceneObject.Require<Text>().Value = $"{model.Points}";
            return [];
        }
    }

    private sealed class ScoreList : CollectionPresenter<Score, ScoreRow>;

    private sealed class ChunkedScores : ChunkedCollectionPresenter<Score, ScoreList, ScoreRow>;
}
