/*
 * Shows frosted and clear panels over a live 3D level. The main camera takes the level's lobby
 * view, while a second camera at the vault view renders into a texture that one of the panels
 * displays. The sketch screen supplies the interface on top.
 */
using Content.Levels;
using Content.Ui;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Ui;

namespace Gallery.Ui;

internal static class GlassEntries
{
    /// <summary>Frosted panels over the live bank; one shows a second camera, with a caption over its picture.</summary>
    [GalleryEntry]
    public static void CanvasOverScene(Stage stage)
    {
        var views = Bank.Level.Value.Instantiate().Find("Views")!;
        var (lobby, vault) = (views.Find("Lobby")!.Transform, views.Find("Vault")!.Transform);
        stage.LookFrom(lobby.Position, lobby.Position + lobby.Forward);
        // The target is 216 high, like the tile that shows its picture.
        var monitor = stage.Create("Monitor").Add(new Camera { Target = new RenderTexture(532, 216) });
        monitor.Transform.Pose = vault.Pose;

        var screen = Sketch.Screen(stage.Application);
        // The sketch's own backdrop would otherwise hide the level.
        screen.Parent!.Find("Night")!.IsActive = false;
        screen.Panel("Frosted glass").Button("Start heist", isPrimary: true);
        screen
            .AddRect("Clear glass")
            .Add(
                new Image
                {
                    Sprite = new Shape
                    {
                        Corners = new Corners(40, -40, 0, 8),
                        Fill = Color.Clear,
                        BorderWidth = 2,
                        Frost = Frost.Scene,
                    },
                }
            );
        var frame = screen
            .Panel("Render texture")
            .Tile(new Shape { Corners = 16 }, 0, 216, Color.Black)
            .SceneObject.Add<Mask>()
            .SceneObject;
        // Added before the caption, so that the caption is drawn over it. The mask on the frame
        // cuts the picture to the tile's rounded corners.
        frame.AddRect("Picture").Add(new RawImage { Texture = monitor.Target });
        frame
            .Label("THE VAULT", 44, Color.White, Fonts.Title.Value)
            .RectTransform.Pin(Anchor.BottomLeft, new(300, 60), new(16, 4));
    }
}
