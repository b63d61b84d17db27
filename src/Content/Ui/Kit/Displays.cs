using Engine.Input;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.Ui;

/// <summary>Widgets that only show something.</summary>
internal static class Displays
{
    extension(SceneObject parent)
    {
        /// <summary>A text in the player's language. Without a key, code gives it one.</summary>
        public LocaliseText Label(LocalisationKey key, TextStyle? style = null)
        {
            var text = parent.AddRect(key.IsValid ? key.Value : "Label").Add((style ?? TextStyle.Body).Create(""));
            return text.SceneObject.Add(new LocaliseText { _text = text, _localisationKey = key });
        }

        /// <summary>A text that is not translated: a number, a player's name.</summary>
        public Text Words(string value, TextStyle? style = null) =>
            parent.AddRect("Words").Add((style ?? TextStyle.Lead).Create(value));

        public Image Icon(Sprite? icon, float size = 28, Color? color = null)
        {
            var image = parent.Plate("Icon", icon, color ?? UiColors.Text).Sized(size, size);
            image.PreserveAspect = true;
            image.RectTransform.Pin(Anchor.Center, new Vector2(size));
            return image;
        }

        /// <summary>Heads a group within a panel. In a scrolling list it is indented like the rows of settings.</summary>
        public LocaliseText Section(LocalisationKey key)
        {
            var (indent, above) = (
                parent.GetInParents<ScrollView>() is null ? 0 : Space.Near,
                parent.Children.IsEmpty ? 0 : Space.Near
            );
            var row = parent.Row().Named("Section").Padded(new Insets(indent, above, 0, 0)).Tall(36 + above);
            var label = row.Label(key, TextStyle.Caption).Colored(UiColors.Accent);
            row.Plate("Line", Plates.FadeRight, UiColors.Accent.WithAlpha(0.3f)).Grow().Tall(1.5f);
            return label;
        }

        /// <summary>A number behind its icon: a price, a balance.</summary>
        public Text Amount(Sprite icon, Color color, string value = "")
        {
            var row = parent.Row(Space.Tight).Named("Amount");
            row.Icon(icon, 28, color);
            return row.Words(value, TextStyle.Number);
        }

        /// <summary>An amount that code binds: a price, a reward, a balance.</summary>
        /// <param name="currency">Its icon stands there from the start.</param>
        /// <param name="tint">Darkens the icon where its own colour would not stand out.</param>
        public CurrencyGroupPresenter Money(
            CurrencyCode currency = CurrencyCode.CA,
            TextStyle? style = null,
            Color? tint = null
        )
        {
            var row = parent.Row(Space.Tight).Named("Money");
            return row.Add(
                new CurrencyGroupPresenter
                {
                    _icon = row.Icon(Currencies.Icons[currency], 28, tint ?? Color.White),
                    _currencySprites = Currencies.Icons,
                    _text = row.Words("", style ?? TextStyle.Number),
                }
            );
        }

        /// <summary>A name at the left and its value at the right.</summary>
        public Text Fact(LocalisationKey key, string value = "")
        {
            var row = parent.Row().Named("Fact");
            row.Label(key, TextStyle.Small).Grow();
            return row.Words(value, TextStyle.Number);
        }

        public Chip Chip(LocalisationKey key, Color color, Sprite? icon = null)
        {
            var row = parent.Row(6).Named("Chip").Padded(new Insets(12, 0)).Aligned(Anchor.Center).Tall(32);
            List<Graphic> parts = [row.Add(new Image { Sprite = Plates.Chip })];
            if (icon is not null)
            {
                parts.Add(row.Icon(icon, 18));
            }

            var label = row.Label(key, TextStyle.Caption with { Size = 16, Spacing = 0.07f });
            return row.Add(
                new Chip
                {
                    _parts = [.. parts, label.Text],
                    Label = label,
                    Color = color,
                }
            );
        }

        /// <summary>A count on the upper right corner of its parent. The text's parent is the whole badge.</summary>
        public Text Badge(string value = "")
        {
            var pill = parent
                .Row()
                .Named("Badge")
                .Padded(new Insets(8, 0))
                .Aligned(Anchor.Center)
                .Pinned(Anchor.TopRight, 0, 26, 9, 9);
            pill.Add(new Image { Sprite = Plates.Knob, Color = UiColors.Gold });
            return pill.Words(value, TextStyle.Number with { Size = 16, Color = UiColors.Night });
        }

        /// <summary>A word in its parent's corner.</summary>
        public SceneObject WordBadge(LocalisationKey word)
        {
            var pill = parent.Row(0).Named("Badge").Padded(new Insets(10, 0)).Pinned(Anchor.TopRight, 0, 26, 9, 9);
            pill.Add(new Image { Sprite = Plates.Pill, Color = UiColors.Gold });
            pill.Label(word, TextStyle.Caption with { Size = 15, Color = UiColors.Night, Spacing = 0.04f });
            return pill;
        }

        /// <summary>Words at the top of the screen that only its sign lets be seen.</summary>
        public void Sign(LocalisationKey words, SilenceSign sign)
        {
            var pill = parent.Row(0).Named("Sign").Padded(new Insets(16, 0)).Pinned(Anchor.Top, 0, 30, 0, -4);
            pill.Add(new CanvasGroup { Alpha = 0, BlocksRaycasts = false });
            pill.Add(new Image { Sprite = Plates.Pill, Color = UiColors.Night.WithAlpha(0.82f) });
            pill.Label(words, TextStyle.Small with { Size = 18, Color = UiColors.Gold });
            pill.Add(sign);
        }

        /// <summary>Marks its parent's corner where an upgrade can be had now.</summary>
        public SceneObject UpgradeBadge()
        {
            var disc = parent.Plate("UpgradeBadge", Plates.Knob, UiColors.Good).Pinned(Anchor.TopRight, 26, 26, 9, 9);
            disc.SceneObject.Icon(Icons.Upgrade, 16, UiColors.Night);
            return disc.SceneObject;
        }

        public FillBar Bar(float value = 0, Color? color = null, float height = 8)
        {
            var track = parent.Plate("Bar", Plates.Pill, UiColors.Line).Tall(height).SceneObject;
            return track.Add(
                new FillBar
                {
                    _difference = track.Plate("Difference", Plates.Pill),
                    _fill = track.Plate("Fill", Plates.Pill, color ?? UiColors.Accent),
                    Value = value,
                }
            );
        }

        public SceneObject Spinner(float size = 56)
        {
            var dial = parent.Icon(Icons.Dial, size, UiColors.Text.WithAlpha(0.3f)).Named("Spinner").SceneObject;
            dial.Plate("Arc", Icons.DialArc, UiColors.Accent).SceneObject.Add<Spinner>();
            return dial;
        }

        public KeyCap KeyCap(Key key, GamepadButton? button = null)
        {
            var row = parent.Row().Named("Key").Padded(new Insets(9, 0)).Aligned(Anchor.Center).Tall(32);
            row.Require<LayoutElement>().Width = new(Min: 32, Flexible: 0);
            var cap = row.Add(
                new KeyCap
                {
                    _plate = row.Add(new Image { Color = UiColors.Text.WithAlpha(0.92f) }),
                    _text = row.Words("", TextStyle.Number with { Size = 17, Color = UiColors.Night }),
                    _keyShape = Plates.Rounded,
                    _buttonShape = Plates.Pill,
                }
            );
            cap.Show(key, button);
            return cap;
        }

        /// <summary>What an empty list shows in its middle.</summary>
        public LocaliseText EmptyNote(Sprite icon, LocalisationKey key)
        {
            var column = parent.Column().Named("Empty").Aligned(Anchor.Center).Covering(Space.Wide);
            column.Icon(icon, 72, UiColors.Faint.WithAlpha(0.6f));
            return column.Label(key).Aligned(Anchor.Center);
        }
    }
}
