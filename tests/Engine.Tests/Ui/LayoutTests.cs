using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class LayoutTests : CanvasTest
{
    [Theory]
    [InlineData(540, 100, 175, 225)]
    [InlineData(240, 100, 100, 0)]
    [InlineData(175, 75, 60, 0)]
    [InlineData(50, 50, 20, 0)]
    public void A_row_shares_out_what_is_spare_and_shrinks_no_further_than_the_least(
        float width,
        float first,
        float second,
        float third
    )
    {
        var row = Screen.Box("Row", 0, 0, width, 40).Add(new RowLayout { Spacing = 10, Padding = 10 }).SceneObject;
        foreach (var wish in new LayoutSize[] { new(50, 100), new(20, 100, 1), new(Flexible: 3) })
        {
            row.AddRect("Cell").Add(new LayoutElement { Width = wish });
        }

        row.AddRect("Background").Add(new LayoutElement { IgnoreLayout = true });
        Game.Step();

        row.Children.ToArray().Select(cell => cell.RectTransform.Size.X).ShouldBe([first, second, third, width]);
        row.Children[2].RectTransform.ScreenRect.X.ShouldBe(30 + first + second);
    }

    [Fact]
    public void A_card_grows_with_its_wrapped_text_and_pushes_the_next_down_in_the_same_frame()
    {
        var column = Screen
            .Box("Column", 0, 0, 200, 0)
            .Add(new ColumnLayout { Widths = ChildSizing.Expanded })
            .SceneObject;
        column.Add(new ContentSizeFitter { Height = SizeFit.Preferred });
        var card = column.AddRect("Card").Add(new RowLayout { Padding = 10 }).SceneObject;
        var text = card.AddRect("Text")
            .Add(
                new Text
                {
                    Value = "Short",
                    FontSize = 20,
                    LineHeight = 1.5f,
                }
            );
        var next = column.AddRect("Next").Add(new LayoutElement { Height = new(40) }).RectTransform;
        Game.Step();
        column.RectTransform.Size.Y.ShouldBe(90);

        text.Value = "Every bag that reaches the roof is yours to keep";
        Game.Step();
        text.LineCount.ShouldBe(3);
        next.PixelRect.ShouldBe(new Rect(0, 1080 - 150, 200, 40));

        column.RectTransform.SetSize(Axis.Horizontal, 900);
        Game.Step();
        column.RectTransform.Size.Y.ShouldBe(90);

        card.IsActive = false;
        column.RectTransform.RebuildLayout();
        next.PixelRect.Max.Y.ShouldBe(1080);
    }

    [Theory]
    [InlineData(GridConstraint.Flexible, 110, 60, 110)]
    [InlineData(GridConstraint.FixedColumns, 0, 120, 170)]
    [InlineData(GridConstraint.FixedRows, 220, 0, 110)]
    public void A_grid_places_its_fifth_cell(GridConstraint constraint, float x, float y, float height)
    {
        var grid = Screen
            .Box("Grid", 0, 0, 320, 500)
            .Add(new GridLayout { CellSize = new(100, 50), Spacing = new(10) });
        var cells = Enumerable.Range(0, 5).Select(_ => grid.SceneObject.AddRect("Cell")).ToList();
        Game.Step();

        grid.Constraint = constraint;
        Game.Step();

        cells[4].RectTransform.AnchoredPosition.ShouldBe(new Vector2(x + 50, -y - 25));
        grid.RectTransform.Measure(Axis.Vertical).Preferred.ShouldBe(height);
    }

    [Theory]
    [InlineData(AspectMode.FitInParent, 400, 200)]
    [InlineData(AspectMode.CoverParent, 800, 400)]
    public void An_aspect_fitter_follows_its_parent(AspectMode mode, float width, float height)
    {
        var frame = Screen.Box("Frame", 0, 0, 100, 20);
        var picture = frame.AddRect("Picture").Add(new AspectRatioFitter { Mode = mode, AspectRatio = 2 });
        Game.Step();

        frame.RectTransform.Size = new Vector2(400);
        Game.Step();

        picture.RectTransform.Size.ShouldBe(new Vector2(width, height));
    }

    [Fact]
    public void The_queue_calls_each_once_a_stage_parents_first_and_survives_the_destroyed_and_the_failing()
    {
        var calls = new List<string>();
        var outer = Screen.Root.AddRect("outer");
        var (inner, doomed, failing) = (
            outer.AddRect("inner"),
            outer.AddRect("doomed"),
            Screen.Root.AddRect("failing")
        );
        foreach (var sceneObject in new[] { inner, doomed, failing, outer, inner })
        {
            Screen.Ui.Rebuilds.Add(sceneObject.Get<Recorder>() ?? sceneObject.Add(new Recorder(calls)));
        }

        doomed.DestroyImmediate();
        Game.Step(2);

        calls.ShouldBe([
            "outer PreLayout",
            "inner PreLayout",
            "outer Layout",
            "inner Layout",
            "outer PostLayout",
            "inner PostLayout",
        ]);
        Game.TakeErrors().Count.ShouldBe(3);
    }

    private sealed class Recorder(List<string> calls) : Component, ICanvasElement
    {
        public void Rebuild(CanvasStage stage) =>
            calls.Add(Name != "failing" ? $"{Name} {stage}" : throw new InvalidOperationException());
    }
}
