/*
 * Puts the interface controls on one sketched screen, so that they can be seen in several states.
 * Build makes the screen and has helpers fill its panels; the entries call it and then drive one
 * feature: typing, an open drop-down or a popup. The helpers wire composite controls by hand,
 * creating the child rectangles and passing them to the component that moves or fills them.
 */
using Content.Ui;
using Engine;
using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Gallery.Ui;

internal static class ControlEntries
{
    [GalleryEntry(At = 0.5)]
    public static void CanvasControls(Stage stage)
    {
        var screen = Build(stage.Application);
        // Editing begins before the feed sends anything, so the text has a field to land in: the
        // first one, which Fields leaves empty. The 9 is the length of the composed text.
        screen.GetInChildren<InputField>()!.BeginEditing();
        stage.Application.Input.Feed.Type("Night owls ");
        stage.Application.Input.Feed.Compose("qing shan", 9);
    }

    [GalleryEntry(At = 0.5)]
    public static void CanvasDropdown(Stage stage)
    {
        var screen = Build(stage.Application);
        // Lays the new screen out before the list opens, so that its sizes are known by then.
        stage.Application.Ui.UpdateCanvases();
        screen.GetInChildren<Dropdown>()!.Open();
        stage.Application.Input.Feed.Tap(Key.DownArrow);
    }

    [GalleryEntry(At = 1)]
    public static void CanvasPopup(Stage stage)
    {
        // Added to the screen's parent, as a later sibling of the screen, so the popup covers the
        // controls.
        var root = Build(stage.Application).Parent!.AddRect("Popup");
        root.Add(
            new Image
            {
                Sprite = new Shape { Fill = Color.Black.WithAlpha(0.4f), Frost = Frost.Everything },
            }
        );
        var body = root.Panel("Popup");
        body.RectTransform.Pin(Anchor.Center, new Vector2(720, 0));
        // Pin gives a width of 720 and no height; the fitter takes the height from the content.
        body.Add(new ContentSizeFitter { Height = SizeFit.Preferred });
        body.Label("LEAVE THE HEIST?", 44, Color.White, Fonts.Title.Value);
        body.Label("Your crew goes on without you. You keep the bags that are already out, and lose the safe.\n");
        var buttons = body.Row();
        var popup = root.Add(
            new Popup
            {
                Body = body.RectTransform,
                HidesOnBack = true,
                Transition = new(0.32f, 0.12f, new(0, -24), 0.96f),
            }
        );
        // The handlers capture the popup, so the buttons are added after it, into the row made
        // earlier.
        buttons.Button("Leave").Clicks.Subscribe(_ => popup.Hide());
        buttons.Button("Stay", isPrimary: true).Clicks.Subscribe(_ => popup.Hide());
        stage.Application.Popups.Enqueue(popup);
    }

    private static SceneObject Build(Application application)
    {
        var screen = Sketch.Screen(application);
        var buttons = screen.Panel("Buttons");
        buttons.Button("Primary", isPrimary: true);
        buttons.Button("Secondary");
        buttons.Button("Switched off").Interactable = false;
        Values(screen.Panel("Toggles and slider"));
        Choice(screen.Panel("Drop-down"));
        Fields(screen.Panel("Input fields"));
        List(screen.Panel("Scroll view"));
        Rows(screen.Panel("Rows"));
        var grid = screen
            .Panel("Grid")
            .AddRect("Cells")
            .Add(new GridLayout { CellSize = new(80, 62), Spacing = new(10) })
            .SceneObject;
        for (var i = 1; i <= 16; i++)
        {
            // The tile brings no size of its own, because the grid's CellSize decides.
            grid.Tile(Sketch.Plate, 0, 0).SceneObject.Label($"{i}").Alignment = Anchor.Center;
        }

        return screen;
    }

    private static void Values(SceneObject panel)
    {
        foreach (var isOn in new[] { true, false })
        {
            var row = panel.Row();
            var box = row.Tile(Sketch.Plate, 44, 44).SceneObject;
            box.Add(
                new Toggle
                {
                    IsOn = isOn,
                    Checkmark = box.AddRect("Mark").Add(new Image { Sprite = Sketch.Check, Color = Sketch.Teal }),
                }
            );
            row.Label(isOn ? "Subtitles" : "Invert look");
        }

        var area = panel.Tile(null, 0, 60, Color.Clear).SceneObject;
        var track = area.AddRect("Track").Add(new Image { Sprite = Sketch.Pill, Alpha = 0.2f }).SceneObject;
        // The left and right anchors lie at the same height, so a vertical inset of -3 on both
        // sides makes the track 6 high.
        track.RectTransform.Stretch(Anchor.Left, Anchor.Right, new Insets(8, -3));
        var fill = track.AddRect("Fill").Add(new Image { Sprite = Sketch.Pill, Color = Sketch.Teal }).RectTransform;
        var handle = track
            .AddRect("Handle")
            .Add(new Image { Sprite = Sketch.Pill })
            .RectTransform.Pin(Anchor.Center, new Vector2(26));
        // The slider places fill and handle from its Value, so neither is set to 0.4 by hand
        // above.
        area.Add(
            new Slider
            {
                Fill = fill,
                Handle = handle,
                Value = 0.4f,
            }
        );
    }

    private static void Choice(SceneObject panel)
    {
        var box = panel.Tile(Sketch.Plate, 0, 56).SceneObject;
        var caption = box.Label("", 24, Color.White);
        caption.RectTransform.Fill(new Insets(18, 0));
        var list = box.AddRect("List")
            .Add(new Image { Sprite = Sketch.Plate, Color = new Color(0.6f, 0.6f, 0.6f) })
            .SceneObject;
        // Hangs from the bottom edge of the box, 8 lower and just as wide.
        list.RectTransform.Stretch(Anchor.BottomLeft, Anchor.BottomRight).AnchoredPosition = new Vector2(0, -8);
        list.Add(new ColumnLayout { Padding = 14, Spacing = 10 });
        var item = list.Button("");
        item.SceneObject.AddRect("Checkmark")
            .Add(new Image { Sprite = Sketch.Check, Color = Sketch.Teal })
            .RectTransform.Pin(Anchor.Right, new(28), new(-16, 0));
        (item.SceneObject.IsActive, list.IsActive) = (false, false);
        // The list and its template item are switched off by now, so neither shows until the
        // drop-down opens. Value counts from zero, so 1 is Medium.
        box.Add(
            new Dropdown
            {
                Caption = caption,
                List = list.RectTransform,
                ItemTemplate = item,
                Options = ["Low", "Medium", "High", "Highest"],
                Value = 1,
            }
        );
    }

    private static void Fields(SceneObject panel)
    {
        // The order matters, since CanvasControls types into the first field. The second stays
        // empty and shows its placeholder; the third holds a password.
        foreach (var (value, isPassword) in new[] { ("", false), ("", false), ("open sesame", true) })
        {
            var box = panel.Tile(Sketch.Plate, 0, 56).SceneObject;
            // The mask cuts off text that is too wide for the box, 18 in from either side.
            var window = box.AddRect("Window").Add<Mask>().RectTransform.Fill(new Insets(18, 0)).SceneObject;
            box.Add(
                new InputField
                {
                    Placeholder = window.Label("Name of your crew", 24, Sketch.Pale.WithAlpha(0.5f)),
                    Text = window.Label("", 24, Color.White),
                    Value = value,
                    IsPassword = isPassword,
                }
            );
        }
    }

    private static void List(SceneObject panel)
    {
        var box = panel.Tile(null, 0, 216, Color.Clear).SceneObject;
        var viewport = box.AddRect("Viewport").Add<Mask>().RectTransform.Fill(new Insets(0, 0, 16, 0));
        var content = viewport
            .SceneObject.AddRect("Content")
            .Add(new ColumnLayout { Padding = 8, Spacing = 10 })
            .SceneObject;
        // With the pivot at the top, the content grows downwards as its height increases.
        content.RectTransform.Stretch(Anchor.TopLeft, Anchor.TopRight).Pivot = Anchor.Top;
        content.Add(new ContentSizeFitter { Height = SizeFit.Preferred });
        for (var i = 1; i <= 12; i++)
        {
            content.Button($"Contract {i}");
        }

        var track = box.AddRect("Bar").Add(new Image { Sprite = Sketch.Pill, Alpha = 0.1f }).SceneObject;
        // Makes the bar 8 wide at the right edge, within the 16 that the viewport leaves free.
        track.RectTransform.Stretch(Anchor.BottomRight, Anchor.TopRight, new Insets(-8, 0, 0, 0));
        var handle = track.AddRect("Handle").Add(new Image { Sprite = Sketch.Pill, Color = Sketch.Teal }).RectTransform;
        var view = box.Add(
            new ScrollView
            {
                Viewport = viewport,
                Content = content.RectTransform,
                Bar = track.Add(new Scrollbar { Handle = handle }),
            }
        );
        // The content's height comes from layout, so that has to run before the offset is set;
        // otherwise there is nothing yet to scroll.
        box.Transform.Application.Ui.UpdateCanvases();
        view.Offset = new Vector2(0, 180);
    }

    private static void Rows(SceneObject panel)
    {
        foreach (var alignment in new[] { Anchor.Left, Anchor.Center, Anchor.Right })
        {
            var row = panel.Row(10);
            // The tiles have fixed widths, so the space left over in the row makes the alignment
            // visible.
            row.Require<RowLayout>().Alignment = alignment;
            Array.ForEach<float>([60, 120, 40], width => row.Tile(Sketch.Plate, width, 42));
        }

        var flexible = panel.Row(10);
        // The tile of width 0 is the one left for the row to size, and teal marks it.
        Array.ForEach<float>(
            [60, 0, 40],
            width => flexible.Tile(Sketch.Pill, width, 42, width == 0 ? Sketch.Teal : Sketch.Pale)
        );
    }
}
