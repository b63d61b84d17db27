using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>The parts of a full screen.</summary>
/// <param name="Header">A row that begins with the title.</param>
/// <param name="Body">A column that takes all the height between the two rows.</param>
/// <param name="Hints">The row of key hints along the lower edge.</param>
internal sealed record ScreenFrame(SceneObject Header, SceneObject Body, SceneObject Hints);

internal static class Screens
{
    extension(SceneObject parent)
    {
        /// <summary>A view that rises into place. What it shows goes below its <c>Body</c>.</summary>
        public UiView View(string name)
        {
            var root = parent.AddRect(name);
            return root.Add(
                new UiView
                {
                    Body = root.AddRect("Body").RectTransform,
                    Transition = new(Motion.EnterSeconds, 0.08f, new(0, -20)),
                }
            );
        }

        /// <summary>Blurs and darkens the scene, and stops the pointer.</summary>
        public Image Veil() =>
            parent.AddRect("Veil").Covering().Add(new Image { Sprite = Plates.Veil, RaycastTarget = true });

        /// <summary>Title, body and hints within the margins of the screen.</summary>
        public ScreenFrame Frame(LocalisationKey title)
        {
            var column = parent
                .Column(Space.Apart)
                .Named("Frame")
                .Covering(new Insets(Space.Margin, 44, Space.Margin, 20));
            var header = column.Row(Space.Apart).Named("Header").Tall(76);
            header.Plate("Mark", Plates.GlowingLine, UiColors.Accent).Sized(6, 48);
            header.Label(title, TextStyle.Title).Named("Title");
            return new(
                header,
                column.Column(Space.Apart).Named("Body").GrowTall(),
                column.Row(Space.Wide).Named("Hints").Tall(44)
            );
        }

        /// <summary>The keyhole and the game's name.</summary>
        public SceneObject Logo(float height = 44)
        {
            var row = parent.Row(height * 0.3f).Named("Logo");
            row.Icon(Icons.Emblem, height, UiColors.Accent);
            row.Words("Vornak", TextStyle.Title with { Size = height, Spacing = 0.14f });
            return row;
        }
    }
}
