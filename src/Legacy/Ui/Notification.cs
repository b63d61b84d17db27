/*
 * Shows a popup from a template that is loaded by name, or built in code if none is found. Show
 * copies the template, lets the copy outlive scene changes, and has Fill put in the texts, wire
 * the buttons and open it. A press runs the answer's action and hides the popup; once hiding has
 * finished, the caller's onHidden runs and the copy is destroyed. Templates and callers are tied
 * together by button names alone.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>An answer that a notification offers: the name of its button, what stands there, and what it does.</summary>
public sealed record NotificationButton(string Name, string? Text, Action Pressed);

/// <summary>A popup with a title, a message and up to two buttons, any of which closes it. It waits for no other.</summary>
public sealed class Notification : Component
{
    /// <summary>Where a template of another look may lie, by its name.</summary>
    public const string Folder = "Popups/";

    private static readonly Shape Panel = new()
    {
        Corners = 8,
        Fill = Brush.Vertical(Color.Hex(0x262A38, 0.97f), Color.Hex(0x12141C, 0.98f)),
        BorderWidth = 2,
        Border = Color.Hex(0xF0F4FF, 0.35f),
    };

    [Serialized]
    internal Popup _popup = null!;

    [Serialized]
    internal Text _title = null!;

    [Serialized]
    internal Text _message = null!;

    [Serialized]
    internal Image? _icon;

    /// <summary>
    /// Fill matches these by name with the answers, so a template's buttons must bear the names
    /// that callers use, such as Button1.
    /// </summary>
    [Serialized]
    internal Button[] _buttons = [];

    /// <summary>Shows one of a template's look, until it is answered.</summary>
    public static Notification Show(
        string template,
        string? title,
        string? message,
        Action? onHidden,
        NotificationButton[]? buttons = null,
        Sprite? icon = null
    )
    {
        // A missing template is no failure, since Build makes a plain one and uses the name only
        // for its canvas and its colour.
        var look = Resources.Current.Load<SceneObject>(Folder + template) ?? Build(template);
        var shown = look.Instantiate().Require<Notification>();
        shown.SceneObject.KeepAcrossScenes();
        shown.Fill(title, message, onHidden, buttons, icon);
        return shown;
    }

    private static SceneObject Build(string template)
    {
        var root = Canvas.Create(template, sortingOrder: 1000).SceneObject;
        var popup = root.AddRect("Popup");
        // The dark layer lies behind the box and is a raycast target, so it takes the clicks that
        // miss the box.
        popup.Add(new Image { Color = Color.Black.WithAlpha(0.6f), RaycastTarget = true });
        var box = popup.AddChild("Box", new RectTransform().Pin(Anchor.Center, new(760, 340), default));
        box.Add(new Image { Sprite = Panel });
        // The ending decides the look, capitals included: "InfoRed" gets the red accent and a
        // single button in the middle, while "Info" or "Infored" gets blue and two buttons.
        var isRed = template.EndsWith("Red", StringComparison.Ordinal);
        var accent = isRed ? ColorDefs.HeisterRed : ColorDefs.CopBlue;
        var icon = box.AddChild("Icon", new RectTransform().Pin(Anchor.TopLeft, new(64, 64), new(28, -24)));
        root.Add(
            new Notification
            {
                _popup = popup.Add(new Popup()),
                _title = AddText(box, 36, accent, new Insets(110, 20, 110, 250)),
                _message = AddText(box, 26, Color.White, new Insets(50, 90, 50, 120)),
                _icon = icon.Add(new Image { Enabled = false }),
                _buttons = isRed
                    ? [AddButton(box, "Button1", Anchor.Bottom, default, accent)]
                    :
                    [
                        AddButton(box, "Button1", Anchor.BottomLeft, new(60, 0), accent),
                        AddButton(box, "Button2", Anchor.BottomRight, new(-60, 0), accent),
                    ],
            }
        );
        return root;
    }

    private static Text AddText(SceneObject parent, float size, Color color, Insets insets)
    {
        var label = parent.AddRect("Label");
        label.RectTransform.Fill(insets);
        return label.Add(
            new Text
            {
                FontSize = size,
                FaceColor = color,
                Alignment = Anchor.Center,
            }
        );
    }

    private static Button AddButton(SceneObject parent, string name, Vector2 anchor, Vector2 offset, Color color)
    {
        // Only the X of the offset counts, because Y is replaced by 32 to keep all buttons on one
        // line.
        var place = new RectTransform().Pin(anchor, new(280, 60), offset with { Y = 32 });
        var button = parent.AddChild(name, place);
        button.Add(
            new Image
            {
                Sprite = new Shape { Corners = 6, Fill = color },
            }
        );
        // This label stays on a button for which the caller gives no answer.
        AddText(button, 26, Color.White, default).Value = "OK";
        return button.Add(new Button());
    }

    private void Fill(string? title, string? message, Action? onHidden, NotificationButton[]? buttons, Sprite? icon)
    {
        (_title.Value, _message.Value) = (title ?? "", message ?? "");
        // A template may lack an icon. Where it has one, the image is switched off when the caller
        // passes no sprite.
        if (_icon is not null)
        {
            (_icon.Sprite, _icon.Enabled) = (icon, icon is not null);
        }

        foreach (var button in _buttons)
        {
            // A button without a matching answer stays visible and merely closes the popup. An
            // answer whose name fits no button is dropped without notice.
            var answer = Array.Find(buttons ?? [], one => one.Name == button.Name);
            if (answer is not null)
            {
                // A button that is given an answer must have a Text below it, or this line throws.
                button.SceneObject.GetInChildren<Text>()!.Value = answer.Text ?? "";
            }

            button.Pressed += () =>
            {
                // The action runs before the popup begins to hide, so an exception in it would
                // leave the popup open.
                answer?.Pressed();
                _popup.Hide();
            };
        }

        // Subscribed before the popup is shown. The callback comes before Destroy, so the
        // notification still exists while onHidden runs.
        _popup.HideFinished += _ =>
        {
            onHidden?.Invoke();
            SceneObject.Destroy();
        };
        _popup.Show();
    }
}
