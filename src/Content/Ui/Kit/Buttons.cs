using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>Everything that is clicked.</summary>
internal static class Buttons
{
    private const float Sink = 5;

    extension(SceneObject parent)
    {
        public SmartButton Button(LocalisationKey key, Sprite? icon = null) =>
            Plated(parent, key, icon, Plates.Secondary, UiColors.Text, sheen: 0.16f);

        /// <summary>The one thing that the player most likely wants on this screen.</summary>
        public SmartButton PrimaryButton(LocalisationKey key, Sprite? icon = null) =>
            Plated(parent, key, icon, Plates.Primary, UiColors.Night, sheen: 0.5f);

        /// <summary>For what cannot be undone: red words on a quiet plate, since a filled button invites.</summary>
        public SmartButton DangerButton(LocalisationKey key, Sprite? icon = null) =>
            Plated(parent, key, icon, Plates.Secondary, UiColors.Danger, sheen: 0.16f).Costly();

        public SmartButton IconButton(Sprite icon, float size = Space.ControlHeight)
        {
            var plate = parent.Plate(icon.Name, Plates.Field).Sized(size, size);
            plate.RectTransform.Pin(Anchor.Center, new Vector2(size));
            var button = Clickable(plate.SceneObject, out var look, plate, Plates.FieldRing);
            look.Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.12f))
                .Tint(plate.SceneObject.Icon(icon, size * 0.52f), UiColors.Muted, UiColors.Text, UiColors.Accent);
            return button;
        }

        /// <summary>Words that lead somewhere, with no plate.</summary>
        public SmartButton Link(LocalisationKey key, Sprite? icon = null)
        {
            var row = parent.Row(Space.Tight).Named(key.Value).Tall(40);
            var button = Clickable(
                row,
                out var look,
                row.Add(new Image { Color = Color.Clear }),
                Plates.FieldRing,
                sink: 0
            );
            if (icon is not null)
            {
                look.Tint(row.Icon(icon, 22), UiColors.Accent, UiColors.Text);
            }

            button._text = row.Label(key, TextStyle.Lead with { Size = 21 });
            look.Tint(button._text.Text, UiColors.Accent, UiColors.Text);
            return button;
        }

        /// <summary>
        /// A column that is one button: an item, an offer, a friend. Its <see cref="ControlLook.IsOn"/> marks it as chosen;
        /// its children "Wash" and "Edge" carry the colour.
        /// </summary>
        public SmartButton Card(string name = "Card", Color? color = null)
        {
            var card = parent.Tile(name);
            var plate = card.Require<Image>();
            var wash = card.Plate("Wash", Plates.FadeUp, (color ?? Color.Clear) * Color.White.WithAlpha(0.3f));
            wash.Spanning(Anchor.BottomLeft, new Vector2(1, 0.7f));
            card.Plate("Edge", Plates.Pill, color ?? Color.Clear)
                .Spanning(Anchor.BottomLeft, Anchor.BottomRight, new Insets(2, -3, 2, 0));
            var button = Clickable(card, out var look, plate, Plates.FieldRing, sink: 3);
            look.Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.07f))
                .Glint(plate, Plates.Outline, Color.White.WithAlpha(0.4f), on: UiColors.Accent);
            return button;
        }

        /// <summary>A key with what it does. The key clicks it, and so does the pointer.</summary>
        public SmartButton Hint(LocalisationKey label, Key key, GamepadButton? gamepad = null)
        {
            var row = parent.Row(10).Named(label.IsValid ? label.Value : $"{key}").Tall(44);
            var button = Clickable(row, out var look, row.Add(new Image { Color = Color.Clear }), ring: null, sink: 2);
            button.Button.IsFocusable = false;
            look.Tint(row.KeyCap(key, gamepad)._plate, UiColors.Muted, Color.White);
            if (label.IsValid)
            {
                button._text = row.Label(label, TextStyle.Small);
                look.Tint(button._text.Text, UiColors.Muted, UiColors.Text);
            }

            return button.OnKey(key, gamepad);
        }

        public SmartButton BackHint() => parent.Hint("BACK", Key.Escape, GamepadButton.East).SoundingBack();
    }

    extension(SmartButton button)
    {
        /// <summary>Makes a card readable over a bright scene.</summary>
        public SmartButton OverScene()
        {
            button.SceneObject.Require<Image>().Sprite = Plates.DenseCard;
            return button;
        }

        /// <summary>Lets a key click it. Escape stands for the way back on every device.</summary>
        public SmartButton OnKey(Key key, GamepadButton? gamepad = null)
        {
            button.SceneObject.Add(
                new Shortcut
                {
                    _target = button.Button,
                    _key = key,
                    _button = gamepad,
                }
            );
            return button;
        }

        /// <summary>Has it be no more than its words while its <see cref="ControlLook.IsOn"/> says that there is nothing to press.</summary>
        public SmartButton QuietWhenOn()
        {
            foreach (var tint in button.SceneObject.Require<ControlLook>()._tints)
            {
                tint.On = tint.Graphic is Text || tint.Graphic.Name == "Icon" ? UiColors.Muted : Color.Clear;
            }

            return button;
        }

        /// <summary>Sends the menus to a node of their graph.</summary>
        public SmartButton LeadingTo(string node)
        {
            button.Button.GameEvent = $"GoTo {node}";
            return button;
        }

        /// <summary>Sends the menus to the node that the active one was reached from by design.</summary>
        public SmartButton LeadingBack()
        {
            button.Button.GameEvent = MenuGraph.BackEvent;
            return button;
        }

        public SmartButton SoundingBack()
        {
            button.SceneObject.Require<ControlSounds>()._press = UiSound.Back;
            return button;
        }
    }

    /// <summary>Makes any object a button of the kit.</summary>
    public static SmartButton Clickable(
        SceneObject root,
        out ControlLook look,
        Graphic target,
        Shape? ring,
        float sink = Sink
    )
    {
        var button = root.Add<Button>();
        look = button.Dress(target, ring, sink);
        return root.Add(new SmartButton { _uiButton = button });
    }

    private static SmartButton Plated(
        SceneObject parent,
        LocalisationKey key,
        Sprite? icon,
        Shape shape,
        Color ink,
        float sheen
    )
    {
        var row = parent
            .Row(12)
            .Named(key.IsValid ? key.Value : "Button")
            .Padded(new Insets(28, 0))
            .Aligned(Anchor.Center)
            .Tall(Space.ButtonHeight);
        row.Require<LayoutElement>().Width = new(Min: 150);
        var plate = row.Add(new Image { Sprite = shape });
        var button = Clickable(row, out var look, plate, Plates.ButtonRing);
        look.Glint(plate, Plates.Sheen, Color.White.WithAlpha(sheen));
        if (icon is not null)
        {
            look.TintDisabled(row.Icon(icon, 26, ink), UiColors.Text);
        }

        button._text = row.Label(key, TextStyle.Subheading with { Color = ink }).Named("Label").Aligned(Anchor.Center);
        look.TintDisabled(button._text.Text, UiColors.Text).TintDisabled(plate, new Color(0.42f, 0.42f, 0.48f));
        return button;
    }
}
