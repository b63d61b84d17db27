/*
 * Times the drawing of a large menu under different kinds of change. Run loads the fonts, builds
 * the menu and then times frames in which nothing, one button, one text or the whole screen
 * changes. After that it adds a list of 10,000 entries and scrolls it, and finally draws the menu
 * alone in a window. The local functions Frame and Measure share the frame counter, the last
 * painted version and the pixel count, so the order of the measurements matters.
 */
using Content.Baking;
using Content.Ui;
using Engine.Content;
using Engine.Desktop.Painting;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using Support;

namespace Benchmarks.Ui;

internal static class CanvasBenchmark
{
    private const int ListEntries = 10_000;

    /// <summary>A full menu at 1920 x 1080. Painting is timed alone, since the graphics card here may be software.</summary>
    [Benchmark("canvas")]
    public static void Run()
    {
        using var game = new TestApplication();
        // The default font has to be set before BuildMenu, whose name texts choose no font of
        // their own.
        game.Application.Ui.DefaultFont = LoadFonts(game);
        var screen = new TestCanvas(game);
        var (ui, group) = (screen.Ui, screen.Root.Add<CanvasGroup>());
        BuildMenu(screen.Root);
        using var painting = new LayeredPainting();
        // Version -1 differs from any version of zero or more, so that the first frame is painted.
        var (version, pixels, frame) = (-1, 0L, 0);
        var (button, number) = (
            screen.Root.GetInChildren<Button>()!.TargetGraphic!,
            screen.Root.GetInChildren<Text>()!
        );

        Figures.Print("canvas.first-frame", Figures.Once(Frame).TotalMilliseconds, "ms");
        Measure("unchanged", () => { });
        // Alternates between 0.5 and 1 from frame to frame. A constant value would leave nothing
        // to repaint after the first time.
        Measure("one-button", () => button.RenderedAlpha = 0.5f + frame % 2 / 2f);
        // The start runs from 0 to 6, so three digits always fit into the ten. Frame 8 gives start
        // 1 and the text "123".
        Measure("one-number", () => number.SetCharacters("0123456789".AsSpan(frame % 7, 3)));
        Measure("whole-screen", () => group.Alpha = 0.9f + frame % 2 / 10f);
        var list = BuildList(screen);
        // Moves 7 further each frame, from 100,000 up to 103,493, and then jumps back, which keeps
        // the offset well inside the long list.
        Measure("scroll-10000", () => list.Offset = new Vector2(0, 100_000 + frame % 500 * 7));

        // Removes the list so that the window figure covers the menu without it.
        list.SceneObject.DestroyImmediate();
        using var window = new TestWindow(
            game,
            1920,
            1080,
            [(application, context) => new CanvasDrawer(application, context)]
        );
        Figures.Time("canvas.unchanged-in-window", window.Draw);

        void Frame()
        {
            frame++;
            game.Step();
            // When the version has not moved, nothing is painted and the count is 0, so that an
            // old count is not reported again.
            pixels = version == ui.Version ? 0 : painting.Update(ui.DrawList, 1920, 1080);
            version = ui.Version;
        }

        void Measure(string name, Action change)
        {
            Figures.Time(
                $"canvas.{name}",
                () =>
                {
                    change();
                    Frame();
                }
            );
            // Each frame overwrites the count, so this is the figure of the last timed frame and
            // not a sum.
            Figures.Print($"canvas.{name}.painted", pixels, "pixels");
        }
    }

    private static Font LoadFonts(TestApplication game)
    {
        using var folder = new TemporaryFolder();
        // Takes the public properties of Fonts by reflection. Each must be static and hold an
        // Entry, or the cast fails. Baking happens outside the timing below, which covers the
        // loading of one font.
        Baker.Bake([.. typeof(Fonts).GetProperties().Select(entry => (Entry)entry.GetValue(null)!)], folder.Path);
        var content = game.Application.Content;
        content.Local = new FolderSource(folder.Path);
        Font font = null!;
        Figures.Print(
            "canvas.load-fonts",
            Figures.Once(() => font = game.Await(content.LoadAsync(Fonts.Regular.Reference)).Value).TotalMilliseconds,
            "ms"
        );
        return font;
    }

    private static void BuildMenu(SceneObject root)
    {
        var shade = Brush.Vertical(Color.Black.WithAlpha(0.6f), Color.Black.WithAlpha(0.8f));
        var glass = new Shape
        {
            Corners = new(4, -22, 4, 4),
            Fill = shade,
            BorderWidth = 1,
            Shadow = new(Color.Black, 24),
            Frost = Frost.Scene,
        };
        var plate = new Shape
        {
            Corners = new(3, -12, 3, 3),
            Fill = Brush.Vertical(Color.White, Color.Black),
            Shadow = new(Color.White, 16),
        };
        root.Add(new Image { Sprite = new Shape { Fill = shade } });
        root.Add(
            new RowLayout
            {
                Padding = 64,
                Spacing = 24,
                Widths = ChildSizing.Expanded,
                Heights = ChildSizing.Expanded,
            }
        );
        // Three panels of 14 rows make 42 buttons and 84 texts.
        for (var column = 0; column < 3; column++)
        {
            var panel = root.AddRect("Panel").Add(new Image { Sprite = glass }).SceneObject;
            panel.Add(new ColumnLayout { Padding = 24, Spacing = 12 });
            for (var line = 0; line < 14; line++)
            {
                var row = panel.AddRect("Row").Add(new RowLayout { Widths = ChildSizing.Expanded }).SceneObject;
                row.AddRect("Name").Add<Text>().SceneObject.Add(new LayoutElement { Width = new(300, 300) });
                // The row holds a single text at this point. Once the button's label is added
                // below, the search would have two to choose from.
                row.GetInChildren<Text>()!.Value = "Größere Sicherheit kostet Zeit";
                var box = row.AddRect("Button").Add(new Image { Sprite = plate }).SceneObject;
                box.Add(new LayoutElement { Height = new(52) });
                box.Add<Button>();
                box.AddRect("Label")
                    .Add(
                        new Text
                        {
                            Value = "START",
                            Font = Fonts.Title.Value,
                            FontSize = 30,
                            Alignment = Anchor.Center,
                        }
                    );
            }
        }
    }

    private static ScrollView BuildList(TestCanvas screen)
    {
        var viewport = screen.Box("List", 80, 80, 540, 900).Add<Mask>().SceneObject;
        // Keeps the list at its given place and size, where the row layout of the menu would
        // otherwise arrange it as one more column.
        viewport.Add(new LayoutElement { IgnoreLayout = true });
        var content = screen.Box("Content", 0, 0, 540, 0, viewport).Add<ColumnLayout>().SceneObject;
        // The content box starts with height 0 and takes its height from the column of entries,
        // which gives the scroll view something to scroll.
        content.Add(new ContentSizeFitter { Height = SizeFit.Preferred });
        for (var i = 0; i < ListEntries; i++)
        {
            content.AddRect("Entry").Add(new Text { Value = $"Safe deposit box number {i}", LineHeight = 2 });
        }

        return viewport.Add(new ScrollView { Viewport = viewport.RectTransform, Content = content.RectTransform });
    }
}
