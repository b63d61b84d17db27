using Content.Ui;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Gallery.Ui;

internal static class PrimitiveEntries
{
    private static readonly PictureSprite Picture = new() { Texture = Sketch.Skyline };

    [GalleryEntry]
    public static void CanvasPrimitives(Stage stage)
    {
        var screen = Sketch.Screen(stage.Application);
        Shapes(screen.Panel("Shapes"));
        Fills(screen.Panel("Fills"));
        Icons(screen.Panel("Vector sprites"));
        Pictures(screen.Panel("Pictures"));
        Masks(screen.Panel("Masks"));
        Meshes(screen.Panel("Meshes, turns and groups"));
        Markup(screen.Panel("Markup"));
        Overflow(screen.Panel("Too long"));
        Materials(screen.Panel("Letters on a busy picture"));
    }

    private static void Shapes(SceneObject panel)
    {
        var (first, second) = (panel.Row(), panel.Row());
        first.Tile(Sketch.Primary, 0, 96);
        first.Tile(Sketch.Plate, 0, 96);
        first.Tile(new Shape { Corners = -20, Fill = Brush.Horizontal(Sketch.Red, Sketch.Gold) }, 0, 96);
        second.Tile(Sketch.Pill, 0, 48, Sketch.Gold);
        second.Tile(new Shape { Fill = Brush.Radial(Sketch.Teal, Color.Clear) }, 0, 110);
        second.Tile(null, 0, 1, Sketch.Pale);
    }

    private static void Fills(SceneObject panel)
    {
        panel
            .Tile(Sketch.Pill, 0, 14, Color.White.WithAlpha(0.15f))
            .SceneObject.AddRect("Fill")
            .Add(
                new Image
                {
                    Sprite = Sketch.Pill,
                    Color = Sketch.Teal,
                    FillAmount = 0.7f,
                }
            );
        var ring = new Shape
        {
            Corners = Corners.Round,
            Fill = Color.Clear,
            BorderWidth = 9,
        };
        var row = panel.Row();
        (Sprite, FillMethod, bool)[] fills =
        [
            (ring, FillMethod.Radial, false),
            (Sketch.Pill, FillMethod.Radial, true),
            (Sketch.Star, FillMethod.Horizontal, false),
            (Sketch.Lock, FillMethod.Vertical, false),
        ];
        foreach (var (sprite, method, isReversed) in fills)
        {
            row.Tile(sprite, 118, 118, Color.White.WithAlpha(0.15f))
                .SceneObject.AddRect("Fill")
                .Add(
                    new Image
                    {
                        Sprite = sprite,
                        Color = Sketch.Gold,
                        FillMethod = method,
                        IsFillReversed = isReversed,
                        FillAmount = 0.62f,
                    }
                );
        }
    }

    private static void Icons(SceneObject panel)
    {
        foreach (var (sprite, color) in new[] { (Sketch.Lock, Sketch.Pale), (Sketch.Check, Sketch.Teal) })
        {
            var row = panel.Row();
            Array.ForEach<float>([18, 24, 36, 64, 100], size => row.Tile(sprite, size, size, color));
        }
    }

    private static void Pictures(SceneObject panel)
    {
        var row = panel.Row();
        row.Tile(Picture, 0, 200).PreserveAspect = true;
        row.Tile(Picture, 0, 200, Sketch.Teal);
        row.Tile(null, 0, 200)
            .SceneObject.AddRect("Crop")
            .Add(new RawImage { Texture = Sketch.Skyline, Crop = new Rect(0, 0, 0.3f, 0.65f) });
    }

    private static void Masks(SceneObject panel)
    {
        var row = panel.Row();
        foreach (
            var (sprite, isInverted) in new (Sprite, bool)[]
            {
                (Sketch.Pill, false),
                (Sketch.Star, false),
                (Sketch.Pill, true),
            }
        )
        {
            var mask = row.Tile(sprite, 160, 160)
                .SceneObject.Add(new Mask { ShowsGraphic = false, IsInverted = isInverted });
            mask.SceneObject.AddRect("Picture").Add(new Image { Sprite = Picture });
        }
    }

    private static void Meshes(SceneObject panel)
    {
        var row = panel.Row();
        foreach (var top in new[] { Sketch.Red, Sketch.Gold })
        {
            row.Tile(null, 0, 70, Color.Clear).SceneObject.AddRect("Skewed").Add(new Skewed { Top = top });
        }

        row.Tile(null, 0, 70, Color.Clear).SceneObject.AddRect("Skewed").Add(new Skewed { Picture = Sketch.Skyline });
        var turned = panel.Row(60);
        for (var i = 0; i < 2; i++)
        {
            var button = turned.Button("Turned", isPrimary: true).SceneObject;
            button.Transform.LocalRotation = Quaternion.Euler(0, 0, 8 - 16 * i);
            button.Add(new CanvasGroup { Alpha = 1 - 0.6f * i });
        }

        turned.Add(new LayoutElement { Height = new(130) });
    }

    private static void Markup(SceneObject panel)
    {
        const string Tagged =
            "You keep <color=#FFC257>$ 84,000</color> and <b>lose the safe</b>. See the <link=terms><u><color=#2FE3C4>terms</color></u></link>.";
        panel.Label(Tagged).HasMarkup = true;
        panel.Label(Tagged);
        panel.Label("Юлия, 青山, 민준 and a glyph that is missing: \U0001F4B0");
    }

    private static void Overflow(SceneObject panel)
    {
        foreach (var (height, least) in new (float, float)[] { (48, 0), (48, 18), (84, 0) })
        {
            var text = panel
                .Tile(Sketch.Plate, 0, height)
                .SceneObject.Label("Größere Sicherheitsvorkehrungen kosten viel Zeit", 28);
            text.Value += height > 50 ? ", und die Polizei wartet nicht auf uns" : "";
            (text.Overflow, text.MinFontSize, text.Wraps) = (TextOverflow.Ellipsis, least, height > 50);
            text.RectTransform.Fill(new Insets(12, 0));
        }
    }

    private static void Materials(SceneObject panel)
    {
        var picture = panel
            .Tile(Picture, 0, 210)
            .SceneObject.Add(new ColumnLayout { Alignment = Anchor.Center })
            .SceneObject;
        picture.Label("SHADOW", 64, Color.White, Fonts.Title.Value).Material = new TextMaterial
        {
            Shadow = new Shadow(Color.Black, 10, new Vector2(0, -3)),
        };
        picture.Label("OUTLINE", 64, Sketch.Gold, Fonts.Title.Value).Material = new TextMaterial { OutlineWidth = 3 };
    }

    private sealed class Skewed : MeshGraphic
    {
        public Color Top { get; init; } = Color.White;
        public Texture? Picture { get; init; }
        public override Texture? Texture => Picture;

        private Color Bottom => Picture is null ? Sketch.Red : Color.White;

        protected override void Build(Rect rect, List<UiVertex> triangles)
        {
            UiVertex[] corners =
            [
                new(rect.Min, Bottom, Vector2.Zero),
                new(new Vector2(rect.X + 30, rect.Max.Y), Top, Vector2.UnitY),
                new(rect.Max, Top, Vector2.One),
                new(new Vector2(rect.Max.X - 30, rect.Y), Bottom, Vector2.UnitX),
            ];
            triangles.AddRange(corners[0], corners[1], corners[2], corners[0], corners[2], corners[3]);
        }
    }
}
