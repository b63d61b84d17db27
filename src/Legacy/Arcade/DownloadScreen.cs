/*
 * Puts together the object tree of the download screen and wires its parts into an
 * AssetBundlesDownloader. Build installs the bundles, then makes the background, the title, the
 * hidden hint views, the loading line, the camera and the number. The downloader comes last
 * because its fields take parts made before it. The caller owns the returned root and starts the
 * download.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Streaming;

namespace Legacy.Arcade;

/// <summary>What a player sees while the arcade's bundles are copied: a title, hints that follow each other, a number.</summary>
public static class DownloadScreen
{
    /// <summary>The views of the hints, in their order.</summary>
    private static readonly string[] Steps =
    [
        "Tutorial_Step_1",
        "Tutorial_Step_1_2",
        "Tutorial_Step_1_3",
        "Tutorial_Step_2",
        "Tutorial_Step_2_2",
        "Tutorial_Step_2_3",
        "Tutorial_Step_2_4",
        "Tutorial_Step_3",
    ];

    /// <summary>
    /// Shared by all screens that are built; the spread in Build gives each ABsBGs a collection of
    /// its own.
    /// </summary>
    private static readonly Shape[] Skies =
    [
        new() { Fill = Brush.Vertical(Color.Hex(0x0C0A24), Color.Hex(0xC8327E)) },
        new() { Fill = Brush.Vertical(Color.Hex(0x04222C), Color.Hex(0x1E9A8A)) },
        new() { Fill = Brush.Vertical(Color.Hex(0x2A0612), Color.Hex(0xC85A20)) },
    ];

    /// <summary>A screen of its own, asleep. Start it with <see cref="AssetBundlesDownloader.StartDownloadAndCache"/>.</summary>
    public static SceneObject Build()
    {
        ArcadeBundles.Install();
        var root = Canvas.Create("DownloadScreen").SceneObject;
        var night = root.AddRect("Night").Add(new Image());
        root.Add(new ABsBGs { m_Image = night, m_Sprites = [.. Skies] });
        var title = ArcadeMenu.AddBox(root, "Title", Anchor.Center, new(900, 300), default, ArcadeMenu.Panel);
        ArcadeMenu.AddText(title, "Arcade_Title", 64);
        // These two views get an empty builder: they exist under their names, but there is nothing
        // in them to see.
        ArcadeMenu.AddView(root, "Tutorial_Steps", _ => { }, isVisible: false);
        ArcadeMenu.AddView(root, "Tutorial_Banner_Fire_Mode", _ => { }, isVisible: false);
        foreach (var (index, step) in Steps.Index())
        {
            // The place in Steps picks the hint's text: Tutorial_Step_1 shows HINTS_Basic_0 and
            // Tutorial_Step_3, the eighth, HINTS_Basic_7. A name put in between moves all later
            // views on to the next text.
            ArcadeMenu.AddView(
                root,
                step,
                view =>
                    ArcadeMenu.AddText(
                        ArcadeMenu.AddBox(view, "Hint", Anchor.Center, new(1200, 160), default, ArcadeMenu.Panel),
                        $"HINTS_Basic_{index}",
                        30,
                        insets: new Insets(40, 0)
                    ),
                isVisible: false
            );
        }

        var preparing = ArcadeMenu.AddBox(root, "Preparing", Anchor.Bottom, new(600, 50), new(0, 140), null);
        ArcadeMenu.AddText(preparing, "Loading", 26);
        preparing.IsActive = false;
        // Switched off before it gets its Camera in the initializer below, so the component joins
        // an object that is already inactive.
        var camera = new SceneObject("DownloadCamera") { IsActive = false };
        root.AddChild(camera);
        var size = ArcadeMenu.AddBox(root, "Size", Anchor.Bottom, new(400, 80), new(0, 60), null);
        // The initializer runs before the outer Add, so UiABTutorialScreens and the Camera are in
        // place when the downloader joins the root. The title box has to carry an Image for
        // Require to find.
        root.Add(
            new AssetBundlesDownloader
            {
                m_SizeText = ArcadeMenu.AddText(size, "", 44),
                m_PreparingTextGO = preparing,
                m_UiABTutorialScreens = root.Add<UiABTutorialScreens>(),
                m_Image = title.Require<Image>(),
                m_BGCamera = camera.Add<Camera>(),
            }
        );
        return root;
    }
}
