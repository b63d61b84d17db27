using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Effects;
using Legacy.Scenes;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Arcade.Match;

/// <summary>The menu and the match as levels, and what is seen on the way from one to the other.</summary>
public static class ArcadeLevels
{
    public const Levels Menu = Levels.RootMenu;
    public const Levels Match = Levels.GameMap;

    /// <param name="rooms">What is behind the menu.</param>
    /// <param name="camera">Looks at it.</param>
    /// <param name="match">A <see cref="LocalMatch"/>.</param>
    public static void Prepare(SceneObject rooms, SceneObject camera, SceneObject match)
    {
        Add(Levels.LevelLoader, BuildWay());
        SafeRoom.Install();
        camera.Add<ForcePixelLights>();
        Add(Menu, [camera, .. rooms.Children, ArcadeMenu.Build()]);
        Add(Match, match);
    }

    private static void Add(Levels level, params ReadOnlySpan<SceneObject> pieces)
    {
        var root = new SceneObject($"{level}");
        foreach (var piece in pieces)
        {
            root.AddChild(piece);
        }

        Resources.Current.Add(OlderScenes.Folder + level, root);
    }

    private static SceneObject BuildWay()
    {
        var way = Canvas.Create("Way", sortingOrder: 600).SceneObject;
        way.AddRect("Night").Add(new Image { Sprite = ArcadeLoading.Night });
        ArcadeMenu.AddText(way, "Loading", 54);
        var frame = ArcadeMenu.AddBox(way, "Frame", Anchor.Center, new(720, 26), new(0, -80), ArcadeMenu.Panel);
        var bar = frame.AddRect("Bar");
        bar.Add(new Image { Color = Ui.ColorDefs.SafeGold });
        frame.Add(new LoadingBar { _bar = bar.RectTransform });
        way.AddChild("Camera").Add<Camera>();
        return way;
    }
}
