using Content.Ui;
using Engine;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;

namespace Gallery.Ui;

/// <summary>Just enough of a look to show the canvas's primitives without the game's widgets.</summary>
internal static class Sketch
{
    public static readonly Color Teal = Color.Hex(0x2FE3C4);
    public static readonly Color Gold = Color.Hex(0xFFC257);
    public static readonly Color Red = Color.Hex(0xFF4D45);
    public static readonly Color Pale = Color.Hex(0xB9C3CF);
    public static readonly Color Ink = Color.Hex(0x0B111A);

    public static readonly Shape Glass = new()
    {
        Corners = new Corners(4, -22, 4, 4),
        Fill = Brush.Vertical(Color.Hex(0x18212E, 0.72f), Ink.WithAlpha(0.86f)),
        BorderWidth = 1.5f,
        Border = Brush.Vertical(Color.White.WithAlpha(0.24f), Color.White.WithAlpha(0.07f)),
        Shadow = new Shadow(Color.Black.WithAlpha(0.45f), 24, new Vector2(0, -8)),
        Frost = Frost.Scene,
    };

    public static readonly Shape Primary = new()
    {
        Corners = new Corners(3, -14, 3, 3),
        Fill = Brush.Vertical(Color.Hex(0x70F5DC), Teal),
        Shadow = new Shadow(Teal.WithAlpha(0.4f), 20),
    };

    public static readonly Shape Plate = new()
    {
        Corners = 6,
        Fill = Color.Hex(0x232D3B),
        BorderWidth = 1.5f,
        Border = Color.Hex(0x434E5E),
    };
    public static readonly Shape Pill = new() { Corners = Corners.Round };

    public static readonly VectorSprite Check = new() { Paths = [new VectorPath("M5 12.5l4.5 4.5L19 7.5", 2.2f)] };

    public static readonly VectorSprite Lock = new()
    {
        Paths =
        [
            new VectorPath("M8 10V7.5a4 4 0 0 1 8 0V10", 2),
            new VectorPath("M5 10h14v11H5zM12 13a2 2 0 1 0 .01 0z"),
        ],
    };

    public static readonly VectorSprite Star = new()
    {
        Paths = [new VectorPath("M12 2l3 7 7 .6-5.4 4.8 1.7 7.1L12 17.7l-6.3 3.8 1.7-7.1L2 9.6 9 9z")],
    };

    /// <summary>Lit windows at night.</summary>
    public static Texture Skyline { get; } = PaintSkyline();

    /// <summary>A canvas with a grid for nine panels over a picture.</summary>
    public static SceneObject Screen(Application application)
    {
        application.Ui.DefaultFont = Fonts.Regular.Value;
        var root = application.Scenes.Active.Add(Canvas.Create("Popups").SceneObject);
        root.AddRect("Night").Add(new Image { Sprite = new Shape { Fill = Brush.Vertical(Color.Hex(0x1B2D42), Ink) } });
        return root.AddRect("Panels")
            .Add(
                new GridLayout
                {
                    CellSize = new(580, 304),
                    Spacing = new(24),
                    Alignment = Anchor.Center,
                    Constraint = GridConstraint.FixedColumns,
                    ConstraintCount = 3,
                }
            )
            .SceneObject;
    }

    public static SceneObject Panel(this SceneObject parent, string caption)
    {
        var panel = parent.AddRect(caption);
        panel.Add(new Image { Sprite = Glass });
        panel.Add(
            new ColumnLayout
            {
                Padding = 24,
                Spacing = 12,
                Widths = ChildSizing.Expanded,
            }
        );
        var text = panel.Label(caption, 18, Teal, Fonts.Bold.Value);
        (text.IsUpperCase, text.LetterSpacing) = (true, 0.08f);
        return panel;
    }

    public static Text Label(
        this SceneObject parent,
        string value,
        float size = 21,
        Color? color = null,
        Font? font = null
    ) =>
        parent
            .AddRect("Label")
            .Add(
                new Text
                {
                    Value = value,
                    FontSize = size,
                    Color = color ?? Pale,
                    Font = font,
                }
            );

    public static SceneObject Row(this SceneObject parent, float spacing = 20) =>
        parent.AddRect("Row").Add(new RowLayout { Spacing = spacing, Alignment = Anchor.Left }).SceneObject;

    /// <summary>A width of 0 takes what is left.</summary>
    public static Image Tile(this SceneObject parent, Sprite? sprite, float width, float height, Color? color = null)
    {
        var tile = parent.AddRect("Tile");
        tile.Add(new LayoutElement { Width = new(width, width, width > 0 ? 0 : 1), Height = new(height, height, 0) });
        return tile.Add(new Image { Sprite = sprite, Color = color ?? Color.White });
    }

    public static Button Button(this SceneObject parent, string label, bool isPrimary = false)
    {
        var box = parent.Tile(isPrimary ? Primary : Plate, 0, 60).SceneObject;
        var text = box.Label(label, 28, isPrimary ? Ink : Color.White, Fonts.Title.Value);
        (text.IsUpperCase, text.Alignment) = (true, Anchor.Center);
        var ring = box.AddRect("Focus")
            .Add(
                new Image
                {
                    Sprite = new Shape
                    {
                        Corners = 10,
                        Fill = Color.Clear,
                        BorderWidth = 2.5f,
                        Border = Teal,
                    },
                }
            );
        ring.RectTransform.Fill(-6);
        var button = box.Add(new Button { FocusIndicator = ring.SceneObject });
        button.StateChanged += state => text.RenderedAlpha = state == ControlState.Disabled ? 0.35f : 1;
        return button;
    }

    private static Texture PaintSkyline()
    {
        var texture = new Texture(320, 180);
        for (var i = 0; i < texture.Pixels.Length; i++)
        {
            var (y, x) = Math.DivRem(i, texture.Width);
            var isHouse = y > 30 + x / 32 * 37 % 80 && x % 32 > 2;
            var isLit = x % 8 > 4 && y % 8 > 3 && (x / 8 * 31 + y / 8 * y / 8 * 17) % 5 < 2;
            texture.Pixels[i] =
                !isHouse ? Color.Lerp(Color.Hex(0x24466E), Color.Hex(0xC9705A), y / 140f)
                : isLit ? Gold
                : Color.Hex(0x131C2B);
        }

        return texture;
    }
}
