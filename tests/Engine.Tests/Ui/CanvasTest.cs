using Engine.Scenes;
using Engine.Ui;

namespace Engine.Tests.Ui;

/// <summary>A canvas of 1920 by 1080 pixels, and plain controls to put on it.</summary>
public abstract class CanvasTest : IDisposable
{
    protected CanvasTest() => Screen = new TestCanvas(Game, "Popups");

    protected TestApplication Game { get; } = new();
    protected TestCanvas Screen { get; }
    protected Selectable? Selected => Screen.Ui.Focus.Selected;

    /// <summary>The names of the buttons that were clicked.</summary>
    protected List<string> Clicked { get; } = [];

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected Button AddButton(string name, float x = 0, float y = 0, SceneObject? parent = null)
    {
        var box = Screen.Box(name, x, y, 200, 50, parent);
        box.Add<Image>();
        box.AddRect("Label").Add(new Text { Value = name });
        var button = box.Add<Button>();
        button.Clicks.Subscribe(_ => Clicked.Add(name));
        return button;
    }

    /// <summary>A view of 220 by 200 on a column of buttons, each 50 high and named by its number.</summary>
    protected ScrollView AddList(int entries)
    {
        var box = Screen.Box("List", 0, 0, 220, 200);
        var viewport = box.AddRect("Viewport").Add<Mask>().SceneObject;
        var content = Screen.Box("Content", 0, 0, 200, 0, viewport);
        content.Add(new ColumnLayout { Widths = ChildSizing.Kept, Heights = ChildSizing.Kept });
        content.Add(new ContentSizeFitter { Height = SizeFit.Preferred });
        for (var i = 0; i < entries; i++)
        {
            AddButton($"{i}", parent: content);
        }

        var track = Screen.Box("Bar", 200, 0, 20, 200, box).Add<Image>().SceneObject;
        var bar = track.Add(new Scrollbar { Handle = track.AddRect("Handle").RectTransform });
        var view = box.Add(
            new ScrollView
            {
                Viewport = viewport.RectTransform,
                Content = content.RectTransform,
                Bar = bar,
            }
        );
        Game.Step();
        return view;
    }
}
