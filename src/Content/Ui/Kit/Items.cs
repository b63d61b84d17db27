using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>A tile of a list.</summary>
/// <param name="Head">The row of the name, for marks behind it.</param>
/// <param name="Art">Takes the room in the middle; a picture covers it.</param>
/// <param name="Foot">The row below.</param>
/// <param name="Chosen">Rings the tile; it starts switched off.</param>
internal sealed record ItemTile(
    SmartButton Button,
    LocaliseText Name,
    SceneObject Head,
    SceneObject Art,
    SceneObject Foot,
    SceneObject Chosen
)
{
    public SceneObject Root => Button.SceneObject;
}

/// <summary>A player in a row: who he is, and how far he has come.</summary>
/// <param name="Portrait">A square to fill.</param>
/// <param name="Way">To the next level.</param>
internal sealed record ProfileCard(SmartButton Button, SceneObject Portrait, Text Name, FillBar Way, Text Level);

/// <summary>Widgets that show things and players.</summary>
internal static class Items
{
    extension(SceneObject parent)
    {
        /// <param name="color">Of its rarity. Without one the tile is plain, and <c>RarityWashes</c> can colour it later.</param>
        public ItemTile Item(string name = "Item", Color? color = null)
        {
            var card = parent.Card(name, color);
            var root = card.SceneObject.Padded(new Insets(14, 10, 14, 12));
            var head = root.Row(Space.Tight).Named("Head");
            var label = head.Label(default, TextStyle.Subheading.OnTile with { Size = 24 }).Grow();
            return new(
                card,
                label,
                head,
                root.AddRect("Art").GrowTall(),
                root.Row(10).Named("Foot").Tall(24),
                root.Plate("Chosen", Plates.Outline, UiColors.Accent).Covering().Inactive().SceneObject
            );
        }

        /// <summary>One number of an item, with what is gained or lost and a mark at what upgrades can reach.</summary>
        public StatPresenter Stat()
        {
            var column = parent.Column(7).Named("Stat");
            var number = column.Column(7).Named("Number");
            var row = number.Row(10);
            var name = row.Words("", TextStyle.Small with { Size = 19 }).Grow();
            var (gain, loss) = (
                row.Difference(UiColors.Good, out var better),
                row.Difference(UiColors.Danger, out var worse)
            );
            var value = row.Words("", TextStyle.Number with { Size = 21 });
            var bar = number.Bar(0, UiColors.Text, height: 6);
            var best = bar.SceneObject.Plate("Best", null, UiColors.Text.WithAlpha(0.5f));
            return column.Add(
                new StatPresenter
                {
                    _nameText = name,
                    _baseText = value,
                    _positiveText = gain,
                    _negativeText = loss,
                    _arrows = [better, worse],
                    _moreSprite = Icons.ChevronUp,
                    _lessSprite = Icons.ChevronDown,
                    _bar = bar,
                    _maxPotential = best.Spanning(Vector2.Zero, Anchor.TopLeft, new Insets(-1, -3)).RectTransform,
                    _baseSceneObject = number,
                    _descriptionText = column.Words("", TextStyle.Body with { Size = 20 }),
                }
            );
        }

        public ProfileCard ProfileCard()
        {
            var row = parent.Row(12).Named("Profile").Padded(new Insets(10, 0, 18, 0)).Tall(64);
            var plate = row.Add(new Image { Sprite = Plates.Field });
            var button = Buttons.Clickable(row, out var look, plate, Plates.FieldRing, sink: 3);
            look.Glint(plate, Plates.Rounded, Color.White.WithAlpha(0.07f));
            var portrait = row.Plate("Portrait", Plates.Card).Sized(48, 48).SceneObject;
            portrait.Add(new Mask());
            var words = row.Column(5).Wide(150);
            return new(
                button,
                portrait,
                words.Words("", TextStyle.Lead with { Size = 21 }),
                words.Bar(height: 5),
                row.Words("", TextStyle.Heading with { Size = 34 })
            );
        }

        private Text Difference(Color color, out Image arrow)
        {
            var row = parent.Row(6).Named("Difference");
            arrow = row.Icon(null, 17, color);
            return row.Words("", TextStyle.Number with { Size = 19, Color = color });
        }
    }
}
