using Engine.Input;
using Engine.Scenes;
using Engine.Ui;

namespace Support;

/// <summary>A screen canvas in a test's application, and a player's hands on it. Each action steps the frames it needs.</summary>
public sealed class TestCanvas
{
    private static readonly Lazy<Font> SystemFont = new(() =>
        new Font { Faces = [FontFace.FromSystem("Inter-Regular.otf", "fonts-inter")] }
    );

    private readonly TestApplication _game;

    /// <param name="game">Gets a default font, unless it has one.</param>
    /// <param name="name">Popups look for their canvas by name.</param>
    /// <param name="sortingOrder">Higher is in front.</param>
    public TestCanvas(TestApplication game, string name = "Canvas", int sortingOrder = 0)
    {
        _game = game;
        Ui.DefaultFont ??= SystemFont.Value;
        Canvas = Canvas.Create(name, sortingOrder);
        game.Application.Scenes.Active.Add(Root);
    }

    public Canvas Canvas { get; }
    public SceneObject Root => Canvas.SceneObject;
    public UserInterface Ui => _game.Application.Ui;
    public InputFeed Feed => _game.Application.Input.Feed;

    /// <summary>Plugged in at its first use.</summary>
    public Gamepad Gamepad => field ??= Feed.Connect();

    /// <summary>The texts that a player can see now, on any canvas, from back to front.</summary>
    public List<string> ShownTexts => Shown().ConvertAll(text => text.Value);

    /// <summary>An empty rectangle, placed from the upper left of its parent.</summary>
    public SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null) =>
        (parent ?? Root).AddChild(
            name,
            new RectTransform().Pin(Anchor.TopLeft, new Vector2(width, height), new Vector2(x, -y))
        );

    /// <summary>Clicks in the middle of a rectangle; whatever covers it gets the click.</summary>
    public void Click(Component target) => Click(CenterOf(target));

    /// <summary>Clicks on the foremost shown text that reads so.</summary>
    public void Click(string label) => Click(CenterOf(label));

    public void Click(Vector2 pixel)
    {
        Feed.Click(pixel);
        _game.Step(2);
    }

    public void Hover(Component target)
    {
        Feed.MoveMouseTo(CenterOf(target));
        _game.Step();
    }

    /// <summary>Drags with the left button, and comes to rest before letting go.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Feed.MoveMouseTo(from);
        Feed.Press(Key.Mouse0);
        Feed.MoveMouseTo(to);
        _game.Step(5);
        Feed.Release(Key.Mouse0);
        _game.Step();
    }

    public void Press(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Feed.Tap(key);
            _game.Step(2);
        }
    }

    public void Press(params ReadOnlySpan<GamepadButton> buttons)
    {
        foreach (var button in buttons)
        {
            Feed.Tap(Gamepad, button);
            _game.Step(2);
        }
    }

    /// <summary>Presses keys while another is held.</summary>
    public void PressWith(Key modifier, params ReadOnlySpan<Key> keys)
    {
        Feed.Press(modifier);
        Press(keys);
        Feed.Release(modifier);
        _game.Step();
    }

    public void Type(string text)
    {
        Feed.Type(text);
        _game.Step();
    }

    public Vector2 CenterOf(Component target)
    {
        Ui.UpdateCanvases();
        return target.SceneObject.RectTransform.ScreenRect.Center;
    }

    /// <summary>Of the foremost shown text that reads so.</summary>
    public Vector2 CenterOf(string label) =>
        CenterOf(
            Shown().FindLast(text => text.Value == label)
                ?? throw new InvalidOperationException(
                    $"No text reads '{label}'. Shown: {string.Join(" | ", ShownTexts)}"
                )
        );

    private List<Text> Shown()
    {
        Ui.UpdateCanvases();
        return
        [
            .. Ui
                .DrawList.Items.ToArray()
                .Where(item => item.Opacity > 0)
                .Select(item => item.Graphic)
                .OfType<Text>()
                .Where(text => text.Value != ""),
        ];
    }
}
