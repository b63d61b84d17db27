using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace Content.Ui;

/// <summary>What keeps the HUD legible without panels, before a lamp as in the dark.</summary>
internal static class HudLook
{
    public static readonly TextMaterial Shadowed = new()
    {
        Shadow = new(Color.Black.WithAlpha(0.75f), 5, new(0, -1)),
        OutlineWidth = 1,
        OutlineColor = Color.Black.WithAlpha(0.35f),
    };

    /// <summary>For what appears in the thick of the fight.</summary>
    public static readonly TextMaterial Outlined = new()
    {
        Shadow = new(Color.Black.WithAlpha(0.8f), 8),
        OutlineWidth = 2.2f,
        OutlineColor = Color.Black.WithAlpha(0.8f),
    };

    /// <summary>A white line in a dark rim, which is part of its size.</summary>
    public static readonly Shape Stroke = new()
    {
        Corners = 1.5f,
        BorderWidth = 1.3f,
        Border = Color.Hex(0x20252C),
    };

    public static TextStyle Figures(float size) =>
        TextStyle.Title with
        {
            Size = size,
            Spacing = 0,
            LineHeight = 1,
            IsTabular = true,
        };

    public static Text OverScene(this Text text, TextMaterial? material = null)
    {
        text.Material = material ?? Shadowed;
        return text;
    }

    /// <summary>Darkens a corner softly, so that red figures also stand out from a reddened screen.</summary>
    public static void Shade(this SceneObject panel, Vector2 corner, float width, float height, float x, float y) =>
        panel.Plate("Shade", Plates.Halo, UiColors.Night.WithAlpha(0.62f)).Pinned(corner, width, height, x, y);

    /// <summary>Lines on a dark rim.</summary>
    public static VectorSprite Rimmed(Vector2 grid, string path, float width, Color color) =>
        new()
        {
            Grid = grid,
            Paths =
            [
                new(path, width + 2.5f) { Color = Color.Black.WithAlpha(0.45f) },
                new(path, width) { Color = color },
            ],
        };

    /// <summary>The root of something that follows a point of the level.</summary>
    public static SceneObject Tracked(string name, float size)
    {
        var root = new SceneObject(name, new RectTransform().Pin(Anchor.Center, new Vector2(size)));
        root.Add(new Canvas { OverrideSorting = true });
        root.Add<SmartInjectionRoot>();
        return root;
    }
}
