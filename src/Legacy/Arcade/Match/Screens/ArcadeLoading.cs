/*
 * Builds the cover that hides the arcade while a client loads it. Build first registers the Night
 * gradient under the picture name of each map in the rotation, then makes a canvas with an image,
 * a text and a camera, and hands these to a LoadingScreen on the root, which the caller receives.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Online;

namespace Legacy.Arcade.Match;

/// <summary>What covers the arcade while a client enters its scene.</summary>
internal static class ArcadeLoading
{
    /// <summary>Where the pictures of the levels are looked for.</summary>
    private const string Pictures = "textures/ui/menus/lobby/map_";

    public static Shape Night { get; } = new() { Fill = Brush.Vertical(Color.Hex(0x0C0A24), Color.Hex(0xC8327E)) };

    public static SceneObject Build()
    {
        foreach (var map in ServerSettingsData.MapRotationNames)
        {
            Resources.Current.Add(Pictures + map.MapName, Night);
        }

        var root = Canvas.Create(nameof(LoadingScreen), sortingOrder: 500).SceneObject;
        var cover = root.AddRect("Cover");
        // As a raycast target the image takes the pointer, so a click does not reach what lies
        // beneath.
        cover.Add(new Image { RaycastTarget = true });
        ArcadeMenu.AddText(cover, "Loading", 54);
        var camera = new SceneObject("LoadingCamera");
        camera.Add<Camera>();
        root.AddChild(camera);
        root.Add(
            new LoadingScreen
            {
                m_RootSceneObject = cover,
                m_Camera = camera,
                m_CanvasGroup = cover.Add<CanvasGroup>(),
            }
        );
        return root;
    }
}
