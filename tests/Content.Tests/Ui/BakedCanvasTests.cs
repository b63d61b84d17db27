using Content.Baking;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Content.Tests.Ui;

public sealed class BakedCanvasTests
{
    [Fact]
    public void A_screen_works_after_it_has_been_through_a_package()
    {
        using var folder = new TemporaryFolder();
        var template = new BakeCache(folder.Path).Get("Screen", [], null, Author);
        using var game = new TestApplication();
        var screen = new TestCanvas(game);
        var heard = new List<string>();
        game.Application.Views.Messages.Subscribe(message => heard.Add(message.EventName));

        var instance = template.Instantiate(screen.Root);
        game.Application.Views.Show("Home", isInstant: true);
        screen.Click("Start");

        heard.ShouldBe(["Play"]);
        var image = instance.GetInChildren<Image>()!;
        image.RectTransform.PixelRect.ShouldBe(new Rect(10, 1010, 1900, 60));
        image.Sprite.ShouldBeOfType<Shape>().Corners.TopRight.ShouldBe(-14);
    }

    private static SceneObject Author()
    {
        var root = new SceneObject("Screen", new RectTransform().Fill());
        root.Add(new UiView { ViewName = "Home" });
        root.Add(new ColumnLayout { Padding = 10, Widths = ChildSizing.Expanded });
        var button = root.AddRect("Button").Add(new Button { GameEvent = "Play" }).SceneObject;
        button.Add(new Image { Sprite = new Shape { Corners = new Corners(3, -14, 3, 3) } });
        button.Add(new LayoutElement { Height = new(60) });
        button.AddRect("Label").Add(new Text { Value = "Start" });
        return root;
    }
}
